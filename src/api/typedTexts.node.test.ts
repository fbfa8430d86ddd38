import { createDevice } from '@/services/testing/nodeServices';
import type { Write } from '@/services/writes';
import { createRandom, pick, type Random } from '../../backend/pictures/random';

/**
 * Somebody writes at random while the answers to what they wrote before are still on their way: adds words, corrects
 * them, takes them away. `RUNS=3000` walks more of these roads, `SEED=7 RUNS=1` one of them.
 */
const runs = Number(process.env.RUNS ?? 10);
const firstSeed = Number(process.env.SEED ?? 1);

const morning = Date.parse('2027-03-19T10:00:00Z');
const nora = 'nora';
const lesson = { id: 'lesson', title: 'Lesson' } as never;
const line = { questionType: 'journal', questionKey: 'thankful', responseKey: '1', isLong: true };
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

type Device = ReturnType<typeof createDevice>;
type Database = ReturnType<typeof createDatabase>;

function createDatabase(random: Random) {
  const documents = new Map<string, Record<string, any>>();
  const { applyWrite, settleJoins } =
    jest.requireActual<typeof import('@/services/writes')>('@/services/writes');
  const refusal = (code: string) => Object.assign(new Error(code), { code });
  const database = {
    /** How many writes in a hundred it refuses. */
    refused: 0,
    texts: () =>
      [...documents.values()].map(({ text, thankful }) => String(text ?? thankful?.['1'].data ?? '')),
    put: (path: string, fields: object) => documents.set(path, fields),
    /** Whatever is asked arrives late, and so does the answer: none where the application was closed meanwhile. */
    connect(isOpen: () => boolean) {
      async function late() {
        await wait(random() * 1500);
        if (!isOpen()) await new Promise(() => {});
      }
      async function answer<T>(work: () => T) {
        await late();
        const found = work();
        await late();
        return found;
      }
      return {
        sendWrite: (write: Write) =>
          answer(() => {
            const before = documents.get(write.path);
            if (random() * 100 < database.refused) throw refusal('permission-denied');
            if (write.kind === 'update' && !before) throw refusal('not-found');
            const after = applyWrite(before, write);
            if (after) documents.set(write.path, after);
            else documents.delete(write.path);
            return 'fields' in write ? { ...write, fields: settleJoins(write, before ?? {}) } : write;
          }),
        readDocument: (path: string) => answer(() => documents.get(path)),
        readDocuments: (name: string) =>
          answer(() =>
            [...documents]
              .filter(([path]) => path.startsWith(`${name}/`))
              .map(([path, data]) => ({ id: path.split('/')[1], data })),
          ),
      };
    },
  };
  return database;
}

/** The pages of a browser send one after another. */
const sending = new WeakMap<Device, Promise<void>>();
function sendAlone(device: Device, work: () => Promise<void>) {
  const turn = (sending.get(device) ?? Promise.resolve()).then(work);
  sending.set(device, turn);
  return turn;
}

/** Opens the application, with an editor for the note on a lesson and one for a line of the journal. */
function open(device: Device, database: Database) {
  let isOpen = true;
  jest.resetModules();
  jest.doMock('@/device/storage', device.storage);
  jest.doMock('@/device/appState', () => ({ watchAppPresence: () => () => {} }));
  jest.doMock('@/device/network', () => ({
    getConnection: async () => ({ kind: 'wifi' }),
    watchConnection: () => () => {},
  }));
  jest.doMock('@/services/auth', () => ({
    currentUser: () => ({ uid: nora }),
    onMemberChange: () => {},
    signInKnown: async () => {},
    watchUser: (tell: () => void) => tell(),
  }));
  jest.doMock('@/services/firebase', () => ({ withFreshToken: (run: () => unknown) => run() }));
  jest.doMock('@/services/call', () => ({ callFunction: () => Promise.reject(new Error('Not here')) }));
  jest.doMock('@/services/tabLock', () => ({
    tabLock: () => (work: () => Promise<void>) => (isOpen ? sendAlone(device, work) : undefined),
  }));
  jest.doMock('@/services/database', () => database.connect(() => isOpen));
  jest.doMock('@/constants', () => ({}));
  jest.doMock('@/device/info/timeZone', () => ({ timeZone: () => 'UTC' }));
  const load = <T extends object>(name: string) => jest.requireActual<T>(name);
  load<typeof import('@/utils/log')>('@/utils/log').captureLog(() => {});
  const { createJournaling } = load<typeof import('@/providers/JournalingProvider/createJournaling')>(
    '@/providers/JournalingProvider/createJournaling',
  );
  const { createNotes } = load<typeof import('@/providers/NotesProvider/createNotes')>(
    '@/providers/NotesProvider/createNotes',
  );
  const { createNoteDraft } = load<typeof import('@/hooks/createNoteDraft')>('@/hooks/createNoteDraft');
  const { createDayEdits } = load<typeof import('@/hooks/createDayEdits')>('@/hooks/createDayEdits');
  const { journalDayId, journalRecord } = load<typeof import('@/api/journal/journalRecord')>(
    '@/api/journal/journalRecord',
  );
  const { readWritten } = load<typeof import('@/api/journal/days')>('@/api/journal/days');

  load<typeof import('@/services/documents')>('@/services/documents').startSendingWrites();
  const later = async () => undefined;
  const journaling = createJournaling({ sendEvent: later, refreshData: later, showToast: () => {} });
  journaling.setMember(nora);
  const notes = createNotes({
    sendEvent: later,
    showToast: () => {},
    contentGroupIsInAnyLearningPath: () => false,
    saveLessonActionScore: later,
    showNote: () => {},
  });
  notes.setMember(nora);
  load<typeof import('@/services/queue')>('@/services/queue').WRITE_REFUSED_EVENT.listen(({ write }) => {
    if (write.path.startsWith('notes/')) notes.takeBack(write);
    else journaling.takeBack(write);
  });

  return {
    async note() {
      const draft = createNoteDraft(lesson, notes.operations);
      await draft.load();
      return {
        text: () => draft.store.get().text,
        type: draft.change,
        leave: draft.flush,
        /** Comes back to it: what others wrote shows. */
        look: draft.readAgain,
      };
    },
    async line() {
      const date = new Date();
      const dayId = journalDayId(date);
      const { saveJournalingAnswers: save, keepJournalingAnswer: keep } = journaling.operations;
      const edits = createDayEdits({
        save: (_, data) => void save({ ...line, data, shown: data, date }),
        keep: (_, data, shown) => void keep({ ...line, data, shown, date }),
      });
      const stored = () => journalRecord.textOf(nora, { ...line, dayId }) ?? '';
      await readWritten(nora, dayId);
      return {
        text: () => Object.values(edits.store.get().texts)[0] ?? stored(),
        type: (text: string) => edits.change(line, text, stored()),
        leave: () => edits.leave(line),
        look: () => readWritten(nora, dayId),
      };
    },
    close() {
      isOpen = false;
      device.end();
      sending.delete(device);
    },
  };
}

