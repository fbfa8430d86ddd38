import { use, useState } from 'react';
import { getFeedReflections } from '@/api/homeFeed';
import type { FeedReflection } from '@/api/homeFeed/types';
import { markReflectionQuestionsAsSeen } from '@/api/journal/days';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { clock } from '@/utils/clock';
import { chooseReflections, responseKeyOf, toRealReflection } from './reflections';
import { useReplyCounts } from './useReplyCounts';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/** The backend has counted a new answer after this time. */
const COUNTED_AFTER_MS = 2000;

/** What the feed's own answer says about its reflections. */
export type ReflectionsSource = {
  reflections: FeedReflection[];
  isFresh: boolean;
  /** They could not be filled: they are read on their own. */
  shouldFallback: boolean;
};

/** The questions of the feed. Answers go to the journal. */
export function useRealReflections(source?: ReflectionsSource) {
  const { homeJournalData, updateJournalData, saveJournalingAnswers } = use(JournalingContext);
  const { currentProfile } = use(ProfileContext);
  const [submitted, setSubmitted] = useState<Record<string, string | undefined>>({});

  const isReadAlone = !source || source.shouldFallback;
  const load = useLoad(isReadAlone ? 'reflections' : undefined, () => getFeedReflections.orError());
  const own = (load.data?.length ? load.data : source?.reflections) ?? [];
  const questions = chooseReflections(own, homeJournalData?.reflectionQuestions ?? []);
  const { countOf, refreshCount } = useReplyCounts(questions);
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
      const date = clock.date();
      setSubmitted((held) => ({ ...held, [key]: text }));
      updateJournalData({ date, modifiedQuestionsAnswers: { [key]: { [responseKey]: text } } });
      const answer = { questionType: 'reflection', questionKey: key, responseKey, data: text, date };
      const error = await saveJournalingAnswers(answer);
      if (error) return error;
      if (currentProfile?.id) markReflectionQuestionsAsSeen(currentProfile.id, [key]);
      setTimeout(() => {
        refreshCount(key);
        requestLevelRefresh();
      }, COUNTED_AFTER_MS);
      return undefined;
    },
    refetch: () => {
      if (isReadAlone) load.refresh();
    },
  };
}
