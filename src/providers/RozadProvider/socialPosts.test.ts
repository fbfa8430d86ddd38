/*
 * Checks where a tapped post leads by running the real function against a stubbed lesson lookup,
 * with listeners in place of the shell and the older player. Each row sets the post's metadata,
 * the lesson found and whether the shell takes the request.
 */
import type { Post } from 'social-client/types';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { PLAY_LESSON_REQUEST_EVENT } from '@/playback/playLessonRequest';
import { goToPostDetailPage, SOCIAL_LESSON_EVENT } from './socialPosts';

jest.mock('@/api/lessons', () => ({ getLessonById: jest.fn() }));

const announcement: Post['metadata'] = { type: 'daily_session', lessonId: 'calm' };
const calm = { id: 'calm' } as Lesson;

it.each([
  ['the older player', announcement, calm, false],
  ['the shell, which plays it,', announcement, calm, true],
  ['its page, as the session is gone,', announcement, undefined, true],
  ['its page', { lessonId: 'calm' }, calm, true],
  ['its page, without metadata,', undefined, calm, true],
])('a tapped post leads to %s', async (place, metadata, lesson, isShellThere) => {
  jest.mocked(getLessonById).mockResolvedValue(lesson);
  const shell = jest.fn((request: { handled: boolean }) => {
    // The listener answers by writing to the request itself. Left false, the lesson goes on to the
    // older player.
    request.handled = isShellThere;
  });
  const olderPlayer = jest.fn();
  const releases = [PLAY_LESSON_REQUEST_EVENT.listen(shell), SOCIAL_LESSON_EVENT.listen(olderPlayer)];
  const isTaken = await goToPostDetailPage(() => () => {}, metadata);
  releases.forEach((release) => release());

  // The row's title doubles as the expectation: titles starting with "its page" expect false,
  // which leaves the post to the network.
  expect(isTaken).toBe(!place.startsWith('its page'));
  expect(shell).toHaveBeenCalledTimes(isTaken ? 1 : 0);
  expect(olderPlayer.mock.calls).toEqual(place === 'the older player' ? [[calm]] : []);
});
