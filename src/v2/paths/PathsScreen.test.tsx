import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setUpTests } from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { markPathSelected, updateCurrentPath } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { loadPathById } from '@/v2/catalogue/currentPath';
import { applyPathProgress, type UserPath } from '@/v2/catalogue/paths';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import { useRealPaths } from '@/v2/catalogue/useRealPaths';
import PathsScreen from './PathsScreen';
import type { PathsScreenProps } from './types';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
jest.mock('@/api/profile');
jest.mock('@/v2/catalogue/useRealPaths');
jest.mock('@/v2/catalogue/currentPath', () => ({
  ...jest.requireActual('@/v2/catalogue/currentPath'),
  loadPathById: jest.fn(),
}));
jest.mock('@/v2/catalogue/useAllPathsCatalogue', () => ({
  useAllPathsCatalogue: () => ({ paths: [], isLoading: false, hasFailed: false, retry: () => {} }),
}));
jest.mock('@/v2/catalogue/outcomeGoals', () => ({
  useOutcomeGoals: () => ({ goals: [], isLoading: false, hasFailed: false, retry: () => {} }),
}));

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
/** A path is remembered for as long as the application runs, so each test has a member of its own. */
const member = (fields: Partial<Profile> = {}) => ({ id: `m${++members}`, ...fields }) as Profile;
const tab = (currentProfile: Profile, change: Partial<PathsScreenProps> = {}) => (
  <ProfileContext value={{ ...profileDefaults, currentProfile }}>
    <PathsScreen {...props} {...change} />
  </ProfileContext>
);
const title = () => screen.getByRole('heading', { name: /^Path / }).props.children;

beforeAll(() => setUpTests());
beforeEach(() => {
  jest.clearAllMocks();
  recommend(pathOf('a', 5), pathOf('b', 2));
});

it.each([
  ['the first recommended one', undefined, undefined, 'Path a'],
  ['the remembered one', 'b', undefined, 'Path b'],
  ['the remembered one out of all others', 'z', pathOf('z', 1), 'Path z'],
  ['the first again, when the remembered one is gone', 'z', undefined, 'Path a'],
])('opens at %s', async (_, currentPathId, elsewhere, name) => {
  jest.mocked(loadPathById).mockResolvedValue(elsewhere && card(elsewhere));
  render(tab(member({ currentPathId })));
  await act(async () => {});
  expect(title()).toBe(name);
  expect(screen.queryByText('No growth paths available yet.')).toBeNull();
});

it('stays on its path when the list is read anew', () => {
  const nora = member();
  const { rerender } = render(tab(nora));
  recommend(pathOf('b', 2), pathOf('a', 5));
  rerender(tab({ ...nora }));
  expect(title()).toBe('Path a');
});

it('plays a lesson among those of its path, and remembers the path', () => {
  const nora = member();
  render(tab(nora));
  fireEvent.press(screen.getByText('a-2'));
  const { lessons, collection } = pathOf('a', 5);
  expect(props.onPlayLesson).toHaveBeenCalledWith('a-2', 'blue', lessons[2], {
    contentGroup: collection,
    lessons,
  });
  expect(updateCurrentPath).toHaveBeenCalledWith(nora.id, 'a');
});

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
  const { rerender, unmount } = render(tab(nora, { isCovered: true }));
  expect(screen.getByText('MASTERED')).toBeTruthy();
  expect(props.onToast).not.toHaveBeenCalled();
  rerender(tab(nora));
  expect(props.onToast).toHaveBeenCalledWith('Path mastered');
  unmount();
  render(tab(nora));
  expect(props.onToast).toHaveBeenCalledTimes(1);
});

it('takes the path that the member picks, and counts their first choice', async () => {
  const nora = member();
  const { rerender } = render(tab(nora));
  rerender(tab(nora, { openAllRequest: 1 }));
  await act(async () => fireEvent.press(screen.getByText('Path b')));
  expect(title()).toBe('Path b');
  expect(props.onToast).toHaveBeenCalledWith('Now on: Path b');
  expect(markPathSelected).toHaveBeenCalledWith(nora.id);
});
