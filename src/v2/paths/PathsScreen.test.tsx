/*
 * Renders the whole Paths tab over faked API modules and checks which path it opens at, how it
 * takes a failed read, and what it reports when a path is played, mastered or picked. `recommend`
 * sets the recommended list and `answer` the result of reading a single path, while `member` and
 * `tab` build a profile and the screen around it. Remembered paths outlive an unmount, so each
 * path read singly has an id that no other test uses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setUpTests } from 'react-native-reanimated';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { markPathSelected } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { getProjectErrorFromRawError } from '@/utils/errors';
import { applyPathProgress, type UserPath } from '@/v2/catalogue/paths';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import { useRealPaths } from '@/v2/catalogue/useRealPaths';
import PathsScreen from './PathsScreen';
import type { PathsScreenProps } from './types';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
// The test with a path outside the recommended ones looks for this number as "1,234".
jest.mock('@/api', () => ({ executeCloudFunction: async () => ({ data: { memberCount: 1234 } }) }));
jest.mock('@/services/auth', () => ({ currentUser: () => undefined, onMemberChange: () => {} }));
// These modules get no factory: `recommend` and `answer` supply the results that the tests depend
// on, and `markPathSelected` is checked for its call.
jest.mock('@/api/profile');
jest.mock('@/v2/catalogue/useRealPaths');
jest.mock('@/api/contentGroup');
jest.mock('@/api/lessons');
jest.mock('@/v2/catalogue/useAllPathsCatalogue', () => ({
  useAllPathsCatalogue: () => ({ paths: [], isLoading: false, hasFailed: false, retry: () => {} }),
}));
jest.mock('@/v2/catalogue/outcomeGoals', () => ({
  useOutcomeGoals: () => ({ goals: [], isLoading: false, hasFailed: false, retry: () => {} }),
}));

/**
 * Ids and titles differ by a dash: `pathOf('a', 5)` holds a lesson with id `a2` and title `a-2`.
 * Profiles therefore list `a2` as finished, while the tests press and expect `a-2`.
 */
const pathOf = (id: string, count: number): UserPath => ({
  contentGroupId: id,
  name: `Path ${id}`,
  bulletPoints: [],
  color: 'blue',
  lessons: Array.from(
    { length: count },
    (_, index) => ({ id: `${id}${index}`, title: `${id}-${index}` }) as Lesson,
  ),
  collection: { id } as ContentGroup,
  totalPlays: 0,
});
/**
 * Built with nothing finished, so the lesson that autoplay starts with has to come from the
 * profile's `finishedLessons`, not from the card.
 */
const card = (path: UserPath) => realPathToMock(applyPathProgress([path], [], {})[0]);
const recommend = (...paths: UserPath[]) =>
  jest.mocked(useRealPaths).mockReturnValue({
    paths: applyPathProgress(paths, [], {}),
    isLoading: false,
    hasFailed: false,
    retry: () => {},
  });

let members = 0;
const props: PathsScreenProps = {
  onToast: jest.fn(),
  onPlayLesson: jest.fn(),
  onConsumeSelectedPathName: jest.fn(),
  openAllRequest: 0,
  onConsumeOpenAll: jest.fn(),
  onConsumeAutoplay: jest.fn(),
};
/**
 * A new id with each call keeps members apart between tests. A test that mounts twice as the same
 * member has to reuse the object or spread it.
 */
const member = (fields: Partial<Profile> = {}) => ({ id: `m${++members}`, ...fields }) as Profile;
const updateCurrentPath = jest.fn(async () => undefined);
const tab = (currentProfile: Profile, change: Partial<PathsScreenProps> = {}) => (
  <ProfileContext value={{ ...profileDefaults, currentProfile, updateCurrentPath }}>
    <PathsScreen {...props} {...change} />
  </ProfileContext>
);
/**
 * The pattern leaves out headings that don't begin with "Path ", and throws when no path is on
 * show.
 */
const title = () => screen.getByRole('heading', { name: /^Path / }).props.children;

beforeAll(() => setUpTests());
beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so `updateCurrentPath` still returns
  // a promise.
  jest.clearAllMocks();
  recommend(pathOf('a', 5), pathOf('b', 2));
});

/** What the backend answers for the path of this id, which isn't among the recommended ones. */
const answer = (id: string, given: 'gone' | 'refused' | 'offline' | 'there') => {
  // The error is a resolved value, not a rejection, because the `.orError` calls are mocked to
  // hand it back. `refused` and `offline` differ in `kind` alone, yet the first lets another path
  // in and the second doesn't.
  const failure = () => getProjectErrorFromRawError({ kind: given });
  const path = pathOf(id, 1);
  const group = { ...path.collection, title: path.name, itemIds: [`${id}0`] };
  const answers = { gone: undefined, refused: failure(), offline: failure(), there: group };
  jest.mocked(getContentGroupById.orError).mockResolvedValue(answers[given]);
  jest.mocked(getLessonsByIds.orError).mockResolvedValue(path.lessons);
};

