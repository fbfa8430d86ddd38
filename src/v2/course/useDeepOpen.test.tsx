/*
 * Checks where a link to a medium ends: in a clip, a lesson of this course, a lesson of another
 * course, or a message. The hook's callbacks write what they were asked to do into one shared
 * list, which is compared with the expected outcome. The hook starts out not ready, as on a screen
 * that still loads.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { BonusClip } from '@/api/homeFeed/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { getProjectErrorForCode } from '@/utils/errors';
import { useDeepOpen } from './useDeepOpen';

jest.mock('@/api/lessons', () => ({ getLessonById: { orError: jest.fn() } }));
jest.mock('@/playback/playContext', () => ({ resolvePlayContext: jest.fn(async () => undefined) }));

const read = jest.mocked(getLessonById.orError);
/**
 * Names its lesson only by id, so the hook has to read the lesson before it can play it.
 */
const other = { id: 'other', itemIds: ['elsewhere'] } as ContentGroup;
/**
 * Shared by all tests, so it is emptied before each one.
 */
const told: string[] = [];

function open(mediaId: string, hasFailed = false) {
  const options = {
    mediaId,
    hasFailed,
    clips: [{ id: 'first' }, { id: 'clip' }] as BonusClip[],
    lessons: [{ id: 'lesson' }] as Lesson[],
    courses: [other],
    openClip: (position: number) => told.push(`clip ${position}`),
    play: ({ id }: Lesson) => told.push(`play ${id}`),
    playElsewhere: ({ id }: Lesson) => told.push(`play ${id} elsewhere`),
    onToast: (message: string) => told.push(message),
  };
  return renderHook(({ isReady }: { isReady: boolean }) => useDeepOpen({ ...options, isReady }), {
    initialProps: { isReady: false },
  });
}

beforeEach(() => {
  told.length = 0;
  // Set anew each time, because the last test puts an error in its place.
  read.mockResolvedValue({ id: 'elsewhere' } as Lesson);
});

// The clip is second in its list, so its position is 1. The two "gone" rows differ only in whether
// loading failed, which decides between "not available" and "try again".
test.each([
  ['clip', false, 'clip 1'],
  ['lesson', false, 'play lesson'],
  ['elsewhere', false, 'play elsewhere elsewhere'],
  ['gone', false, "That video isn't available anymore"],
  ['gone', true, "Couldn't load that video. Please try again."],
])('a link to "%s" (failed: %s) ends in: %s', async (mediaId, hasFailed, outcome) => {
  const { rerender } = open(mediaId, hasFailed);
  expect(told).toEqual([]);
  await act(async () => rerender({ isReady: true }));
  // Ready turns off and on again, as in a reload; the link must still have been followed only
  // once.
  await act(async () => rerender({ isReady: false }));
  await act(async () => rerender({ isReady: true }));
  expect(told).toEqual([outcome]);
});

test('a lesson that cannot be read is not called gone', async () => {
  // The failure arrives as a resolved value, not as a rejection.
  read.mockResolvedValue(getProjectErrorForCode('generic'));
  const { rerender } = open('elsewhere');
  await act(async () => rerender({ isReady: true }));
  expect(told).toEqual(["Couldn't load that video. Please try again."]);
});
