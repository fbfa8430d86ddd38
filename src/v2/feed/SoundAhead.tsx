import type { Lesson } from '@/api/lessons/types';
import { useSoundAhead } from '@/playback/useSoundAhead';

/** Draws nothing. A part of its own, so that the card stands still when playback or downloads change. */
export function SoundAhead({ lesson }: { lesson: Lesson }) {
  useSoundAhead(lesson);
  return null;
}
