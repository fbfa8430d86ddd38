/*
 * Tests the downloads screen through the context it reads from. `value` builds a fake provider
 * from a map of path ids to lesson titles, and `page` puts the screen inside it. A test changes
 * the map or replaces single functions, then checks the texts, the toasts or the call to play. The
 * empty async `act` after a render lets the promised lists arrive first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setUpTests } from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import {
  DownloadContentContext,
  downloadContentDefaults,
  type DownloadContentContextValue,
} from '@/contexts/DownloadContentContext';
import DownloadsScreen from './DownloadsScreen';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));

const ada = { id: 'ada', name: 'Ada' };
/**
 * Both "walk" and "talk" are by Ada, but "talk" has her id only in `authorId`, so the two must be
 * joined across both places. The author of "notes" has an id and no name.
 */
const groups = [
  { id: 'walk', title: 'Long Walk', category: 'Health', authorInfo: ada },
  { id: 'talk', title: 'Small Talk', authorInfo: { name: 'Ada' }, authorId: 'ada' },
  { id: 'notes', title: 'Field Notes', authorId: 'nobody' },
] as ContentGroup[];
/**
 * "walk" has two lessons and is expected as a path; the others have one each and are expected as
 * sessions.
 */
const files: Record<string, string[]> = { walk: ['One', 'Two'], talk: ['Three'], notes: ['Four'] };
/**
 * In seconds: 90 is expected as "2 min" and 29 as "0 min", so minutes are rounded to the nearest.
 */
const lengths: Record<string, number> = { Three: 90, Four: 29 };

const toasts: string[] = [];
const onPlaySession = jest.fn();

/** The provider's value while these files are on the device. */
const value = (stored: typeof files, change: Partial<DownloadContentContextValue> = {}) => ({
  ...downloadContentDefaults,
  downloadedContent: Object.fromEntries(
    Object.entries(stored).map(([id, lessons]) => [
      id,
      Object.fromEntries(lessons.map((each) => [each, {}])),
    ]),
  ),
  isLessonDownloaded: (groupId: string, lessonId: string) => !!stored[groupId]?.includes(lessonId),
  // Follows `stored`, so a path missing from the map is missing from the list as well.
  getCollectionsWithDownloadedContent: async () => groups.filter(({ id }) => stored[id]),
  getDownloadedLessonsFromCollection: async (id: string) =>
    stored[id].map((title) => ({ id: title, title, totalLength: lengths[title] }) as Lesson),
  ...change,
});
const page = (downloads: DownloadContentContextValue) => (
  <DownloadContentContext value={downloads}>
    <DownloadsScreen
      onBack={() => {}}
      onPlaySession={onPlaySession}
      onToast={(message) => toasts.push(message)}
    />
  </DownloadContentContext>
);

beforeAll(() => setUpTests());
// Emptied in place, because `page` pushes into this same array.
beforeEach(() => toasts.splice(0));

it('tells paths from sessions, and names each expert once', async () => {
  render(page(value(files)));
  await act(async () => {});
  for (const text of ['Health · 2 lessons', 'Session · 2 min', 'Session · 0 min', 'Long Walk, Small Talk'])
    expect(screen.getByText(text)).toBeTruthy();
  // Matches whole texts only, so two rows for Ada would give two results.
  expect(screen.getAllByText('Ada')).toHaveLength(1);

  // The press opens the path; its lesson "Two" can be pressed only after that.
  fireEvent.press(screen.getByText('Long Walk'));
  fireEvent.press(screen.getByText('Two'));
  expect(onPlaySession).toHaveBeenCalledWith('Two', 'blue', expect.objectContaining({ id: 'Two' }));
});

it('drops what was deleted before the list is read anew', async () => {
  const { rerender } = render(page(value(files)));
  await act(async () => {});
  const { walk: _, ...others } = files;
  // This promise never settles, so the new list can't arrive. The path has to vanish because its
  // files are gone from the context, while the rest stays from the first reading.
  rerender(page(value(others, { getCollectionsWithDownloadedContent: () => new Promise(() => {}) })));
  expect(screen.getByText('No downloaded paths')).toBeTruthy();
  expect(screen.getByText('Small Talk')).toBeTruthy();
});

it('never takes files that it can’t name for none', async () => {
  // Files are stored but no path is returned for them, which must show as an error and not as an
  // empty page.
  render(page(value(files, { getCollectionsWithDownloadedContent: async () => [] })));
  await act(async () => {});
  expect(screen.getByText("Couldn't load your downloads.")).toBeTruthy();
  expect(screen.queryByText('No downloaded paths')).toBeNull();
});

it.each([
  [true, 'All downloads removed'],
  [false, 'Something went wrong. Please try again.'],
])('deleting everything, gone: %s, says "%s"', async (isGone, message) => {
  render(page(value({}, { deleteAllCollections: async () => isGone })));
  // The async `act` waits for the deletion's promise, whose result decides the toast.
  await act(async () => fireEvent.press(screen.getByText('Delete all downloads')));
  expect(toasts).toEqual([message]);
});

it('says that a path could not be deleted, and keeps its row', async () => {
  // Fake timers let the test step over the 300 ms allowed between the press and the toast.
  jest.useFakeTimers();
  render(page(value(files, { deleteCollection: async () => false })));
  await act(async () => {});
  fireEvent.press(screen.getByLabelText('Delete Long Walk'));
  await act(async () => jest.advanceTimersByTime(300));
  expect(toasts).toHaveLength(1);
  expect(screen.getByText('Long Walk')).toBeTruthy();
  // Put back so that later tests don't run on the fake clock.
  jest.useRealTimers();
});
