import type { JournalTabData } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import { createDevice, holdAnswer, launch } from '@/services/testing/nodeServices';
import { startBackend, type Backend } from '../../../backend/startBackend';

/** The journal and the notes as the application runs them, against a backend of the test's own. */
const now = Date.parse('2027-03-19T10:00:00Z');
const nora = { id: 'member-established', email: 'nora.ellenby@example.com' };
const iris = { id: 'member-new', email: 'iris.tavenor@example.com' };

let backend: Backend;
let device: ReturnType<typeof createDevice>;
let app: Awaited<ReturnType<typeof start>>;

function connect(on: boolean) {
  backend.switches.set('offline', !on);
  if (on) device.connection.forEach((tell) => tell());
}

/** `home` is today's journal as an earlier run has left it on the device. */
async function start(member = nora, online = true, home?: JournalTabData) {
  const services = launch(backend.url, device);
  const { clock } = jest.requireActual<typeof import('@/utils/clock')>('@/utils/clock');
  clock.set(backend.clock.now());
  const { captureLog } = jest.requireActual<typeof import('@/utils/log')>('@/utils/log');
  captureLog(() => {});
  const { createJournaling } = jest.requireActual<typeof import('./createJournaling')>('./createJournaling');
  const { createNotes } = jest.requireActual<typeof import('@/providers/NotesProvider/createNotes')>(
    '../NotesProvider/createNotes',
  );
  const later = async () => undefined;
  const showToast = jest.fn();
  const journaling = createJournaling({ sendEvent: later, refreshData: later, showToast });
  const { journalRecord } = jest.requireActual<typeof import('@/api/journal/journalRecord')>(
    '@/api/journal/journalRecord',
  );
  journalRecord.store.subscribe(journaling.followRecord);
  const notes = createNotes({
    sendEvent: later,
    showToast,
    contentGroupIsInAnyLearningPath: () => false,
    saveLessonActionScore: later,
    showNote: journaling.operations.showNote,
  });
  const { WRITE_REFUSED_EVENT } =
    jest.requireActual<typeof import('@/services/queue')>('../../services/queue');
  WRITE_REFUSED_EVENT.listen(({ write }) => {
    if (write.path.startsWith('notes/')) notes.takeBack(write);
    else journaling.takeBack(write);
  });
  const stopSending = services.startSendingWrites();
  const signIn = async ({ id, email }: typeof nora) => {
    const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
    await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
    if (!online) connect(false);
    if (home) journaling.setHomeData(home, backend.clock.now());
    journaling.setMember(id);
    notes.setMember(id);
    await until(() => !journaling.store.get().isSwitchingBetweenDatesAndDataIsLoading);
  };
  await signIn(member);

  return {
    ...services,
    clock,
    journaling,
    notes: notes.operations,
    /** Types into the note on a lesson, where `before` stands so far, and saves it. */
    write(about: Lesson, text: string, before = notes.operations.heldNote(about.id)?.text ?? '') {
      notes.operations.keepNote(about, text, before);
      return notes.operations.saveNote(about);
    },
    showToast,
    signIn,
    refused: () => journaling.store.get().refusedAnswers.map(({ text }) => text),
    type: (questionKey: string, data: string) =>
      journaling.operations.keepJournalingAnswer(lineOf(journaling, questionKey, data)),
    answer: (questionKey: string, data: string) =>
      journaling.operations.saveJournalingAnswers(lineOf(journaling, questionKey, data)),
    async end() {
      stopSending();
      device.end();
      await services.auth().signOut();
    },
  };
}
type Journaling = ReturnType<typeof import('./createJournaling').createJournaling>;
const day = (journaling: Journaling) => journaling.store.get().journalTabData;
const questionsOf = (journaling: Journaling) => day(journaling)?.journalQuestions ?? [];
/** What is typed into a question's first line, over what stands there. */
function lineOf(journaling: Journaling, questionKey: string, data: string) {
  const { journalQuestions = [], reflectionQuestions = [] } = day(journaling) ?? {};
  const { type, responses, answers } = [...journalQuestions, ...reflectionQuestions].find(
    ({ key }) => key === questionKey,
  )!;
  const [{ key: responseKey }] = responses;
  const shown = answers?.[0]?.data ?? '';
  return { questionType: type, questionKey, responseKey, data, shown, date: new Date(backend.clock.now()) };
}
const shown = (questionKey: string) =>
  questionsOf(app.journaling)
    .find(({ key }) => key === questionKey)
    ?.answers?.map(({ data }) => data);