it.each([
  ['the first recommended one', undefined, 'gone', 'Path a'],
  ['the remembered one', 'b', 'gone', 'Path b'],
  ['the remembered one out of all others', 'z', 'there', 'Path z'],
  ['the first again, when the remembered one is gone', 'y', 'gone', 'Path a'],
  ['the first again, when the remembered one is closed to members', 'x', 'refused', 'Path a'],
] as const)('opens at %s', async (_, currentPathId, given, name) => {
  answer(currentPathId ?? '', given);
  render(tab(member({ currentPathId })));
  // Lets the mocked promises settle and their state updates render; before that, a path read
  // singly isn't on the page.
  await act(async () => {});
  expect(title()).toBe(name);
  expect(screen.queryByText('No growth paths available yet.')).toBeNull();
});

it('puts no other path in the place of one that could not be read', async () => {
  const nora = member({ currentPathId: 'w' });
  answer('w', 'offline');
  const { unmount } = render(tab(nora));
  await act(async () => {});
  // Recommended paths are at hand here, but the remembered choice is merely unread, so none of
  // them may step in.
  expect(screen.queryByRole('heading', { name: /^Path / })).toBeNull();
  expect(screen.getByText('All paths')).toBeTruthy();
  // The answer has to change before the press, since the press starts the new read.
  answer('w', 'there');
  await act(async () => fireEvent.press(screen.getByText("Couldn't load your path. Tap to try again.")));
  expect(title()).toBe('Path w');

  // Read once, it is there without a connection.
  unmount();
  answer('w', 'offline');
  render(tab(nora));
  await act(async () => {});
  expect(title()).toBe('Path w');
  // Opening, retrying and mounting again are not choices, so nothing is written to the profile.
  expect(updateCurrentPath).not.toHaveBeenCalled();
});

it('follows a choice made on another device, to a path outside the recommended ones as well', async () => {
  const nora = member({ currentPathId: 'a' });
  const { rerender } = render(tab(nora));
  // Playing makes `a` the choice of this device too, which the id `v` from the profile then has to
  // override.
  fireEvent.press(screen.getByText('a-2'));
  answer('v', 'there');
  rerender(tab({ ...nora, currentPathId: 'v' }));
  await act(async () => {});
  expect(title()).toBe('Path v');
  expect(screen.getByText('1,234')).toBeTruthy();
  // The path that was chosen on this device before doesn't come back.
  screen.unmount();
  // No waiting is needed: `b` is in the recommended list and is found during the first render.
  render(tab({ ...nora, currentPathId: 'b' }));
  expect(title()).toBe('Path b');
});

it('stays on its path when the list is read anew', () => {
  const nora = member();
  const { rerender } = render(tab(nora));
  // With `b` in front, a fresh mount would open at `b`; the mounted screen has to keep `a`.
  recommend(pathOf('b', 2), pathOf('a', 5));
  rerender(tab({ ...nora }));
  expect(title()).toBe('Path a');
});

it('plays a lesson among those of its path, and remembers the path', () => {
  const nora = member();
  render(tab(nora));
  fireEvent.press(screen.getByText('a-2'));
  // Equal objects built anew are enough, as the matcher compares by value.
  const { lessons, collection } = pathOf('a', 5);
  expect(props.onPlayLesson).toHaveBeenCalledWith('a-2', 'blue', lessons[2], {
    contentGroup: collection,
    lessons,
  });
  expect(updateCurrentPath).toHaveBeenCalledWith('a');
});

// The position is the number of finished lessons, not the first gap. With `a0` and `a2` done it is
// min(2, 4) = 2, so `a-2` starts although `a1` is open. With five done, min(5, 4) = 4 keeps it on
// the last lesson.
it.each([
  [['a0', 'a2'], 'a-2'],
  [['a0', 'a1', 'a2', 'a3', 'a4'], 'a-4'],
])('asked to play a path with %j done, it starts with %s', (finishedLessons, lesson) => {
  render(tab(member({ finishedLessons }), { selectedPath: card(pathOf('a', 5)), autoplayPathKey: 'a' }));
  expect(props.onConsumeAutoplay).toHaveBeenCalledTimes(1);
  expect(jest.mocked(props.onPlayLesson).mock.calls).toEqual([
    [lesson, 'blue', expect.anything(), expect.anything()],
  ]);
});

it('celebrates a mastered path once, and not under the player', () => {
  const nora = member({ currentPathId: 'b', finishedLessons: ['b0', 'b1'] });
  // The path shows as mastered at once, but the toast waits until the player no longer covers the
  // tab.
  const { rerender, unmount } = render(tab(nora, { isCovered: true }));
  expect(screen.getByText('MASTERED')).toBeTruthy();
  expect(props.onToast).not.toHaveBeenCalled();
  rerender(tab(nora));
  expect(props.onToast).toHaveBeenCalledWith('Path mastered');
  unmount();
  render(tab(nora));
  // The second mount is the same member with the same path, so the count stays at one.
  expect(props.onToast).toHaveBeenCalledTimes(1);
});

it('takes the path that the member picks, and counts their first choice', async () => {
  const nora = member();
  const { rerender } = render(tab(nora));
  // The mocked `onConsumeOpenAll` doesn't put the number back to 0. It stays 1 through later
  // renders, so the list isn't opened again after the pick.
  rerender(tab(nora, { openAllRequest: 1 }));
  await act(async () => fireEvent.press(screen.getByText('Path b')));
  expect(title()).toBe('Path b');
  expect(props.onToast).toHaveBeenCalledWith('Now on: Path b');
  // This member has no `pathSelectedAt` yet, which makes the pick their first.
  expect(markPathSelected).toHaveBeenCalledWith(nora.id);
});
