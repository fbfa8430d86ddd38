import { use, useEffect } from 'react';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { useLessonPolls } from './useLessonPolls';
import { useLoad } from './useLoad';
import { useStore } from '@/utils/createStore';
import { getDailySessionPost } from '@/v2/lib/getDailySessionPost';

/** The poll of one lesson, with the post under which the lesson is discussed. */
export function useDailySessionPoll(lessonId?: string, postId?: string) {
  const polls = useLessonPolls();
  const state = useStore(polls.store, (states) => (lessonId ? states[lessonId] : undefined));
  useEffect(() => {
    if (lessonId) polls.load(lessonId);
  }, [polls, lessonId]);

  const { isRozadSessionEstablished } = use(RozadIntegrationContext);
  const postKey = isRozadSessionEstablished ? postId || undefined : undefined;
  const { data: post } = useLoad(postKey, () => getDailySessionPost(postKey));

  const { results, answeredOptionIndex, isLoading, isSubmitting, submittingOptionIndex } = state ?? {};
  return {
    results,
    post,
    isAnsweredToday: answeredOptionIndex !== undefined,
    answeredOptionIndex,
    isLoading: !!isLoading,
    isSubmitting: !!isSubmitting,
    submittingOptionIndex,
    submitAnswer: async (optionIndex: number) => {
      if (lessonId) await polls.submitAnswer(lessonId, optionIndex);
    },
    refetch: async () => {
      if (lessonId) await polls.load(lessonId);
    },
  };
}
