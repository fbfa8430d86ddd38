/*
 * Runs the write queue against a store in memory and a backend whose answers each test decides.
 * world() ties the two together: answers() swaps the backend's behaviour, even between two
 * attempts at one write, and sent lists the paths that were accepted, in order. Tests let writes
 * fail or hang, then wake the queue or wait for its timer, and compare what was sent, what still
 * waits and what the callers heard. Time is real, so the numbers given to world() decide which
 * attempts fall into a test.
 */
import { Failure } from './failure';
import { toPlainFields } from './fieldValues';
import { changedText } from './joins';
import { createQueue, WRITE_REFUSED_EVENT, type QueueOptions, type QueueStore } from './queue';
import { applyWrite, type Write } from './writes';

/**
 * Entries can be handed in, to begin with what an earlier run left. Without isKept, isAtRisk()
 * stays false.
 */
const storeOf = (entries = new Map<string, string>()): QueueStore => ({
  getString: (key) => entries.get(key),
  set: (key, value) => void entries.set(key, value),
  delete: (key) => void entries.delete(key),
  keys: () => [...entries.keys()],
});
const set = (path: string, fields = {}): Write => ({ kind: 'set', path, fields: toPlainFields(fields) });
const update = (path: string, fields = {}): Write => ({
  kind: 'update',
  path,
  fields: toPlainFields(fields),
});

/**
 * Not a final failure for the queue: the write keeps its place and a retry is planned.
 */
const offline = () => Promise.reject(new Failure('offline', 'No connection'));
const settle = (milliseconds = 20) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * All queues started from one world share its store, which is how a restart is played. The queue
 * cuts the pause of 100,000 ms to its longest, 60 s, so no retry by timer falls into a test that
 * sets no pause of its own.
 */
function world(more: Partial<QueueOptions> = {}) {
  const sent: string[] = [];
  let answer: (write: Write) => Promise<unknown> = async () => undefined;
  const send = async (write: Write) => {
    // Comes before the push, so a failed attempt leaves nothing in sent.
    await answer(write);
    sent.push(write.path);
    return write;
  };
  const options: QueueOptions = {
    store: storeOf(),
    member: () => 'ana',
    send,
    pause: 100_000,
    patience: 200,
    ...more,
  };
  const start = () => {
    const queue = createQueue(options);
    queues.push(queue);
    return queue;
  };
  return { sent, start, answers: (next: typeof answer) => (answer = next) };
}
const queues: ReturnType<typeof createQueue>[] = [];
// Clears planned retries, which would otherwise fire into later tests. splice(0) empties the list
// for the next one.
afterEach(() => queues.splice(0).forEach((queue) => queue.stop()));

it('sends what waited when the application was ended without a connection, in order', async () => {
  const { sent, start, answers } = world();
  answers(offline);
  const before = start();
  expect(await before.add(set('a/1'))).toEqual({ outcome: 'queued' });
  await before.add(set('a/2'));
  await before.add(set('a/3'));

  answers(async () => undefined);
  // The first queue still exists, but its retry is a minute away, so what is sent from here on
  // comes from this one.
  const after = start();
  after.wake();
  await after.settled(1000);
  expect(sent).toEqual(['a/1', 'a/2', 'a/3']);
  expect(after.waiting()).toEqual([]);
});

it('tells of writes that the device refused to keep, until they are sent', async () => {
  let member = 'ana';
  const store = { ...storeOf(), isKept: () => false };
  const { start, answers } = world({ store, member: () => member });
  answers(offline);
  const queue = start();
  await queue.add(set('a/1'));
  expect(queue.isAtRisk()).toBe(true);
  member = 'ben';
  // The write is still there; isAtRisk() looks only at keys that begin with the present member's
  // id.
  expect(queue.isAtRisk()).toBe(false);
  member = 'ana';
  answers(async () => undefined);
  queue.wake();
  await queue.settled(1000);
  expect(queue.isAtRisk()).toBe(false);
});

it('sends what an earlier release left waiting', async () => {
  const store = storeOf(
    new Map([
      ['ana/0000000007-x1y2', '{"kind":"update","path":"profiles/ana","fields":{"savedItems":["a"]}}'],
    ]),
  );
  const { sent, start } = world({ store });
  const queue = start();
  // Numbering goes on from the last key: 7 is waiting, so this write gets 0000000008 and sorts
  // behind it.
  await queue.add(set('a/1'));
  expect(sent).toEqual(['profiles/ana', 'a/1']);
});