async function until(test: () => unknown) {
  for (let tries = 0; tries < 200 && !test(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(test()).toBeTruthy();
}

const notesOfDay = () => day(app.journaling)?.notes.map(({ text }) => text) ?? [];

const todayOf = ({ id }: typeof nora) => `profiles/${id}/journaling/19-MAR-2027`;
const todaysAnswers = (member = nora) => backend.store.get(todayOf(member));
/** Another device answers the day's first question. */
function answerElsewhere(data: string) {
  const [{ key, responses }] = questionsOf(app.journaling);
  backend.store.patch(todayOf(nora), { [key]: { [responses[0].key]: { data } } });
}
const notesOn = (lessonId: string) =>
  backend.store
    .list<{ linkedContentId: string; profileId: string; text: string }>('notes')
    .filter(({ data }) => data.linkedContentId === lessonId && data.profileId === nora.id)
    .map(({ data }) => data.text);
const lesson = { id: 'lesson-quiet', title: 'Quiet' } as Lesson;
const loudLesson = { id: 'lesson-loud', title: 'Loud' } as Lesson;
const loud = {
  linkedContentId: 'lesson-loud',
  linkedContentTitle: 'Loud',
  linkedContentType: 'lesson',
} as const;

beforeAll(async () => {
  backend = await startBackend({ now });
});
beforeEach(async () => {
  backend.reset({ scenario: 'established', now });
  backend.store.delete(todayOf(nora));
  device = createDevice();
  app = await start();
});
afterEach(() => app.end());
afterAll(() => backend.close());

it('keeps answers given offline through a restart, shows them without a connection, and sends them once', async () => {
  const [first, second] = questionsOf(app.journaling).map(({ key }) => key);
  await app.answer(first, 'Morning light');
  connect(false);
  expect(await app.answer(second, 'A long walk')).toBeUndefined();
  expect(app.showToast).not.toHaveBeenCalled();
  await app.end();
  connect(true);

  app = await start(nora, false);
  expect(app.journaling.store.get().hasFailed).toBe(true);
  expect([shown(first), shown(second)]).toEqual([['Morning light'], ['A long walk']]);

  connect(true);
  await until(() => todaysAnswers()?.[second]);
  await app.writesSettled();
  const stored = todaysAnswers();
  expect(Object.keys(stored!)).toEqual([first, second]);

  // Whoever changes the answer elsewhere must not be overwritten by it again.
  backend.store.patch(todayOf(nora), { [second]: {} });
  await app.end();
  app = await start();
  await app.writesSettled();
  expect(todaysAnswers()?.[second]).toEqual({});
});

it('begins with the latest words, stored or not, in place of those that the home data hold', async () => {
  const [first, second] = questionsOf(app.journaling).map(({ key }) => key);
  await app.answer(first, 'Tea');
  const home = day(app.journaling);
  await app.answer(second, 'A long walk');
  connect(false);
  await app.answer(first, 'Toast');
  await app.end();
  connect(true);
  app = await start(nora, true, home);
  expect([shown(first), shown(second)]).toEqual([['Toast'], ['A long walk']]);
});

it('shows and sends nothing of one member as the next', async () => {
  const [{ key }] = questionsOf(app.journaling);
  await app.notes.getNoteByLinkedContentId('lesson-quiet');
  connect(false);
  await app.answer(key, 'Only mine');
  expect(await app.write(lesson, 'Mine too')).toBeUndefined();
  expect(app.notes.heldNote('lesson-quiet')).toMatchObject({ text: 'Mine too' });
  connect(true);
  await app.notes.addNote(loud, 'And this');
  // The first member's day and a note are on their way while the second one comes.
  const answer = holdAnswer(':runQuery');
  void app.journaling.operations.retry();
  const reading = app.notes.getNoteByLinkedContentId('lesson-loud');
  await until(() => answer.isHeld);
  await app.signIn(iris);
  answer.letGo();
  await reading;
  expect(app.notes.heldNote('lesson-loud')).toBeUndefined();
  await app.writesSettled();
  expect(shown(key) ?? []).toEqual([]);
  expect(todaysAnswers(iris)).toBeUndefined();
  expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toBeUndefined();
});

it('tells of a refused answer and writes it with the next one', async () => {
  const [first, second] = questionsOf(app.journaling).map(({ key }) => key);
  backend.switches.set('refuse-writes:journaling', true);
  expect(await app.answer(first, 'Refused')).toMatchObject({ kind: 'refused' });
  expect(app.showToast).toHaveBeenCalledTimes(1);
  // The day is read anew, as after every session.
  await app.journaling.operations.retry();
  expect(shown(first)).toEqual(['Refused']);
  backend.switches.set('refuse-writes:journaling', false);
  expect(await app.answer(second, 'Taken')).toBeUndefined();
  await until(() => todaysAnswers()?.[first]);
});

it('sends what was refused, or still being typed, at the next start of its member, and of nobody else', async () => {
  const [first, second] = questionsOf(app.journaling).map(({ key }) => key);
  const [{ key: reflection }] = day(app.journaling)!.reflectionQuestions;
  backend.switches.set('refuse-writes:journaling', true);
  backend.switches.set('refuse-writes:reflection', true);
  await app.answer(first, 'Refused');
  await app.answer(reflection, 'Not yet');
  app.type(second, 'Half a sen');
  expect(app.refused()).toEqual(['Refused', 'Not yet']);
  await app.end();

  app = await start(iris);
  await app.writesSettled();
  expect([app.refused(), shown(first) ?? []]).toEqual([[], []]);
  await app.end();

  app = await start();
  expect([shown(first), shown(second)]).toEqual([['Refused'], ['Half a sen']]);
  await until(() => app.refused().includes('Half a sen'));
  backend.switches.clear();
  await app.end();

  app = await start();
  await until(() => todaysAnswers()?.[first] && todaysAnswers()?.[second]);
  await until(() => !app.refused().length);
  expect(todaysAnswers(iris)).toBeUndefined();
});

it('sends what an earlier version of the application has left', async () => {
  const [{ key, responses }] = questionsOf(app.journaling);
  const noteOf = { ...loud, type: 'note', id: 'n', profileId: nora.id, text: 'A note', createdAtDate: now };
  await app.end();
  const leave = (name: string, place: string, entry: object) =>
    device.storage().fastStore(`unsaved-${name}`).set(`${nora.id}/${place}`, JSON.stringify(entry));
  const place = {
    questionType: 'journal',
    dayId: '19-MAR-2027',
    questionKey: key,
    responseKey: responses[0].key,
  };
  leave('answers', `true/19-MAR-2027/${key}/${responses[0].key}`, { ...place, data: 'A line', before: null });
  leave('notes', 'lesson-loud', { note: noteOf, isNew: true });
  app = await start();
  await until(() => notesOn('lesson-loud').length && todaysAnswers());
  expect(notesOn('lesson-loud')).toEqual(['A note']);
  expect(JSON.stringify(todaysAnswers())).toContain('"A line"');
});

it('keeps the newest words when an older save of their line is refused', async () => {
  const [{ key }] = questionsOf(app.journaling);
  backend.switches.set('refuse-writes:journaling', true);
  const saving = app.answer(key, 'Refused');
  app.type(key, 'Refused words');
  await saving;
  expect(app.refused()).toEqual(['Refused words']);
});

it('calls no answer saved that only the open page holds', async () => {
  const [{ key }] = questionsOf(app.journaling);
  device.setFull(true);
  connect(false);
  expect(await app.answer(key, 'Held by this page')).toBeDefined();
  expect(app.refused()).toEqual(['Held by this page']);
  app.type(key, 'Another text');
  connect(true);
  await until(() => todaysAnswers()?.[key]);
  app.journaling.operations.retryRefusedAnswers();
  await until(() => !app.refused().length);
  expect(JSON.stringify(todaysAnswers())).toContain('"Another text"');
});

it('saves at the next start what the device kept, though its write was lost with the page', async () => {
  const [{ key }] = questionsOf(app.journaling);
  await app.answer(key, 'Rain on the roof');
  device.setFull(true);
  connect(false);
  for (const text of ['Sun on the roof', 'Snow on the roof']) await app.answer(key, text);
  await app.end();
  const waiting = device.storage().fastStore('waiting-writes');
  waiting.keys().forEach(waiting.delete);
  device.setFull(false);
  connect(true);
  app = await start();
  await until(() => !app.refused().length);
  expect(JSON.stringify(todaysAnswers())).toContain('"Snow on the roof"');
});

it('writes a refused answer beside what another device has stored in its place', async () => {
  const [{ key }] = questionsOf(app.journaling);
  await app.answer(key, 'Tea');
  backend.switches.set('refuse-writes:journaling', true);
  await app.answer(key, 'Coffee');
  await app.end();
  backend.switches.clear();
  answerElsewhere('Toast');

  app = await start();
  await until(() => shown(key)?.[0] === 'Toast / Coffee');
  await until(() => JSON.stringify(todaysAnswers()).includes('Toast / Coffee'));
  await until(() => !app.refused().length);
});

it('keeps what two devices write into one line, and shows it once it is back in front', async () => {
  const [{ key }] = questionsOf(app.journaling);
  await app.answer(key, 'Tea');
  answerElsewhere('Toast');
  await app.answer(key, 'Tea, twice');
  expect(shown(key)).toEqual(['Toast / Tea, twice']);
  expect(JSON.stringify(todaysAnswers())).toContain('"Toast / Tea, twice"');

  answerElsewhere('Toast');
  app.journaling.readAgain();
  await until(() => shown(key)?.[0] === 'Toast');

  answerElsewhere('');
  app.journaling.readAgain();
  await until(() => !shown(key)?.length);
});

describe('the note on a lesson', () => {
  it('is one, however fast and often its editor saves', async () => {
    const saves = ['One', 'One lamp', 'One lamp lit'].map((text) => app.write(lesson, text));
    await Promise.all(saves);
    expect(notesOn('lesson-quiet')).toEqual(['One lamp lit']);
  });

  it('keeps stored text that the editor did not know of', async () => {
    await app.notes.getNoteByLinkedContentId('lesson-quiet');
    connect(false);
    await app.write(lesson, ' Typed in a tunnel ');
    const link = {
      linkedContentId: 'lesson-quiet',
      linkedContentType: 'lesson',
      linkedContentTitle: 'Quiet',
    };
    const earlier = { createdAt: now - 1000, updatedAt: now - 1000 };
    backend.store.set('notes/other', {
      ...link,
      ...earlier,
      profileId: nora.id,
      text: 'From the other phone',
    });
    connect(true);
    await until(() => notesOn('lesson-quiet').length === 2);
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({
      text: 'From the other phone\nTyped in a tunnel',
    });
    await until(() => notesOn('lesson-quiet').length === 1);
    const whole = ['From the other phone\nTyped in a tunnel'];
    expect(notesOn('lesson-quiet')).toEqual(whole);
    await until(() => notesOfDay().length === 1);
    expect(notesOfDay()).toEqual(whole);
  });

  it('stands on its day after a new start, also where the backend does not have it yet', async () => {
    await app.write(lesson, 'Old');
    connect(false);
    await app.write(lesson, 'From the tunnel');
    await app.end();
    connect(true);
    app = await start(nora, false);
    expect(notesOfDay()).toEqual(['From the tunnel']);
  });

  it('stands on its day as it was saved, also while the day is read', async () => {
    await app.write(lesson, 'Old');
    answerElsewhere('Toast');
    const answer = holdAnswer('getJournalData');
    app.journaling.readAgain();
    await until(() => answer.isHeld);
    app.clock.set(app.clock.now() + 1000);
    await app.write(lesson, 'New');
    await app.write(loudLesson, 'Another');
    answer.letGo();
    await until(() => shown(questionsOf(app.journaling)[0].key)?.[0] === 'Toast');
    expect(notesOfDay().sort()).toEqual(['Another', 'New']);
  });

  it('keeps stored text in front of what is written before that was read', async () => {
    await app.notes.addNote(loud, 'From the other phone');
    for (const text of ['At once', 'At once, and on']) await app.write(loudLesson, text);
    expect(notesOn('lesson-loud')).toEqual(['From the other phone\nAt once, and on']);
  });

  it('stays in two when its joined text is refused', async () => {
    for (const text of ['One', 'Two']) await app.notes.addNote(loud, text);
    backend.switches.set('refuse-writes:notes', true);
    const refusal = holdAnswer(':commit');
    expect(await app.notes.getNoteByLinkedContentId('lesson-loud')).toMatchObject({ text: 'One\nTwo' });
    await until(() => refusal.isHeld);
    backend.switches.clear();
    refusal.letGo();
    await new Promise((resolve) => setTimeout(resolve, 100));
    await app.writesSettled();
    expect(notesOn('lesson-loud').sort()).toEqual(['One', 'Two']);
  });

  it('leaves its day when it was deleted elsewhere', async () => {
    await app.write(lesson, 'Gone soon');
    const { id } = app.notes.heldNote('lesson-quiet')!;
    expect(notesOfDay()).toEqual(['Gone soon']);
    backend.store.delete(`notes/${id}`);
    app.journaling.readAgain();
    await until(() => !notesOfDay().length);
  });

  it('keeps what was stored elsewhere since its editor was opened, also when another one has read it', async () => {
    await app.write(lesson, 'Old');
    const { id } = app.notes.heldNote('lesson-quiet')!;
    backend.store.patch(`notes/${id}`, { text: 'From the other phone' });
    await app.notes.getNoteByLinkedContentId('lesson-quiet');
    await app.write(lesson, 'Old and new', 'Old');
    expect(notesOn('lesson-quiet')).toEqual(['From the other phone\nOld and new']);
  });

  it.each(['first', 'second'])('is written by the next try when its %s text was refused', async (which) => {
    if (which === 'second') await app.write(lesson, 'Old');
    backend.switches.set('refuse-writes:notes', true);
    expect(await app.write(lesson, 'Refused')).toMatchObject({ kind: 'refused' });
    expect(app.showToast).toHaveBeenCalledTimes(1);
    backend.switches.set('refuse-writes:notes', false);
    expect(await app.write(lesson, 'Refused')).toBeUndefined();
    expect(notesOn('lesson-quiet')).toEqual(['Refused']);
  });

  it('keeps a refused change in the editor, and writes it when it is opened again', async () => {
    await app.write(lesson, 'Old');
    backend.switches.set('refuse-writes:notes', true);
    for (const text of ['New', 'New words'])
      expect(await app.write(lesson, text)).toMatchObject({ kind: 'refused' });
    expect(notesOfDay()).toEqual(['Old']);
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({ text: 'New words' });
    expect(notesOn('lesson-quiet')).toEqual(['Old']);
    backend.switches.set('refuse-writes:notes', false);
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({ text: 'New words' });
    expect(notesOn('lesson-quiet')).toEqual(['New words']);
  });

  it('is sent at the next start when it was refused, or still being typed', async () => {
    await app.write(lesson, 'Old');
    backend.switches.set('refuse-writes:notes', true);
    await app.write(lesson, 'New');
    app.notes.keepNote(loudLesson, 'Half a sen', '');
    await app.end();

    app = await start();
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({
      text: 'New',
      isUnsaved: true,
    });
    await app.end();
    backend.switches.clear();
    const [{ id }] = backend.store
      .list('notes')
      .filter(({ data }) => (data as { text: string }).text === 'Old');
    backend.store.patch(`notes/${id}`, { text: 'From the other phone' });

    app = await start();
    await until(() => notesOn('lesson-loud').length);
    await until(() => notesOn('lesson-quiet')[0] !== 'From the other phone');
    expect(notesOn('lesson-loud')).toEqual(['Half a sen']);
    expect(notesOn('lesson-quiet')).toEqual(['From the other phone\nNew']);
    const note = await app.notes.getNoteByLinkedContentId('lesson-quiet');
    expect(note).toMatchObject({ text: 'From the other phone\nNew' });
    expect(note).not.toHaveProperty('isUnsaved');
  });

  it('keeps what was typed since when a text that had waited is refused', async () => {
    await app.write(lesson, 'Old');
    connect(false);
    await app.write(lesson, 'From the tunnel');
    expect(notesOfDay()).toEqual(['From the tunnel']);
    app.notes.keepNote(lesson, 'From the tunnel, and on', 'From the tunnel');
    backend.switches.set('refuse-writes:notes', true);
    connect(true);
    await app.writesSettled();
    expect(notesOfDay()).toEqual(['Old']);
    backend.switches.clear();
    await app.notes.getNoteByLinkedContentId('lesson-quiet');
    expect(notesOn('lesson-quiet')).toEqual(['From the tunnel, and on']);
  });

  it('is kept when its member signed out before it was sent, and it was then refused', async () => {
    await app.write(lesson, 'Old');
    connect(false);
    await app.write(lesson, 'From the tunnel');
    await app.auth().signOut();
    await app.end();
    backend.switches.set('refuse-writes:notes', true);
    connect(true);
    app = await start();
    await app.writesSettled();
    backend.switches.clear();
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({
      text: 'From the tunnel',
    });
  });

  it('is begun anew when it was deleted elsewhere while somebody typed', async () => {
    await app.write(lesson, 'Old');
    const { id } = app.notes.heldNote('lesson-quiet')!;
    backend.store.delete(`notes/${id}`);
    await app.queryDocuments('notes', { where: [['profileId', '==', nora.id]] }, { keep: true });
    await app.write(lesson, 'Old and new');
    expect(notesOn('lesson-quiet')).toEqual(['Old and new']);
  });

  it('is kept when it waited for a connection through a restart, and was then refused', async () => {
    connect(false);
    await app.write(lesson, 'From the tunnel');
    await app.end();
    backend.switches.set('refuse-writes:notes', true);
    connect(true);
    app = await start();
    await app.writesSettled();
    backend.switches.clear();
    expect(await app.notes.getNoteByLinkedContentId('lesson-quiet')).toMatchObject({
      text: 'From the tunnel',
    });
    await until(() => notesOn('lesson-quiet').length);
  });
});
