/*
 * Turns the day's question into what a reflection card shows, together with a submit that saves to
 * the first response. The reply count is loaded separately and may still be undefined when the
 * card is first drawn.
 */
import { getReflectionReplyCount } from '@/api/journal';
import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { useAnswerReflection } from '@/hooks/useAnswerReflection';
import { useLoad } from '@/hooks/useLoad';
import type { RealReflection } from '@/v2/components/ReflectionCard';

/** The day's own question. Nothing when there is none, or none that can be answered. */
export function useDayReflection(question: JournalQuestion | undefined, date: Date) {
  const answerReflection = useAnswerReflection();
  const responseKey = question?.responses[0]?.key;
  // Empty without a response to answer, so no count is asked for by key then. The hooks must run
  // before the early return below.
  const questionKey = responseKey && question?.key;
  const { data: replyCount } = useLoad(questionKey, getReflectionReplyCount, questionKey ?? '');

  if (!question || !responseKey) return undefined;
  const { key, extraData, answers } = question;
  // An empty saved answer becomes undefined, the same as none.
  const real: RealReflection = {
    key,
    quote: extraData.quoteText,
    quoteAuthor: extraData.quoteAuthor,
    prompt: promptOf(question),
    savedAnswer: answers?.[0]?.data || undefined,
    replyCount,
  };
  return {
    real,
    submit: (text: string) => answerReflection({ questionKey: key, responseKey, text, date }),
  };
}
