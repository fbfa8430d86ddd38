/*
 * Runs the catalogue's data functions against a started backend, with a signed-in member. The
 * backend is shared by all tests, while its data, the device and the sign-in are set up anew
 * before each one. Most tests read once, set switches that make the backend refuse or fail, and
 * read again. They compare what `held` or the second answer gives with what was known before, so
 * the first read has to succeed and its late figures have to arrive before a switch is set.
 */
import { createDevice, launch } from '@/services/testing/nodeServices';
import { isProjectError } from '@/utils/errors';
import { startBackend, type Backend } from '../../../backend/startBackend';

/** The catalogue's data against the backend and its demo world. */
const load = () => ({
  ...jest.requireActual<typeof import('@/api/answers')>('@/api/answers'),
  ...jest.requireActual<typeof import('@/api/catalogueStats')>('@/api/catalogueStats'),
  ...jest.requireActual<typeof import('./recommendedPaths')>('./recommendedPaths'),
  ...jest.requireActual<typeof import('./outcomeGoals')>('./outcomeGoals'),
  ...jest.requireActual<typeof import('./outcomePaths')>('./outcomePaths'),
  ...jest.requireActual<typeof import('./mentorDirectory')>('./mentorDirectory'),
  ...jest.requireActual<typeof import('./mentorCourses')>('./mentorCourses'),
  ...jest.requireActual<typeof import('./realMentorAdapters')>('./realMentorAdapters'),
  ...jest.requireActual<typeof import('@/utils/clock')>('@/utils/clock'),
  log: jest.requireActual<typeof import('@/utils/log')>('@/utils/log'),
});

let backend: Backend;
let catalogue: ReturnType<typeof load>;
let services: ReturnType<typeof launch>;

beforeAll(async () => {
  backend = await startBackend();
});
// The order matters: the data is reset before a device connects, and `load` requires the
// catalogue's modules only after `launch`. Sign-in is awaited last, so no test begins without a
// member.
beforeEach(async () => {
  backend.reset({ scenario: 'established' });
  services = launch(backend.url, createDevice());
  catalogue = load();
  catalogue.log.captureLog(() => {});
  const { auth, GoogleAuthProvider, makeUpToken, signInWithCredential } = services;
  const credential = GoogleAuthProvider.credential(makeUpToken('google', 'nora.ellenby@example.com'));
  await signInWithCredential(auth(), credential);
});
afterEach(() => services.auth().signOut());
afterAll(() => backend.close());

/**
 * For figures that arrive after the call that started them has already answered. It looks every 10
 * ms for up to 4 seconds, by `Date.now()` and not by the catalogue's clock, which some tests move.
 */
