import type { Lesson } from '@/api/lessons/types';
import { useSoundAhead } from '@/playback/useSoundAhead';

/**
 * Draws nothing. The hook has a component of its own, so that a change in playback or downloads doesn't redraw the
 * card.
 */
export function SoundAhead({ lesson }: { lesson: Lesson }) {
  useSoundAhead(lesson);
  return null;
}