it('lets nothing overtake a write that failed, and tries it again after a pause', async () => {
  const { sent, start, answers } = world({ pause: 30 });
  let failures = 2;
  answers(async ({ path }) => {
    if (path === 'a/1' && failures-- > 0) throw { code: 'unavailable' };
  });
  const queue = start();
  await Promise.all([queue.add(set('a/1')), queue.add(set('a/2'))]);
  expect(sent).toEqual([]);
  // a/1 fails twice, which costs pauses of 30 and 60 ms. The third attempt, after about 90 ms,
  // stores it, and a/2 follows in the same run.
  await settle(200);
  expect(sent).toEqual(['a/1', 'a/2']);
});

it('pauses no longer for what was written without a connection', async () => {
  const { sent, start, answers } = world({ pause: 30 });
  answers(offline);
  const queue = start();
  // Each add tries at once and fails, but only a retry by timer lengthens the pause, so it is
  // still 30 ms at the end. If every failure counted, the fifth would bring 30 * 2^4 = 480 ms,
  // more than the 200 waited for below.
  for (const path of ['a/1', 'a/2', 'a/3', 'a/4', 'a/5']) await queue.add(set(path));
  answers(async () => undefined);
  await settle(200);
  expect(sent).toHaveLength(5);
});

it('tries again at once what fails while the connection comes back', async () => {
  const { sent, start, answers } = world();
  let fail = () => {};
  answers(() => new Promise((_, reject) => (fail = () => reject({ code: 'unavailable' }))));
  const queue = start();
  const adding = queue.add(set('a/1'));
  await settle(0);
  // Has to come after the write was sent, because the queue clears this mark before each attempt.
  // Without it the failure below would be answered with "queued" and followed by a pause of a
  // minute.
  queue.wake();
  answers(async () => undefined);
  fail();
  expect(await adding).toEqual({ outcome: 'stored' });
  expect(sent).toEqual(['a/1']);
});

it('sets a refused write aside and goes on', async () => {
  const { sent, start, answers } = world();
  answers(async ({ path }) => {
    if (path === 'a/1') throw { code: 'permission-denied' };
  });
  const queue = start();
  const [refused, stored] = await Promise.all([queue.add(set('a/1')), queue.add(set('a/2'))]);
  expect(refused).toMatchObject({ outcome: 'refused', failure: { kind: 'refused' } });
  expect(stored).toEqual({ outcome: 'stored' });
  expect(sent).toEqual(['a/2']);
});

it('makes a refused write a part of the next one, which was made for what it would have stored', async () => {
  const { start, answers } = world();
  const heard = jest.fn();
  const release = WRITE_REFUSED_EVENT.listen(heard);
  answers(() => Promise.reject({ code: 'permission-denied' }));
  const queue = start();
  const text = (before: string, after: string) => update('notes/1', { text: changedText(before, after) });
  // The first is on its way when the second is added, so add() leaves it alone. Its refusal joins
  // the two into one change from 'Tea' to 'Toast and jam', which is refused in turn: both callers
  // hear of it, but the event comes once.
  const given = await Promise.all([
    queue.add(text('Tea', 'Toast')),
    queue.add(text('Toast', 'Toast and jam')),
  ]);
  release();
  expect(given).toMatchObject([{ outcome: 'refused' }, { outcome: 'refused' }]);
  expect(heard.mock.calls).toMatchObject([[{ write: text('Tea', 'Toast and jam'), isAwaited: true }]]);
});

it('keeps what waits when the member’s sign-in has run out', async () => {
  const { start, answers } = world({ patience: 20 });
  // A code that begins with auth/ is never final, whatever the kind of failure, so the write is
  // not dropped.
  answers(() => Promise.reject({ code: 'auth/user-token-expired' }));
  const queue = start();
  expect(await queue.add(set('a/1'))).toEqual({ outcome: 'queued' });
  expect(queue.waiting()).toEqual([set('a/1')]);
});

