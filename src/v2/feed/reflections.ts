import type { FeedReflection } from '@/api/homeFeed/types';
import type { JournalQuestion } from '@/api/journal/types';
import { toRealReflection, type RealReflection } from '@/v2/lib/realReflection';

const SHOWN = 3;

/**
 * The feed's questions, else today's first one of the journal. The journal's copy of a question is taken, because it
 * carries what the member answered today. One that can't be answered is left out.
 */
export function chooseReflections(
  own: readonly FeedReflection[],
  journal: readonly JournalQuestion[],
): RealReflection[] {
  const base: readonly FeedReflection[] = own.length ? own : journal.slice(0, 1);
  return base
    .flatMap((question) => {
      const copy = journal.find(({ key }) => key === question.key);
      return toRealReflection({ ...(copy ?? question), replyCount: question.replyCount }, !!copy) ?? [];
    })
    .slice(0, SHOWN);
}
