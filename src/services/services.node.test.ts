/*
 * Runs the services in Node against a local backend that is started once, and covers writes,
 * reads, copies kept on the device, sign-in and function calls. Before each test the backend is
 * reset, a new device is made and a member signs in. start() launches the services over the
 * present device, so what an earlier launch stored there is found again. The tests create awkward
 * moments with connect(), the backend's switches and holdAnswer(), which keeps an answer back
 * until the test lets it go or fails it.
 */
import { startBackend } from '../../backend/startBackend';
import { createDevice, holdAnswer, launch } from './testing/nodeServices';

type Backend = Awaited<ReturnType<typeof startBackend>>;
type Services = ReturnType<typeof launch>;

let backend: Backend;
let device: ReturnType<typeof createDevice>;
let services: Services;
/** Ends the application, as far as it matters to what is kept on the device. */
let end: () => Promise<void>;

const nora = 'member-established';
const noras = 'nora.ellenby@example.com';
const iris = 'iris.tavenor@example.com';

async function signIn(email: string) {
  const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
  await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
}
function start() {
  // Replaces the shared variable: whoever needs the new launch has to read services after this,
  // not hold on to functions taken out before.
  services = launch(backend.url, device);
  const stopSending = services.startSendingWrites();
  // Uses auth()'s own sign-out, not services.signOut(): the next launch still knows who was signed
  // in last, which the test of an early start relies on. Sending stops first, so nothing goes out
  // on the way.
  end = async () => {
    stopSending();
    device.end();
    await services.auth().signOut();
  };
}
async function restart(email = noras) {
  // Before the first test nothing has been started, and end is still undefined.
  await end?.();
  start();
  await signIn(email);
}
async function until(test: () => unknown) {
  // At most 100 rounds of 20 ms, about 2 s. The expect after the loop then fails the test if the
  // condition never held.
  for (let tries = 0; tries < 100 && !test(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(test()).toBeTruthy();
}
function connect(on: boolean) {
  backend.switches.set('offline', !on);
  // Only the return of the connection is announced. Its loss shows when a request fails.
  if (on) device.connection.forEach((tell) => tell());
}
const note = (text: string) => ({
  profileId: nora,
  linkedContentId: 'lesson-small-steps',
  linkedContentType: 'lesson',
  linkedContentTitle: 'Small Steps, Long Roads',
  text,
  createdAt: 1,
  updatedAt: 1,
});
/**
 * The cast keeps the condition a triple; otherwise it would be inferred as a plain array of
 * strings.
 */
const mine = { where: [['profileId', '==', nora] as ['profileId', '==', string]] };

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(async () => {
  backend.reset({});
  backend.store.set(`profiles/${nora}`, {
    firstName: 'Nora',
    lastName: 'Ellenby',
    createdAt: 1,
    updatedAt: 1,
  });
  backend.store.set('lessons/lesson-small-steps', {
    title: 'Small Steps, Long Roads',
    contentType: 'lesson',
  });
  device = createDevice();
  await restart();
});
afterEach(() => end());
afterAll(() => backend.close());

it('stores what is written and reads it back', async () => {
  const { setDocument, updateDocument, deleteDocument, getDocument, mergeDocument, serverTime, union } =
    services;
  expect(await setDocument('notes/n1', note('One'))).toEqual({ outcome: 'stored' });
  await updateDocument('notes/n1', { text: 'Two' });
  expect((await getDocument('notes/n1'))?.data).toEqual(note('Two'));
  await deleteDocument('notes/n1');

  // The dotted name reaches into settings and changes autoplay there, as the read below shows.
  await updateDocument(`profiles/${nora}`, { campaigns: union(['spring']), 'settings.autoplay': false });
  const profile = (await getDocument(`profiles/${nora}`))?.data;
  expect(profile?.campaigns).toContain('spring');
  expect(profile?.settings.autoplay).toBe(false);

  const reaction = `lessonReactions/lesson-small-steps_${nora}`;
  await mergeDocument(reaction, {
    lessonId: 'lesson-small-steps',
    userId: nora,
    reaction: 'like',
    reactionScore: 3,
    updatedAt: serverTime(),
  });
  // What was written as serverTime() comes back as a timestamp with a time of its own.
  expect((await getDocument(reaction))?.data.updatedAt.toMillis()).toBeGreaterThan(0);
});

it('joins what another device writes while the day’s document is made', async () => {
  const day = `profiles/${nora}/journaling/19-MAR-2027`;
  const answer = holdAnswer();
  // The third argument is what stands between two texts when they are joined.
  const line = { data: services.changedText('', 'Tea', ' / ') };
  const writing = services.mergeDocument(day, { grateful: { first: line } });
  await until(() => answer.isHeld);
  // The other device makes the document while this one's answer is held, so the merge no longer
  // meets an empty place.
  backend.store.set(day, { grateful: { first: { data: 'Sun' }, second: { data: 'Wind' } } });
  answer.letGo();
  // The first attempt didn't get through, but it isn't refused either: the write waits, and
  // connect(true) has it sent again.
  expect(await writing).toEqual({ outcome: 'queued' });
  connect(true);
  await services.writesSettled();
  // 'Sun' was there first, then come ' / ' and 'Tea'. The entry named second isn't part of the
  // write and stays as it was.
  expect(backend.store.get(day)).toEqual({
    grateful: { first: { data: 'Sun / Tea' }, second: { data: 'Wind' } },
  });
});

it('refuses what the rules forbid, and tells why', async () => {
  expect(await services.setDocument('notes/n1', { ...note('x'), profileId: 'member-new' })).toMatchObject({
    outcome: 'refused',
    failure: { kind: 'refused' },
  });
  // A refused read rejects, while a refused write resolves with an outcome. Callers have to look
  // for the two in different places.
  await expect(services.getDocument('profiles/member-new')).rejects.toMatchObject({ kind: 'refused' });
});

it('keeps a write made offline through a restart and sends it once', async () => {
  connect(false);
  expect(await services.setDocument('notes/n1', note('Written in a tunnel'))).toEqual({ outcome: 'queued' });
  await end();
  connect(true);
  await restart();
  await until(() => backend.store.get('notes/n1'));
  // Counts by text, not by path, so that a second copy under another id would show up too.
  expect(backend.store.list('notes').filter(({ data }) => data.text === 'Written in a tunnel')).toHaveLength(
    1,
  );
});

it("leaves one member's writes on the device while another is signed in", async () => {
  connect(false);
  await services.setDocument('notes/n1', note('Only mine'));
  await services.auth().signOut();
  await end();
  connect(true);
  // The connection is back and somebody is signed in, so only the change of member can hold the
  // note back.
  await restart(iris);
  await services.writesSettled();
  expect(backend.store.get('notes/n1')).toBeUndefined();
  await signIn(noras);
  await until(() => backend.store.get('notes/n1'));
});

it('shows waiting writes in reads, queries and counts, without a connection too', async () => {
  const { setDocument, updateDocument, deleteDocument } = services;
  const read = async (path: string) => (await services.getDocument(path, { keep: true }))?.data;
  const count = () => services.countDocuments('notes', mine, { keep: true });
  const texts = async () =>
    (await services.queryDocuments('notes', mine, { keep: true })).map(({ data }) => data.text);
  await setDocument('notes/n1', note('First'));
  await setDocument('notes/n2', note('Second'));
  // Keeps the profile on the device, which the read without a connection needs further down.
  await read(`profiles/${nora}`);
  const listed = await texts();
  await setDocument('notes/n0', note('Written since'));
  // n0 was written after the list was read, so the count is one more than the list is long.
  const before = await count();
  expect(before).toBe(listed.length + 1);

  connect(false);
  await updateDocument('notes/n1', { text: 'First, changed' });
  await deleteDocument('notes/n2');
  await setDocument('notes/n3', note('Third'));
  await setDocument('notes/n4', note('Fourth'));
  await updateDocument(`profiles/${nora}`, { firstName: 'Norah' });

  expect((await read('notes/n1'))?.text).toBe('First, changed');
  expect((await read(`profiles/${nora}`))?.firstName).toBe('Norah');
  expect(await texts()).toEqual(
    expect.arrayContaining(['First, changed', 'Third', 'Fourth', 'Written since']),
  );
  expect(await texts()).not.toContain('Second');
  // Without n2 and with n3 and n4 the count moves by -1 + 2 = 1. The changed n1 counts as before.
  expect(await count()).toBe(before + 1);

  connect(true);
  // Writes go out in order, so once n4 is there, the deletion of n2 and the new n3 have arrived
  // too.
  await until(() => backend.store.get('notes/n4'));
  // Still the same number: a write that has been stored must not be counted a second time as
  // waiting.
  expect(await count()).toBe(before + 1);
});

describe('an answer that takes long', () => {
  const path = `profiles/${nora}`;
  const read = async () => (await services.getDocument(path, { keep: true }))?.data.firstName;
  const kept = () => services.keptDocument(path)?.data.firstName;

  it('lacks nothing that was stored meanwhile', async () => {
    await read();
    const answer = holdAnswer();
    const reading = read();
    await until(() => answer.isHeld);
    // Both changes are stored while the older question is open. Its answer must not bring 'Nora'
    // back, neither for the reader nor in the kept copy.
    await services.updateDocument(path, { firstName: services.changedText('Nora', 'Norah') });
    await services.updateDocument(path, { firstName: services.changedText('Norah', 'Ellen') });
    answer.letGo();
    expect([await reading, kept()]).toEqual(['Ellen', 'Ellen']);
  });

  it('gives way to that of a newer question', async () => {
    const answer = holdAnswer();
    const reading = read();
    await until(() => answer.isHeld);
    backend.store.set(path, { firstName: 'Norah' });
    // This question was asked later and answered first. The held answer, let go afterwards, must
    // not replace it.
    expect(await read()).toBe('Norah');
    answer.letGo();
    expect([await reading, kept()]).toEqual(['Norah', 'Norah']);
  });

  it('is made up for by what is known by then', async () => {
    await read();
    const answer = holdAnswer();
    const reading = read();
    await until(() => answer.isHeld);
    backend.store.set(path, { firstName: 'Norah' });
    // Renews the kept copy while the first question is still open. When that one fails, it
    // resolves with this 'Norah' and not with the 'Nora' known when it was asked.
    await read();
    answer.fail();
    expect(await reading).toBe('Norah');
  });
});

it('keeps what another device wrote into the same text', async () => {
  const path = `profiles/${nora}`;
  await services.getDocument(path, { keep: true });
  backend.store.set(path, { firstName: 'Theirs' });
  // The change was made from 'Nora', but 'Theirs' stands there by now. Neither text is dropped:
  // they are joined by a line break, the separator when none is given, and the kept copy takes
  // over the joined text.
  await services.updateDocument(path, { firstName: services.changedText('Nora', 'Mine') });
  expect(services.keptDocument(path)?.data.firstName).toBe('Theirs\nMine');
});

it('keeps nothing of a member who left while their answer was on its way', async () => {
  backend.switches.set('slow:60', true);
  // allSettled, because it doesn't matter here whether the reads succeed or reject, only what they
  // leave on the device.
  const reading = Promise.allSettled([
    services.getDocument(`profiles/${nora}`, { keep: true }),
    services.queryDocuments('notes', mine, { keep: true }),
  ]);
  // Lets the requests get on their way before the member leaves.
  await new Promise((resolve) => setTimeout(resolve, 20));
  await services.auth().signOut();
  await reading;
  backend.switches.set('slow:60', false);
  expect(device.storage().fastStore('kept-documents').keys()).toEqual([]);
});

it('starts with whoever was signed in last, before the sign-in service has answered', async () => {
  const path = `profiles/${nora}`;
  await services.getDocument(path, { keep: true });
  await end();
  backend.switches.set('slow:300', true);
  start();
  // The sign-in service knows nobody yet. The member below comes from what the device remembers,
  // so nothing may be awaited between start() and these lines.
  expect(services.auth().currentUser).toBeNull();
  expect(services.currentUser()).toEqual({ uid: nora });
  expect(services.keptDocument(path)?.data.firstName).toBe('Nora');
  const calling = services.callFunction('getLevelStateSecondGen', {}, 10_000);
  const writing = services.updateDocument(path, { firstName: 'Norah' });
  // The kept copy shows the change at once, before the write has been answered.
  expect(services.keptDocument(path)?.data.firstName).toBe('Norah');
  expect(await writing).toEqual({ outcome: 'stored' });
  expect(await calling).toHaveProperty('data');
  backend.switches.set('slow:300', false);
});

it('lets nobody in who signed out before the sign-in service had answered', async () => {
  await end();
  backend.switches.set('slow:200', true);
  start();
  // Not awaited: the application ends while the sign-out is still under way, and the next launch
  // must already know of it.
  const leaving = services.signOut();
  device.end();
  backend.switches.set('slow:200', false);
  start();
  expect(services.currentUser()).toBeUndefined();
  await services.signInKnown();
  expect(services.currentUser()).toBeUndefined();
  // Lets the first launch finish its sign-out before the next test begins.
  await leaving;
});

it('forgets a member whose session was ended elsewhere, but not what they have not sent', async () => {
  await services.getDocument(`profiles/${nora}`, { keep: true });
  connect(false);
  await services.setDocument('notes/n1', note('Not sent yet'));
  // Has to come before connect(true), or the note would be sent and none would be left to count.
  await end();
  connect(true);
  backend.store.delete(`accounts/${nora}`);
  start();
  await services.signInKnown();
  expect(services.currentUser()).toBeUndefined();
  const left = (name: string) => device.storage().fastStore(name).keys().length;
  // Kept documents can be read again, but the waiting note exists nowhere else.
  expect([left('kept-documents'), left('waiting-writes')]).toEqual([0, 1]);
});

it('says that there is no connection where the device knows no answer', async () => {
  connect(false);
  // The test hasn't read this lesson before, so there is no copy to fall back on. The kind is
  // 'failed' here, whereas callFunction() reports 'offline'.
  await expect(services.getDocument('lessons/lesson-small-steps')).rejects.toMatchObject({ kind: 'failed' });
});

it('reads the lessons that downloads name without a connection', async () => {
  const { getDocument, queryDocuments, keepForDownloads } = services;
  await keepForDownloads(['lessons/lesson-small-steps']);
  connect(false);
  expect((await getDocument('lessons/lesson-small-steps'))?.data.title).toBe('Small Steps, Long Roads');
  // A query by ids is answered from the same kept lessons as the single read.
  const found = await queryDocuments('lessons', { ids: ['lesson-small-steps'] });
  expect(found.map(({ id }) => id)).toEqual(['lesson-small-steps']);
});

it('has a refused token renewed, and asks again', async () => {
  const tokens = jest.spyOn(services.auth().currentUser!, 'getIdToken');
  const fetchNow = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    // The spy passes calls on and notes a forced one as soon as it is made. Until then each
    // request gets a 401; from then on requests reach the backend, also any that the renewal
    // itself makes.
    const isRenewed = tokens.mock.calls.some(([isForced]) => isForced);
    return isRenewed ? fetchNow(...request) : new Response('{}', { status: 401 });
  };
  const calling = services.callFunction('getLevelStateSecondGen', {}, 10_000);
  // Puts the real fetch back whether the call succeeds or not, so later tests aren't affected.
  expect(await calling.finally(() => (globalThis.fetch = fetchNow))).toHaveProperty('data');
});

it('sends nothing for a member who has left', async () => {
  const { auth, callFunction, getDocument } = services;
  const sent = jest.spyOn(globalThis, 'fetch');
  const leaving = auth().signOut();
  // Called while the sign-out is still running. The catch is attached at once, so an early
  // rejection doesn't count as unhandled.
  const calling = callFunction('getLevelStateSecondGen', {}, 10_000).catch(() => 'given up');
  await leaving;
  await expect(getDocument('lessons/lesson-small-steps')).rejects.toMatchObject({ kind: 'refused' });
  expect(await calling).toBe('given up');
  // Checked last, after both calls have ended, so a late request would be noticed too.
  expect(sent).not.toHaveBeenCalled();
  sent.mockRestore();
});

it('calls functions in the name of the member, and tells failures apart', async () => {
  const { callFunction } = services;
  await expect(callFunction('noSuchFunctionSecondGen', {}, 1000)).rejects.toMatchObject({ kind: 'refused' });
  backend.switches.set('hang:all', true);
  // The backend never answers, so the third argument, a limit of 100 ms, ends the call.
  await expect(callFunction('getAppDataSecondGen', {}, 100)).rejects.toMatchObject({ kind: 'timeout' });
  connect(false);
  // The backend is still set to hang, yet the lost connection is reported as such and not as a
  // timeout.
  await expect(callFunction('getAppDataSecondGen', {}, 1000)).rejects.toMatchObject({ kind: 'offline' });
});