type Place = { pages: 1 | 2; devices?: 2; refused?: number; isClosed?: boolean };

async function walk(kind: 'note' | 'line', { pages, devices, refused = 0, isClosed }: Place, seed: number) {
  const random = createRandom(String(seed));
  const database = createDatabase(random);
  if (kind === 'note')
    database.put('notes/first', {
      profileId: nora,
      linkedContentId: 'lesson',
      linkedContentType: 'lesson',
      linkedContentTitle: 'Lesson',
      text: 'x01 x02 x03',
      createdAt: 1,
      updatedAt: 1,
    });
  const device = createDevice();
  const apps = [open(device, database)];
  if (pages === 2) apps.push(open(devices ? createDevice() : device, database));
  const editors = await Promise.all(apps.map((app) => app[kind]()));
  const [written, deleted] = [new Set<string>(), new Set<string>()];
  database.refused = refused;

  let at = 0;
  for (let step = 1; step <= 16; step += 1) {
    const editor = editors[at];
    const text = editor.text();
    const words = wordsOf(text);
    const word = `${'ab'[at]}${String(step).padStart(2, '0')}`;
    const chosen = pick(random, words);
    const what = random();
    if (!chosen || what < 0.5) editor.type(`${text} ${word}`.trimStart());
    else {
      deleted.add(chosen);
      editor.type(text.replace(chosen, what < 0.8 ? word : '').trim());
    }
    wordsOf(editor.text()).forEach((each) => written.add(each));
    await wait(random() < 0.6 ? 100 : random() * 2500);
    if (random() > 0.3) continue;
    // On to the other one, or back to this one after a while.
    void editor.leave();
    at = Math.floor(random() * editors.length);
    if (isClosed && random() < 0.5) {
      apps[at].close();
      apps[at] = open(device, database);
      editors[at] = await apps[at][kind]();
    }
    const looking = editors[at].look();
    if (random() < 0.5) await looking;
  }
  database.refused = 0;
  for (const editor of editors) void editor.leave();
  await wait(30_000);
  if (refused || isClosed) {
    apps[0].close();
    editors[0] = await open(device, database)[kind]();
    await wait(30_000);
  }
  for (const editor of editors) await editor.look();

  const texts = database.texts();
  const stored = wordsOf(texts.join(' '));
  const wrong = [...written].filter((word) => {
    const count = stored.filter((each) => each === word).length;
    // What was deleted here may have been taken further there: then it stays.
    return deleted.has(word) ? count > 0 && pages === 1 : count !== 1;
  });
  const shown = editors.map((editor) => editor.text().trim());
  const isShown = texts.length === 1 && shown.every((text) => text === texts[0].trim());
  return wrong.length || !isShown ? [{ seed, wrong, texts, shown }] : [];
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe.each(['note', 'line'] as const)('a %s is stored as it is shown, each word once', (kind) => {
  it.each<[string, Place]>([
    ['on one device', { pages: 1 }],
    ['on two devices', { pages: 2, devices: 2 }],
    ['on two pages of a browser', { pages: 2 }],
    ['where writes are refused now and then', { pages: 1, refused: 30 }],
    ['where the application is closed and opened again', { pages: 1, isClosed: true }],
  ])('%s', async (_, place) => {
    const wrong: unknown[] = [];
    for (let seed = firstSeed; seed < firstSeed + runs; seed += 1) {
      jest.setSystemTime(morning);
      const walking = walk(kind, place, seed);
      await jest.advanceTimersByTimeAsync(400_000);
      wrong.push(...(await walking));
    }
    expect(wrong).toEqual([]);
  });
});
