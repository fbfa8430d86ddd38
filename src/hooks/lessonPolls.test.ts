/*
 * These tests run the shared poll state against a mocked backend and watch how votes, readings and
 * seeds for one lesson overtake each other. The state lives in the module and not in a test, so a
 * change of member before each test empties it. Most cases hold a promise open, look at the state
 * in between, and then let the answer in.
 */
import { getPollResults, submitPollAnswer, type PollResults } from '@/api/lessonPolls';
import { clock } from '@/utils/clock';
import { lessonPolls } from './lessonPolls';

// The set is made inside the factory because the polls register their listener as soon as they are
// imported. `changeMember` exists only in this mock and calls those listeners.
jest.mock('@/services/auth', () => {
  const listeners = new Set<() => void>();
  return {
    onMemberChange: (forget: () => void) => listeners.add(forget),
    changeMember: () => listeners.forEach((forget) => forget()),
  };
});
jest.mock('@/api/lessonPolls');

const fetched = jest.mocked(getPollResults);
const submitted = jest.mocked(submitPollAnswer);
/**
 * For `myOptionIndex`, null means that no vote is known, while undefined says nothing about it and
 * leaves the held answer as it is.
 */
const poll = (counts: number[], myOptionIndex?: number | null): PollResults => ({
  question: 'When?',
  options: ['Now', 'Later'],
  counts,
  total: counts.reduce((sum, count) => sum + count, 0),
  myOptionIndex,
});
const { load, loadUnlessFresh, seed, vote } = lessonPolls;
const now = () => lessonPolls.store.get().l;
const { changeMember } = jest.requireMock<{ changeMember: () => void }>('@/services/auth');

beforeEach(() => {
  // Forgets the calls, but not the answers set with `mockResolvedValue`.
  jest.clearAllMocks();
  clock.reset();
  // Also clears the remembered seeds. Otherwise a seed equal to that of an earlier test would be
  // skipped.
  changeMember();
});

it('counts a vote at once, and a reading from before it doesn’t take it back', async () => {
  fetched.mockResolvedValue(poll([3, 1], null));
  await load('l');
  submitted.mockResolvedValue(poll([3, 4], 1));
  const voting = vote('l', 1);
  // Counted before the backend answers: [3, 1] with 4 votes becomes [3, 2] with 5. The answer then
  // puts its own [3, 4] in place of this guess.
  expect(now()).toMatchObject({ results: { counts: [3, 2], total: 5 }, answeredOptionIndex: 1 });
  // The first vote is still being submitted, so this one returns without sending anything.
  await vote('l', 0);
  expect(submitted).toHaveBeenCalledTimes(1);
  expect(await voting).toBe(true);
  expect(now()).toMatchObject({ results: { counts: [3, 4] }, answeredOptionIndex: 1 });
  await load('l');
  // The reading still says null, but the vote given since the start goes before it.
  expect(now()?.answeredOptionIndex).toBe(1);
});

it('drops a reading that was overtaken by a vote', async () => {
  await seed('l', poll([3, 1], null));
  let answer: (results: PollResults) => void = () => {};
  fetched.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const loading = load('l');
  submitted.mockResolvedValue(poll([3, 2], 1));
  await vote('l', 1);
  // The reading began when no vote was noted. Now there is one, so its [3, 1] is left out and only
  // `isLoading` is cleared.
  answer(poll([3, 1], null));
  await loading;
  expect(now()).toMatchObject({ results: { counts: [3, 2] }, answeredOptionIndex: 1, isLoading: false });
});

it('shows the vote that counts: the one given first, on another device', async () => {
  await seed('l', poll([3, 1], null));
  submitted.mockResolvedValue(poll([4, 1], 0));
  await vote('l', 1);
  // For a moment the state showed [3, 2] and option 1. The backend's option 0 replaces both, and
  // is also the vote remembered for later readings.
  expect(now()).toMatchObject({ results: { counts: [4, 1] }, answeredOptionIndex: 0 });
});

it('takes a refused vote back', async () => {
  await seed('l', poll([3, 1], 0));
  submitted.mockResolvedValue(undefined);
  expect(await vote('l', 1)).toBe(false);
  // The state from before the vote comes back whole, with the earlier answer 0.
  expect(now()).toMatchObject({ results: { counts: [3, 1] }, answeredOptionIndex: 0, isSubmitting: false });
});

it('waits on the chosen option while there are no results', async () => {
  submitted.mockResolvedValue(poll([0, 1], 1));
  const voting = vote('l', 1);
  // Without results there are no counts to add the vote to, so just the chosen option is marked.
  expect(now()).toEqual({ isSubmitting: true, submittingOptionIndex: 1 });
  await voting;
  expect(now()).toMatchObject({ answeredOptionIndex: 1, submittingOptionIndex: undefined });
});

it('asks for no poll that came with its lesson, until it is no longer fresh', async () => {
  await seed('l', poll([1, 0], 0));
  await loadUnlessFresh('l');
  expect(fetched).not.toHaveBeenCalled();
  // Its numbers differ from the first seed, so it is taken, and the 60 seconds start again from
  // here.
  await seed('l', poll([2, 0], null));
  expect(now()).toMatchObject({ results: { total: 2 }, answeredOptionIndex: undefined });
  // Exactly 60 seconds are enough: the limit itself no longer counts as fresh.
  clock.set(clock.now() + 60_000);
  await loadUnlessFresh('l');
  expect(fetched).toHaveBeenCalledTimes(1);
});

it('shows nothing of one member to the next, also of what was on its way', async () => {
  await seed('l', poll([3, 1], 0));
  fetched.mockResolvedValue(poll([3, 1], 0));
  const loading = load('l');
  // Comes before the reading has ended, which then returns without writing anything, not even
  // `isLoading`.
  changeMember();
  await loading;
  expect(now()).toBeUndefined();
});