async function until(check: () => boolean) {
  const end = Date.now() + 4000;
  while (!check()) {
    if (Date.now() > end) throw new Error('It did not happen');
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
}
/**
 * Switches add up: refusing `authors` after `contentGroups` leaves both refused until they are
 * cleared.
 */
const refuse = (...collections: string[]) =>
  collections.forEach((name) => backend.switches.set(`refuse-reads:${name}`, true));

it('keeps the recommended paths, with their figures, when they cannot be read again', async () => {
  const { getRecommendedPaths, held } = catalogue;
  const [first] = await getRecommendedPaths('v1');
  // The paths come first with no plays, and the figures follow on their own. That is why the test
  // then waits for `held` to change instead of looking at `first` again.
  expect(first).toMatchObject({ contentGroupId: 'path-money', totalPlays: 0 });
  // Order counts here: the lessons must stand as the collection lists them, with none missing.
  expect(first.lessons.map(({ id }) => id)).toEqual(first.collection.itemIds);
  const plays = () => held(getRecommendedPaths, 'v1')![0].totalPlays;
  await until(() => plays() > 0);
  const known = plays();

  refuse('contentGroups');
  await getRecommendedPaths('v1');
  expect(held(getRecommendedPaths, 'v1')).toHaveLength(3);
  expect(plays()).toBe(known);
  // This version was not read earlier in the test, so there is nothing to keep, and the refusal
  // gives an empty list instead of an exception.
  expect(await catalogue.loadPathsForVersion('v4')).toEqual([]);
});

it('finds the paths of every outcome', async () => {
  const { getOutcomePaths, held } = catalogue;
  const goals = await catalogue.getOutcomes();
  const sets = await Promise.all(goals.map((goal) => getOutcomePaths(goal)));
  // Without this, an empty list of outcomes would make the checks on their paths say little.
  expect(goals.length).toBeGreaterThan(10);
  // The demo world has no path for "Sleep Stories".
  expect(sets.filter((set) => !set?.paths.length)).toHaveLength(1);

  // Two callers at the same time share one request: the second one waits for it, too.
  void catalogue.loadOutcomeFigures(goals[0]);
  // The first call is left running on purpose. The figures are checked right after this one, so it
  // would fail if the second caller came back before the shared request was done.
  await catalogue.loadOutcomeFigures(goals[0]);
  expect(held(getOutcomePaths, goals[0])).toMatchObject({
    hasPlays: true,
    paths: expect.arrayContaining([expect.objectContaining({ memberCount: expect.any(Number) })]),
  });
});

describe('mentors', () => {
  const read = () => catalogue.getMentorDirectory();
  // Throws while nothing is held, so a successful `read` has to come first.
  const held = () => catalogue.held(catalogue.getMentorDirectory)!.mentors;
  const anHourPasses = () => catalogue.clock.set(catalogue.clock.now() + 3_600_000);

  it('keep their courses and plays when only their names can be read', async () => {
    await read();
    // Zero plays count as arrived; only undefined means that the figure is still on its way.
    await until(() => held().every(({ totalPlays }) => totalPlays !== undefined));
    const before = held();
    expect(before.filter(({ courseTitle, totalPlays }) => courseTitle && totalPlays).length).toBeGreaterThan(
      5,
    );

    // Makes the held answer an hour old, so that the next read does not meet a fresh one.
    anHourPasses();
    refuse('contentGroups');
    await read();
    expect(held()).toEqual(before);
    // Now neither names nor courses can be read, and the directory must still equal the first one.
    refuse('authors');
    await read();
    expect(held()).toEqual(before);
  });

  it('are asked for again after a start without an answer', async () => {
    refuse('authors');
    expect(await read()).toBeUndefined();
    backend.switches.clear();
    // No time passes between the two reads: a failed one must not be kept as if it were an answer.
    expect((await read())?.mentors.length).toBeGreaterThan(5);
  });

  it('keep a course whose lessons could not be read again', async () => {
    const receive = jest.fn(async () => {});
    const mentor = (await read())!.mentors[0].authorId;
    const readCourse = () => catalogue.share(catalogue.getMentorCourse, [mentor, receive]);
    const before = await readCourse();
    // Shows the real error as the reason of the failure, and lets TypeScript treat the rest as a
    // mentor's course.
    if (isProjectError(before)) throw before;
    expect(before.primaryCourse?.lessons.length).toBeGreaterThan(1);
    expect(receive).toHaveBeenCalledTimes(1);
    anHourPasses();

    refuse('lessons');
    expect(await readCourse()).toMatchObject({ primaryCourse: { lessons: before.primaryCourse!.lessons } });
  });
});

it('shows boards, and the courses that the member began', async () => {
  const boards = await catalogue.getMentorBoards();
  // The count 18,240 is 18.24 thousand and is shown with one decimal, hence "18.2K" below.
  const [board] = boards.map((each) => catalogue.realBoardToMockGroup(each, [], 18_240));
  expect(board).toMatchObject({ total: board.roster.length, opened: '18.2K' });
  expect(board.roster[0]).toMatchObject({ photo: expect.stringMatching(/^http/), finishedCount: 0 });

  // Cards are expected although `limit` is 0, so zero does not ask for an empty list.
  const items = await catalogue.getContinueWatching({ kind: 'mentor', limit: 0, includeCompleted: true });
  const cards = items.map(catalogue.realContinueWatchingToMock);
  expect(cards.length).toBeGreaterThan(0);
  for (const { pct, realMentor, completed } of cards) {
    expect(realMentor.authorId).toBeTruthy();
    // Holds both ways: a completed course shows 100, and one that isn't completed must stay off
    // 100.
    expect(pct === 100).toBe(completed);
  }
});

it('asks once more for figures that did not come', async () => {
  backend.switches.set('fail:getContentGroupTotalPlays', true);
  // Not awaited yet: the first request has to fail while the switch is on, and the timer turns it
  // off after 300 ms so that a later try can succeed.
  const plays = catalogue.getContentGroupTotalPlays(['lesson-money-1']);
  setTimeout(() => backend.switches.clear(), 300);
  expect(await plays).toBeGreaterThan(0);

  // This time the switch stays on, so the repeated request fails too, and the caller gets
  // undefined, not an exception or a zero.
  backend.switches.set('fail:getContentGroupTotalPlays', true);
  expect(await catalogue.getContentGroupTotalPlays(['lesson-money-1'])).toBeUndefined();
});
