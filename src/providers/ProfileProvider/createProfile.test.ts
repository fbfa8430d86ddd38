/*
 * Runs the profile model without React, against a mocked API and a clock that stands at a fixed
 * Wednesday. Each test builds a model with `setUp`, tells the API what to answer, calls operations
 * and looks at the store and the helpers. The cases centre on timing: answers that come late, in a
 * row or after a change of member, and weeks that end while the profile is held. Failures are
 * resolved values here, not thrown errors, as the model expects from its API.
 */
import * as api from '@/api/profile';
import { parseProfile } from '@/api/profile/parser';
import type { Profile } from '@/api/profile/types';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { createProfile } from './createProfile';

jest.mock('@/api/profile');
jest.mock('@/services/firebase');
const written = jest.mocked(api);

// A Wednesday; the week began on Monday, 15 March.
const now = new Date(2027, 2, 17, 10).getTime();
/**
 * Months count from 0, so 2 is March. The dates are in local time, whatever zone the tests run in.
 */
const monday = new Date(2027, 2, 15).getTime();
const lastMonday = new Date(2027, 2, 8).getTime();
const hour = 3_600_000;
/**
 * What a write resolves with when it fails. Resolving with undefined means that it was stored.
 */
const refused = getProjectErrorForCode('generic');

/**
 * `readAt` marks the profile as just read from the backend. It uses the set clock, so this must be
 * called within a test.
 */
const member = (id: string, fields: object = {}) => ({
  ...(parseProfile({ createdAt: 1_600_000_000_000, finishedLessons: [], ...fields }, id) as Profile),
  readAt: clock.now(),
});
/**
 * The dates are fixed so that two favorites with the same id are equal under `toEqual`.
 */
const favorite = (id: string) => ({
  createdAtDate: new Date(now),
  updatedAtDate: new Date(now),
  linkedContentId: id,
  linkedContentType: 'lesson',
  linkedContentTitle: id,
});

/**
 * The profile is set through `setCurrentProfile`, not given as `initial`, because only then does
 * all that follows from a member run, such as closing past weeks. `userId` goes on answering with
 * this profile's id when another one is set, so a test that also ends the account must change it.
 */
function setUp(profile?: Profile) {
  const helpers = {
    sendEvent: jest.fn(async () => {}),
    setUserProperty: jest.fn(),
    updateFirstInteractionProperties: jest.fn(async () => {}),
    refreshData: jest.fn(async () => {}),
    clearTabsData: jest.fn(),
    showToast: jest.fn(),
    // Three reps reach the goal, which decides `goalReached` and the event below.
    weeklyTarget: () => 3,
    setPlaybackStates: jest.fn(),
    playbackStates: () => [],
    userId: jest.fn((): string | undefined => profile?.id),
  };
  const model = createProfile(helpers);
  if (profile) model.operations.setCurrentProfile(profile);
  return { ...model, helpers, current: () => model.store.get().currentProfile };
}

beforeAll(() => captureLog(() => {}));
// The reset also removes answers, so none passes to the next test. A mocked write without one
// resolves nothing, which `change` takes as stored.
beforeEach(() => {
  jest.resetAllMocks();
  clock.set(now);
});
afterAll(clock.reset);

