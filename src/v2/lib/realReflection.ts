import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion, ReflectionListItem } from '@/api/journal/types';

/** What a reflection's card is drawn from. */
export type RealReflection = {
  key: string;
  /** Where its answer is stored. */
  responseKey: string;
  quote?: string;
  quoteAuthor?: string;
  prompt: string;
  /** The answer that came with the question. For a question of the day it is that day's, otherwise the newest. */
  savedAnswer?: string;
  isOfDay?: boolean;
  replyCount?: number;
};

type Asked = ReflectionListItem & Pick<Partial<JournalQuestion>, 'answers'>;

/** Nothing for a question that can't be answered. */
export function toRealReflection(question: Asked, isOfDay = false): RealReflection | undefined {
  const { key, extraData, responses, answers, savedAnswer, replyCount } = question;
  const responseKey = responses?.[0]?.key;
  if (!responseKey) return undefined;
  return {
    key,
    responseKey,
    quote: extraData?.quoteText,
    quoteAuthor: extraData?.quoteAuthor,
    prompt: promptOf(question),
    savedAnswer: savedAnswer ?? answers?.[0]?.data,
    isOfDay,
    replyCount,
  };
}