it('tells of a refusal that comes after the write was taken for good', async () => {
  const { start, answers } = world();
  const heard = jest.fn();
  const release = WRITE_REFUSED_EVENT.listen(heard);
  answers(offline);
  const queue = start();
  await queue.add(set('a/1'));
  answers(() => Promise.reject({ code: 'not-found' }));
  // The caller has already heard "queued", so the event is all that tells of the refusal.
  queue.wake();
  await queue.settled(1000);
  release();
  expect(heard).toHaveBeenCalledWith(expect.objectContaining({ write: set('a/1') }));
});

it('tells of a write that somebody asked for, also when a quiet one has taken its place', async () => {
  const { start, answers } = world();
  answers(offline);
  const queue = start();
  // Takes the first place, which add() never replaces, so that b/1 waits where a newer write can
  // take it over.
  await queue.add(set('a/1'));
  await queue.add(update('b/1', { text: 'asked for' }));
  await queue.add({ ...update('b/1', { text: 'unasked' }), quiet: true });
  await queue.add({ ...update('b/2'), quiet: true });
  expect(queue.waiting().map(({ path, quiet }) => [path, !quiet])).toEqual([
    ['a/1', true],
    ['b/1', true],
    ['b/2', false],
  ]);
});

it("keeps one member's writes while another is signed in, also when the change falls into a request", async () => {
  let member = 'ana';
  const { sent, start, answers } = world({ member: () => member });
  answers(async ({ path }) => {
    if (path !== 'a/1') return;
    // The queue compares owners before it judges the failure, so this refusal isn't held against
    // a/1, which stays stored under ana.
    member = 'ben';
    throw { code: 'permission-denied' }; // Sent with the other one's token.
  });
  const queue = start();
  void queue.add(set('a/1'));
  await queue.settled(1000);
  await queue.add(set('b/1'));
  expect(sent).toEqual(['b/1']);

  member = 'ana';
  answers(async () => undefined);
  queue.wake();
  await queue.settled(1000);
  expect(sent).toEqual(['b/1', 'a/1']);
});

it('says "queued" when no answer comes, and sends again after the limit', async () => {
  const { sent, start, answers } = world({ attemptLimit: 60, patience: 20, pause: 10 });
  answers(() => new Promise(() => {}));
  const queue = start();
  // Heard after 20 ms of patience. The attempt itself is given up at 60 and the pause adds 10, so
  // the second one goes out at about 70 ms.
  expect(await queue.add(set('a/1'))).toEqual({ outcome: 'queued' });
  answers(async () => undefined);
  await settle(150);
  expect(sent).toEqual(['a/1']);
});

it('lets a newer write of the same fields take the place of one that waits', async () => {
  const { start, answers } = world();
  answers(offline);
  const queue = start();
  await queue.add(set('notes/1', { text: 'a' }));
  // Each of these replaces the one before, so only 3 is left. The name below is another field and
  // keeps a write of its own.
  for (const progress of [1, 2, 3])
    await queue.add(update('profiles/ana', { 'states.x': progress, at: progress }));
  await queue.add(update('profiles/ana', { name: 'Ana' }));
  // Makes the document that the next one changes.
  const merge: Write = { kind: 'merge', path: 'days/1', fields: { text: 'a' } };
  await queue.add(merge);
  await queue.add(update('days/1', { text: 'b' }));
  expect(queue.waiting()).toEqual([
    set('notes/1', { text: 'a' }),
    update('profiles/ana', { 'states.x': 3, at: 3 }),
    update('profiles/ana', { name: 'Ana' }),
    merge,
    update('days/1', { text: 'b' }),
  ]);
});

it('makes one text of two changes when the first is on its way already', async () => {
  const { start, answers } = world();
  let note: ReturnType<typeof applyWrite> = { text: 'Tea' };
  answers(async (write) => {
    await settle(10);
    note = applyWrite(note, write);
  });
  const queue = start();
  // Already being sent, so it can't be replaced. The second change waits, and meets the 'Tea and
  // toast' it was made from.
  void queue.add(update('notes/1', { text: changedText('Tea', 'Tea and toast') }));
  await settle(0);
  await queue.add(update('notes/1', { text: changedText('Tea and toast', 'Toast') }));
  expect(note).toEqual({ text: 'Toast' });
});
