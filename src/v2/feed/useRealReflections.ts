import { use, useState } from 'react';

import { getFeedReflections } from '@/api/homeFeed';
import type { FeedReflection } from '@/api/homeFeed/types';
import { JournalingContext } from '@/contexts/JournalingContext';
import { useAnswerReflection } from '@/hooks/useAnswerReflection';
import { useKeptTexts } from '@/hooks/useKeptTexts';
import { useLoad } from '@/hooks/useLoad';
import { chooseReflections, responseKeyOf, toRealReflection } from './reflections';
import { useReplyCounts } from './useReplyCounts';

/** What the feed's own answer says about its reflections. */
export type ReflectionsSource = {
  reflections: FeedReflection[];
  isFresh: boolean;
  /** They could not be filled: they are read on their own. */
  shouldFallback: boolean;
};

const NONE: FeedReflection[] = [];

/** The questions of the feed. Answers go to the journal. */
export function useRealReflections(source?: ReflectionsSource) {
  const { homeJournalData } = use(JournalingContext);
  const answerReflection = useAnswerReflection();
  const [submitted, setSubmitted] = useState<Record<string, string | undefined>>({});

  const isReadAlone = !source || source.shouldFallback;
  const load = useLoad(isReadAlone ? 'reflections' : undefined, getFeedReflections);
  const read = (load.data?.length ? load.data : source?.reflections) ?? [];
  const own = [...useBegunQuestions(read), ...read];
  const questions = chooseReflections(own, homeJournalData?.reflectionQuestions ?? []);
  const countOf = useReplyCounts(questions);
  const isAwaited = isReadAlone ? load.state === 'loading' : !source.isFresh;

  return {
    reals: questions.map((question) =>
      toRealReflection(question, submitted[question.key], countOf(question.key)),
    ),
    isLoading: !own.length && isAwaited,
    /** Gives an error when the answer was refused; the member has been told then. */
    async onSubmit(key: string, text: string) {
      const responseKey = responseKeyOf(questions.find((question) => question.key === key));
      if (!responseKey) return undefined;
      setSubmitted((held) => ({ ...held, [key]: text }));
      return answerReflection({ questionKey: key, responseKey, text });
    },
    refetch: () => {
      if (isReadAlone) load.refresh();
    },
  };
}

const keysOf = (questions: FeedReflection[]) => questions.map(({ key }) => key).join(' ');

/** Questions that others have replaced while the member was writing an answer: they stay for this time. */
function useBegunQuestions(current: FeedReflection[]) {
  const kept = useKeptTexts();
  const [{ last, begun }, setState] = useState({ last: current, begun: NONE });
  if (keysOf(current) !== keysOf(last)) {
    const left = [...begun, ...last].filter(({ key }) => !current.some((question) => question.key === key));
    setState({ last: current, begun: left.filter(({ key }) => kept.read(`reflection/${key}`)) });
  }
  return begun;
}
