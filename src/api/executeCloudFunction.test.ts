/*
 * Drives `executeCloudFunction` against a fake transport and fake timers, to pin down which calls
 * are sent, in what order, and which answers count as failures. Each sent call lands in `open` and
 * stays pending until a test answers it, so a test decides when a slot becomes free. The slots
 * live in the imported module and are shared by all tests here, so none may leave a call running.
 */
import { executeCloudFunction } from '@/api';
import { callFunction } from '@/services/call';
import { isProjectError } from '@/utils/errors';

/**
 * The `mock` prefix lets the hoisted `jest.mock` factory refer to this variable. It is read at
 * each `auth()` call, so a test can change the member midway.
 */
let mockMember: string | undefined = 'ana';
jest.mock('@/services/firebase', () => ({
  auth: () => ({ currentUser: mockMember && { uid: mockMember } }),
}));
let mockWrites = Promise.resolve();
jest.mock('@/services/documents', () => ({ writesSettled: () => mockWrites }));
jest.mock('@/services/call', () => ({ callFunction: jest.fn() }));

/** What was sent and waits for its answer. */
let open: { name: string; budget: number; answer: (value: unknown) => void }[] = [];
const sent = () => open.map(({ name }) => name);
/**
 * Moves no time, but lets pending promise callbacks run; a call passes several awaits before it is
 * sent.
 */
const soon = () => jest.advanceTimersByTimeAsync(0);
const answerFirst = async (value: unknown = null) => {
  open.shift()?.answer(value);
  await soon();
};
const details = async (call: Promise<unknown>) => {
  const answer = await call;
  return isProjectError(answer) ? answer.details : answer;
};

beforeEach(() => {
  jest.useFakeTimers();
  mockMember = 'ana';
  open = [];
  jest
    .mocked(callFunction)
    .mockImplementation(
      (name, _data, budget) => new Promise((answer) => open.push({ name, budget, answer })),
    );
});
// Answering one call may let a waiting one take its slot and join `open`, hence the loop. Real
// timers come back last because `answerFirst` needs the fake ones.
afterEach(async () => {
  while (open.length) await answerFirst();
  jest.useRealTimers();
});

async function fillSlots() {
  for (const name of ['a', 'b', 'c']) void executeCloudFunction(name);
  await soon();
}

it('lets three calls run, then serves figures last', async () => {
  await fillSlots();
  void executeCloudFunction('getPollResults');
  void executeCloudFunction('getAppData');
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual(['aSecondGen', 'bSecondGen', 'cSecondGen']);
  await answerFirst();
  // Asked for after `getPollResults`, yet sent before it. The 5,000 ms of waiting come off the
  // 20,000, which leaves 15,000.
  expect(open.at(-1)).toMatchObject({ name: 'getAppDataSecondGen', budget: 15_000 });
  await answerFirst();
  expect(sent()).toContain('getPollResultsSecondGen');
});

it('lets what the member has just written go first', async () => {
  let stored = () => {};
  // Stays resolved once `stored` has run, so it holds up no later test.
  mockWrites = new Promise((resolve) => (stored = resolve));
  void executeCloudFunction('submitSurveyResults');
  await soon();
  expect(sent()).toEqual([]);
  stored();
  await soon();
  expect(sent()).toEqual(['submitSurveyResultsSecondGen']);
});

it('starts a lesson without waiting', async () => {
  await fillSlots();
  // One object means that a lesson starts, which needs no slot. The call with two objects has to
  // queue.
  void executeCloudFunction('createBulkContentURLs', { objects: [1] });
  void executeCloudFunction('createBulkContentURLs', { objects: [1, 2] });
  await soon();
  expect(sent().slice(3)).toEqual(['createBulkContentURLsSecondGen']);
});

it('gives up on a call that found no slot, and never sends it', async () => {
  await fillSlots();
  const late = details(executeCloudFunction('getAppData'));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await late).toBe('Cloud function timed out while waiting for a request slot.');
  // The freed slot stays empty, since the late call no longer waits for it.
  await answerFirst();
  expect(sent()).toEqual(['bSecondGen', 'cSecondGen']);
});

it('sends for a visitor only what everybody may ask', async () => {
  mockMember = undefined;
  expect(await details(executeCloudFunction('getAppData'))).toBe('Nobody is signed in.');
  void executeCloudFunction('getForceUpdateStatus');
  await soon();
  expect(sent()).toEqual(['getForceUpdateStatusSecondGen']);
});

it('drops a call whose member changed while it waited, and passes its slot on', async () => {
  await fillSlots();
  const dropped = details(executeCloudFunction('getAppData'));
  await soon();
  // The waiting call noted `ana` when it began, so it is dropped once its slot comes. `getNotes`
  // begins as `ben` and may go.
  mockMember = 'ben';
  void executeCloudFunction('getNotes', undefined, 'ThirdGen');
  await answerFirst();
  expect(await dropped).toBe('Cloud function cancelled because the authenticated user changed.');
  await soon();
  expect(sent()).toContain('getNotesThirdGen');
});

// The presence of an `error` key decides, even when it is null beside `data`. A bare string is no
// record and ends under the code `cloudFunction`.
it.each([
  [
    { data: [], error: null },
    { code: undefined, message: 'Something went wrong' },
  ],
  [
    { error: { code: 'signupEmailInUse', message: 'Taken' } },
    { code: 'signupEmailInUse', message: expect.stringContaining('already in use'), details: 'Taken' },
  ],
  ['text', { code: 'cloudFunction' }],
])('takes the answer %j for a failure', async (value, error) => {
  const call = executeCloudFunction('getAppData');
  await soon();
  await answerFirst(value);
  const answer = await call;
  expect(isProjectError(answer)).toBeTruthy();
  expect(answer).toMatchObject(error);
});
