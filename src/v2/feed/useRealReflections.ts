import { use, useState } from 'react';

import { getFeedReflections } from '@/api/homeFeed';
import type { FeedReflection } from '@/api/homeFeed/types';
import { unsavedAnswers } from '@/api/journal/unsavedAnswers';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { chooseReflections } from './reflections';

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

  const isReadAlone = !source || source.shouldFallback;
  const load = useLoad(isReadAlone ? 'reflections' : undefined, getFeedReflections);
  const read = (load.data?.length ? load.data : source?.reflections) ?? [];
  const own = [...useBegunQuestions(read), ...read];
  const questions = chooseReflections(own, homeJournalData?.reflectionQuestions ?? []);
  const isAwaited = isReadAlone ? load.state === 'loading' : !source.isFresh;

  return {
    reals: questions,
    isLoading: !own.length && isAwaited,
    refetch: () => {
      if (isReadAlone) load.retry();
    },
  };
}

const keysOf = (questions: FeedReflection[]) => questions.map(({ key }) => key).join(' ');

/** Questions that were replaced by new ones while the member was writing an answer: they stay in the feed meanwhile. */
function useBegunQuestions(current: FeedReflection[]) {
  const memberId = use(ProfileContext).currentProfile?.id ?? '';
  const [{ last, begun }, setState] = useState({ last: current, begun: NONE });
  if (keysOf(current) !== keysOf(last)) {
    const left = [...begun, ...last].filter(({ key }) => !current.some((question) => question.key === key));
    const typed = unsavedAnswers.all(memberId).filter(({ text }) => text.trim());
    const isBegun = ({ key }: FeedReflection) => typed.some(({ questionKey }) => questionKey === key);
    setState({ last: current, begun: left.filter(isBegun) });
  }
  return begun;
}