describe('changes that show at once', () => {
  it('puts a refused list back and says so', async () => {
    const { operations, current, helpers } = setUp(member('nora', { savedItems: ['a'] }));
    written.updateSavedItems.mockResolvedValue(refused);
    const saving = operations.updateProfileSavedItems(['a', 'b']);
    // Checked before the answer is awaited: the list is applied before the write begins.
    expect(operations.isItemSaved('b')).toBe(true);
    expect(await saving).toBe(refused);
    expect(current()?.savedItems).toEqual(['a']);
    expect(helpers.showToast).toHaveBeenCalledTimes(1);
  });

  // This API function answers with true or false, and the model turns false into an error so that
  // `change` can put the setting back. The old settings had no autoplay, hence undefined.
  it.each([true, false])('keeps the autoplay setting, if it was stored: %s', async (isStored) => {
    const { operations, current, helpers } = setUp(member('nora'));
    written.updateProfileAutoplay.mockResolvedValue(isStored);
    await operations.updateProfileAutoplaySetting(false);
    expect(current()?.settings?.autoplay).toBe(isStored ? false : undefined);
    expect(helpers.showToast).toHaveBeenCalledTimes(isStored ? 0 : 1);
  });

  // The second change keeps [] as the stored value, not ['a'], which was only shown. The first
  // refusal finds a later change of the field and leaves it alone; the second puts [] back.
  it('goes back to what is stored when two changes in a row are refused', async () => {
    const { operations, current } = setUp(member('nora'));
    written.updateFavoriteLessons.mockResolvedValue(refused);
    await Promise.all([
      operations.updateFavoritesList([favorite('a')]),
      operations.updateFavoritesList([favorite('a'), favorite('b')]),
    ]);
    expect(current()?.lessonFavorites).toEqual([]);
  });

  it('keeps a later change when an earlier one is refused', async () => {
    const { operations, current } = setUp(member('nora'));
    // The answers go out in the order of the calls: the first list is refused and the second
    // stored.
    written.updateFavoriteLessons.mockResolvedValueOnce(refused).mockResolvedValueOnce(undefined);
    await Promise.all([
      operations.updateFavoritesList([favorite('a')]),
      operations.updateFavoritesList([favorite('b')]),
    ]);
    expect(current()?.lessonFavorites).toEqual([favorite('b')]);
  });

  it('leaves the next member alone when the former one’s write is refused', async () => {
    const { operations, current, helpers } = setUp(member('nora', { savedItems: ['a'] }));
    let answer = (_: typeof refused) => {};
    // The promise stays open until `answer` is called, so the member can change while the write is
    // under way.
    written.updateSavedItems.mockReturnValue(new Promise((resolve) => (answer = resolve)));
    const saving = operations.updateProfileSavedItems([]);
    operations.setCurrentProfile(member('felix', { savedItems: ['f'] }));
    // Felix's own refused change must bring back ['f']. If Nora's waiting values were not
    // forgotten when the member changed, it would bring back her ['a'].
    written.updateSavedItems.mockResolvedValueOnce(refused);
    await operations.updateProfileSavedItems([]);
    // Felix's refusal has shown a message. It is cleared so that the last check sees only what
    // Nora's late answer does.
    helpers.showToast.mockClear();
    answer(refused);
    await saving;
    expect(current()).toMatchObject({ id: 'felix', savedItems: ['f'] });
    expect(helpers.showToast).not.toHaveBeenCalled();
  });

  // 'timed' keeps 5, 'new' gets the present time, and 'old' stays without one because it was
  // already saved. 'gone' loses its time, as only the new list is walked through.
  it('stamps new saved items and keeps the times of old ones', async () => {
    const { operations, current } = setUp(
      member('nora', { savedItems: ['timed', 'old', 'gone'], savedItemsSavedAt: { timed: 5, gone: 6 } }),
    );
    await operations.updateProfileSavedItems(['old', 'timed', 'new']);
    expect(current()?.savedItemsSavedAt).toEqual({ timed: 5, new: expect.any(Number) });
  });
});

describe('reading the profile anew', () => {
  it('drops an answer that comes after a sign-out', async () => {
    const { operations, current, helpers } = setUp(member('nora'));
    // The sign-out happens inside the read, so the answer arrives when both the profile and the
    // account are gone.
    written.getProfileByUserId.mockImplementation(async () => {
      operations.setCurrentProfile(undefined);
      helpers.userId.mockReturnValue(undefined);
      return member('nora');
    });
    expect(await operations.refreshProfile()).toBeUndefined();
    expect(current()).toBeUndefined();
  });

  // `userId` still answers 'nora' after the sign-out. The model remembers who left and does not
  // even ask the API.
  it('brings nobody back who signs out, though their account is there until all is stored', async () => {
    const { operations, current } = setUp(member('nora'));
    written.getProfileByUserId.mockResolvedValue(member('nora'));
    operations.setCurrentProfile(undefined);
    expect(await operations.refreshProfile()).toBeUndefined();
    expect(current()).toBeUndefined();

    // Setting the same member again lifts that block, so signing back in works.
    operations.setCurrentProfile(member('nora'));
    expect(await operations.refreshProfile()).toMatchObject({ id: 'nora' });
  });

  // The error comes back as a value. It must not be applied as a profile, nor empty the one that
  // is held.
  it('keeps the held profile when reading fails', async () => {
    const { operations, current } = setUp(member('nora'));
    written.getProfileByUserId.mockResolvedValue(refused);
    expect(await operations.refreshProfile()).toBeUndefined();
    expect(current()?.id).toBe('nora');
  });
});

