/*
 * Runs the polls of one or more screens against a mocked API, while answers travel between them
 * through the real `pollAnswers`. The tests cover a vote that is taken, one that is refused, one
 * without results, and polls that come with their lesson.
 */
import { getPollResults, submitPollAnswer, type PollResults } from '@/api/lessonPolls';
import { currentUser } from '@/services/auth';
import { getPublishedPollAnswer, subscribeToPollAnswers } from '@/v2/lib/pollAnswers';
import { createLessonPolls } from './createLessonPolls';

jest.mock('@/services/auth');
jest.mock('@/api/lessonPolls');

const fetched = jest.mocked(getPollResults);
const submitted = jest.mocked(submitPollAnswer);
/**
 * Leaving out `myOptionIndex` says nothing about the member's answer, so the held one stays. Null
 * says that there is none, though a published answer still wins over it.
 */
const poll = (counts: number[], myOptionIndex?: number | null): PollResults => ({
  question: 'When?',
  options: ['Now', 'Later'],
  counts,
  total: counts.reduce((sum, count) => sum + count, 0),
  myOptionIndex,
});

const onRefused = jest.fn();
/**
 * Stands for one screen: it has a store of its own and hears of answers given on the others. `of`
 * reads the state at the time of the call.
 */
const open = () => {
  const polls = createLessonPolls(onRefused);
  subscribeToPollAnswers(polls.receive);
  return { ...polls, of: (lessonId: string) => polls.store.get()[lessonId] };
};
const signIn = (uid: string) => jest.mocked(currentUser).mockReturnValue({ uid });

beforeEach(() => {
  jest.clearAllMocks();
  // Published answers belong to a member, so the test's name as user ID keeps one test's votes out
  // of the next.
  signIn(expect.getState().currentTestName!);
});

it('counts a vote at once, and shows it on every screen when it is taken', async () => {
  const [feed, player] = [open(), open()];
  fetched.mockResolvedValue(poll([3, 1], null));
  await feed.fetchResults('l');
  submitted.mockResolvedValue(poll([3, 4], 1));
  const voting = feed.submitAnswer('l', 1);
  // The API hasn't answered yet: option 1 goes from 1 to 2 votes, and the total from 4 to 5.
  expect(feed.of('l')).toMatchObject({ results: { counts: [3, 2], total: 5 }, answeredOptionIndex: 1 });
  // Dropped, because the first vote is still being submitted.
  await feed.submitAnswer('l', 0);
  expect(submitted).toHaveBeenCalledTimes(1);
  await voting;
  // This screen never loaded the poll. It has the API's count of 4 from the published answer, not
  // the 2 guessed before.
  expect(player.of('l')).toMatchObject({ results: { counts: [3, 4] }, answeredOptionIndex: 1 });

  // A reading from before the vote doesn't take it back; another member doesn't see it.
  await feed.load('l');
  expect(feed.of('l')?.answeredOptionIndex).toBe(1);
  signIn('felix');
  expect(getPublishedPollAnswer('l')).toBeUndefined();
});

it('takes a refused vote back, and says so', async () => {
  const polls = open();
  await polls.seedResults('l', poll([3, 1], 0));
  // No results means that the vote was refused, so the counts and the answer from before it
  // return.
  submitted.mockResolvedValue(undefined);
  await polls.submitAnswer('l', 1);
  expect(polls.of('l')).toMatchObject({
    results: { counts: [3, 1] },
    answeredOptionIndex: 0,
    isSubmitting: false,
  });
  expect(onRefused).toHaveBeenCalledTimes(1);
  expect(getPublishedPollAnswer('l')).toBeUndefined();
});

it('waits on the chosen option while there are no results', async () => {
  const polls = open();
  submitted.mockResolvedValue(poll([0, 1], 1));
  const voting = polls.submitAnswer('l', 1);
  // There are no counts to add the vote to, so only the option that waits is marked.
  expect(polls.of('l')).toEqual({ isSubmitting: true, submittingOptionIndex: 1 });
  await voting;
  expect(polls.of('l')).toMatchObject({ answeredOptionIndex: 1, submittingOptionIndex: undefined });
});

it('asks for no poll that came with its lesson, and takes a changed one', async () => {
  const polls = open();
  await polls.seedResults('l', poll([1, 0], 0));
  // Seeding has marked the lesson as asked for, so this returns without a call.
  await polls.fetchResults('l');
  expect(fetched).not.toHaveBeenCalled();
  // An equal poll would be skipped. This one differs in counts, total and answer, and its null
  // clears the answer because none was published.
  await polls.seedResults('l', poll([2, 0], null));
  expect(polls.of('l')).toMatchObject({ results: { total: 2 }, answeredOptionIndex: undefined });
});
