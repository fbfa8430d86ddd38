/*
 * Runs the hook's tap handler with the post, the lesson, the navigation and the player all
 * stubbed, and checks that exactly one destination is reached. The request to the shell is a real
 * event, so a listener decides whether the shell takes the lesson or the player has to.
 */
import { renderHook } from '@testing-library/react-native';
import { PostRepository } from 'social-client/PostRepository';
import type { Post } from 'social-client/types';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { navigationRef } from '@/navigation/navigationRef';
import { PLAY_LESSON_REQUEST_EVENT } from '@/playback/playLessonRequest';
import { useSocialPosts } from './useSocialPosts';

/**
 * Jest lifts the mock factories above this line and lets them refer to outside variables only if
 * their names start with "mock". It is read when the hook runs, by which time it has a value.
 */
const mockPlay = jest.fn();
jest.mock('social-client/PostRepository', () => ({ PostRepository: { getPost: jest.fn() } }));
jest.mock('@/api/lessons', () => ({ getLessonById: jest.fn() }));
jest.mock('@/navigation/navigationRef', () => ({ navigationRef: { navigate: jest.fn() } }));
jest.mock('@/playback/usePlayerNavigation', () => ({
  usePlayerNavigation: () => ({ initializePlayer: mockPlay }),
}));

const announcement: Post['metadata'] = { type: 'daily_session', lessonId: 'calm' };
const calm = { id: 'calm' } as Lesson;

it.each([
  ['the player', announcement, calm, false],
  ['the shell, which plays it,', announcement, calm, true],
  ['its page, as the session is gone,', announcement, undefined, true],
  ['its page', { lessonId: 'calm' }, calm, true],
  ['its page, also when it cannot be read,', undefined, calm, true],
])('a tapped post leads to %s', async (place, metadata, lesson, isShellThere) => {
  // The mocks are shared by the rows, so calls left over from one would spoil the exact call lists
  // checked in the next.
  jest.clearAllMocks();
  jest.mocked(getLessonById).mockResolvedValue(lesson);
  jest.mocked(PostRepository.getPost).mockImplementation((_, callback) => {
    // Delivers only after getPost has returned its release function. A row without metadata
    // delivers an error instead of a post, and must still end at the post's page.
    queueMicrotask(() =>
      callback({
        loading: false,
        ...(metadata ? { data: { metadata } as Post } : { error: { kind: 'notFound' } as never }),
      }),
    );
    return () => {};
  });
  const shell = jest.fn((request: { handled: boolean }) => {
    request.handled = isShellThere;
  });
  const release = PLAY_LESSON_REQUEST_EVENT.listen(shell);
  await renderHook(useSocialPosts).result.current.goToPostDetailPage('p1');
  release();

  const isPage = place.startsWith('its page');
  expect(jest.mocked(navigationRef.navigate).mock.calls).toEqual(
    isPage ? [['App', { screen: 'Network', params: { postId: 'p1' } }]] : [],
  );
  expect(shell).toHaveBeenCalledTimes(isPage ? 0 : 1);
  expect(mockPlay.mock.calls).toEqual(isPage || isShellThere ? [] : [[calm, 'social_post']]);
});
