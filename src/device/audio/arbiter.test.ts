/*
 * Checks that beginning a sound pauses the other registered one, not itself, and that a released
 * sound is left alone.
 */
import { registerSound } from './arbiter';

test('whoever begins pauses the others, until they have gone', () => {
  const paused: string[] = [];
  const lesson = registerSound(() => paused.push('lesson'));
  const video = registerSound(() => paused.push('video'));

  video.begin();
  expect(paused).toEqual(['lesson']);
  video.release();
  lesson.begin();
  expect(paused).toEqual(['lesson']);
});
