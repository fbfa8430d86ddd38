import { use } from 'react';

import { reflectionList } from '@/api/journal/reflectionList';
import type { ReflectionListItem } from '@/api/journal/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useAnswerReflection } from '@/hooks/useAnswerReflection';
import { useLoad } from '@/hooks/useLoad';
import { useToday } from '@/hooks/useToday';
import { useStore } from '@/utils/createStore';

const noReflections: ReflectionListItem[] = [];

/** Screens that show the list share it: an answer given on one shows on all. */
export function useReflectionList() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const answerReflection = useAnswerReflection();
  const held = useStore(reflectionList.store, (state) => state);
  const { state, retry } = useLoad(memberId, () => reflectionList.load(memberId!));
  const isTheirs = held.memberId === memberId;
  const reflections = isTheirs ? held.items : noReflections;
  const today = useToday();
  const isOfToday = isTheirs && held.dayKey === today;

  return {
    reflections,
    isLoading: !!memberId && state === 'loading' && !isOfToday,
    hasFailed: state === 'failed',
    retry,
    /** Gives an error when the answer was refused. */
    async submit(questionKey: string, text: string, date?: Date) {
      const responseKey = reflections.find((item) => item.key === questionKey)?.responses?.[0]?.key;
      return responseKey ? answerReflection({ questionKey, responseKey, text, date }) : undefined;
    },
  };
}
