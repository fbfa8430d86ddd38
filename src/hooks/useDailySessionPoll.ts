/*
 * Joins two sources for one lesson: its poll, kept in a store shared between screens, and its
 * discussion post, loaded for this hook. Loading puts the poll into the store, and the hook then
 * reads the lesson's entry from there, so `refetch` hands back no data itself.
 */
import { use, useEffect } from 'react';

import { getDailySessionPost } from '@/api/rozad/getDailySessionPost';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { useStore } from '@/utils/createStore';
import { lessonPolls } from './lessonPolls';
import { useLoad } from './useLoad';
import { usePollVote } from './usePollVote';

/** The poll of one lesson, with the post under which the lesson is discussed. */
export function useDailySessionPoll(lessonId?: string, postId?: string) {
  const vote = usePollVote();
  const state = useStore(lessonPolls.store, (polls) => (lessonId ? polls[lessonId] : undefined));
  useEffect(() => {
    if (lessonId) void lessonPolls.load(lessonId);
  }, [lessonId]);

  const { isRozadSessionEstablished } = use(RozadIntegrationContext);
  // Without a key nothing is asked for, so the post waits until the session is established.
  const postKey = isRozadSessionEstablished ? postId || undefined : undefined;
  const { data: post } = useLoad(postKey, () => getDailySessionPost(postKey));

  const { results, answeredOptionIndex, isLoading, isSubmitting, submittingOptionIndex } = state ?? {};
  // An answer is recognised by comparing with `undefined`, as the first option has index 0, which
  // a plain truth test would miss.
  return {
    results,
    post,
    isAnsweredToday: answeredOptionIndex !== undefined,
    answeredOptionIndex,
    isLoading: !!isLoading,
    isSubmitting: !!isSubmitting,
    submittingOptionIndex,
    submitAnswer: async (optionIndex: number) => {
      if (lessonId) await vote(lessonId, optionIndex);
    },
    refetch: async () => {
      if (lessonId) await lessonPolls.load(lessonId);
    },
  };
}