describe('weekly reps', () => {
  const reps = (count: number, weekStartTimestamp: number, completedLessonIds: string[] = []) => ({
    weeklyReps: { count, weekStartTimestamp, completedLessonIds },
  });

  // The week of 22 February closes with 3 reps and its goal reached. Those of 1 and 8 March had
  // none but are written too, so the history has no gaps. The week of 15 March begins at 0.
  it('closes past weeks, the empty ones too, and starts at 0', () => {
    const threeWeeksAgo = new Date(2027, 1, 22).getTime();
    const { store } = setUp(member('nora', reps(3, threeWeeksAgo, ['a', 'b', 'c'])));
    expect(store.get().weeklyReps).toEqual({ count: 0, target: 3, weekStartTimestamp: monday });
    expect(written.saveWeeklyRepsHistory.mock.calls.map(([, week]) => week)).toEqual([
      expect.objectContaining({ weekStartTimestamp: threeWeeksAgo, count: 3, goalReached: true }),
      expect.objectContaining({ weekStartTimestamp: new Date(2027, 2, 1).getTime(), count: 0 }),
      expect.objectContaining({
        weekStartTimestamp: new Date(2027, 2, 8).getTime(),
        count: 0,
        goalReached: false,
      }),
    ]);
  });

  // The held profile was read an hour before its week ended, so reps from elsewhere may be
  // missing. The new week shows 0 at once, but nothing is written until a fresh read. In the first
  // case that read brings a second rep, 'b'. In the second the backend is already in the new week,
  // and the held ['a'] is what gets closed.
  it.each([
    ['this device', reps(2, lastMonday, ['a', 'b']), ['a', 'b']],
    ['another one', reps(0, monday), ['a']],
  ])('is closed by %s, from all that is known, once the profile was read since', async (_, read, closed) => {
    const { operations, store } = setUp({
      ...member('nora', reps(1, lastMonday, ['a'])),
      readAt: monday - hour,
    });
    expect(store.get().weeklyReps?.count).toBe(0);
    // Another change of the profile applies it again, which must not close the week either.
    await operations.updateProfileSavedItems(['x']);
    expect(written.saveWeeklyRepsHistory).not.toHaveBeenCalled();
    expect(written.updateWeeklyReps).not.toHaveBeenCalled();

    for (let time = 0; time < 2; time += 1) {
      written.getProfileByUserId.mockResolvedValue(member('nora', read));
      await operations.refreshProfile();
    }
    expect(written.saveWeeklyRepsHistory.mock.calls[0][1]).toMatchObject({
      weekStartTimestamp: lastMonday,
      completedLessonIds: closed,
    });
  });

  // A shift of 15 hours puts the start on Sunday morning or Monday afternoon, and the 2 reps stay.
  // The wrong clock puts it 40 days ahead; then the count begins at 0, with no history for a week
  // that has not been.
  it.each([
    ['a day’s flight to the west', 15 * hour, true],
    ['a day’s flight to the east', -15 * hour, true],
    ['a clock that was set wrong', -40 * 24 * hour, false],
  ])('after %s closes no week', (_, shift, isKept) => {
    const { store } = setUp(member('nora', reps(2, monday - shift, ['a', 'b'])));
    expect(store.get().weeklyReps?.count).toBe(isKept ? 2 : 0);
    expect(written.saveWeeklyRepsHistory).not.toHaveBeenCalled();
  });

  // The start falls on Sunday, 7 March, by this zone's calendar, inside the week of 1 March. Still
  // only one week may be closed, not that one and the next.
  it('closes a week that was begun in another zone once', () => {
    setUp(member('nora', reps(2, monday - 7 * 24 * hour - 15 * hour, ['a', 'b'])));
    expect(written.saveWeeklyRepsHistory).toHaveBeenCalledTimes(1);
  });

  it('counts a lesson once a week, also after another change of the profile', async () => {
    const { operations, store, helpers } = setUp(member('nora', reps(1, monday, ['a'])));
    await operations.incrementWeeklyReps('a');
    // Both begin before either is awaited, and neither may overwrite the other: 1 and 2 more make
    // 3, as 'a' was counted already. That reaches the target.
    await Promise.all([operations.incrementWeeklyReps('b'), operations.incrementWeeklyReps('c')]);
    await operations.updateProfileSavedItems(['x']);
    expect(store.get().weeklyReps?.count).toBe(3);
    expect(helpers.sendEvent).toHaveBeenCalledWith(expect.objectContaining({ name: 'weekly_goal_reached' }));

    // One minute into the next Monday the list of counted lessons is empty again, so 'a' counts
    // once more.
    clock.set(new Date(2027, 2, 22, 0, 1).getTime());
    await operations.incrementWeeklyReps('a');
    expect(store.get().weeklyReps).toMatchObject({ count: 1 });
  });
});

it('forgets everything of a member who signs out', () => {
  const { operations, store, helpers } = setUp(member('nora', { savedItems: ['a'] }));
  operations.updateLessonLikeState('l');
  operations.setCurrentProfile(undefined);
  expect(store.get().weeklyReps).toBeNull();
  // Once, for the sign-out alone: setting a member refreshes the tabs and does not clear them.
  expect(helpers.clearTabsData).toHaveBeenCalledTimes(1);
  expect([operations.isItemSaved('a'), operations.isLessonAlreadyLiked('l')]).toEqual([false, false]);
});
