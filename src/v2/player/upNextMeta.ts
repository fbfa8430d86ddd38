/*
 * A path comes first, then a feed lesson that isn't a daily one; everything else gets the daily
 * label.
 */
import type { NextSession } from '@/playback/useNextSession';

type Chosen = Pick<
  NextSession,
  'nextLesson' | 'nextSource' | 'nextContentGroup' | 'queue' | 'queueIndex' | 'context'
>;

/** Where the next lesson comes from, in a line. */
export function upNextMeta({ nextLesson, nextSource, nextContentGroup, queue, queueIndex, context }: Chosen) {
  if (nextSource === 'path') {
    // The queue counts from 0: at index 0 of 5, the next one is "Lesson 2 of 5".
    const place = `Lesson ${queueIndex + 2} of ${queue.length}`;
    const title = context?.contentGroup.title;
    return title ? `${place} · ${title}` : place;
  }
  if (nextSource === 'feed' && !nextLesson?.isDailyLesson) return nextContentGroup?.title || 'For You';
  return 'Daily Kelo';
}
