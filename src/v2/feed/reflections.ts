import type { FeedReflection } from '@/api/homeFeed/types';
import type { JournalQuestion } from '@/api/journal/types';
import type { RealReflection } from '@/v2/components/ReflectionCard';

const SHOWN = 3;

/** Shown by a card that was given no reflection. */
export const FALLBACK_REFLECTION = { quote: '', prompt: '', reflected: '0', streak: 0 };

export const responseKeyOf = (question?: JournalQuestion) =>
  question?.responses?.[0]?.key as string | undefined;

/**
 * The feed's questions, else today's first one of the journal. The journal's copy of a question is taken, because
 * it carries what the member answered today. One that can't be answered is left out.
 */
export function chooseReflections(
  own: readonly FeedReflection[],
  journal: readonly JournalQuestion[],
): FeedReflection[] {
  const base: readonly FeedReflection[] = own.length ? own : journal.slice(0, 1);
  return base
    .map((question) => {
      const copy = journal.find(({ key }) => key === question.key);
      return copy ? { ...copy, replyCount: question.replyCount } : question;
    })
    .filter(responseKeyOf)
    .slice(0, SHOWN);
}

export const toRealReflection = (
  { key, extraData, presentationText, text, answers }: FeedReflection,
  submitted: string | undefined,
  replyCount: number | undefined,
): RealReflection => ({
  key,
  quote: extraData?.quoteText,
  quoteAuthor: extraData?.quoteAuthor,
  prompt: presentationText || text,
  savedAnswer: submitted ?? answers?.[0]?.data,
  replyCount,
});
