import { use } from 'react';
import { getReflectionReplyCount } from '@/api/journal';
import { markReflectionQuestionsAsSeen } from '@/api/journal/days';
import type { ReflectionListItem } from '@/api/journal/types';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import { checkIsSameDay } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { reflectionList } from '@/v2/lib/reflectionList';

/** How long the backend gets to count an answer. */
const COUNTED_AFTER_MS = 2000;

const noReflections: ReflectionListItem[] = [];

async function readReplyCount(key: string) {
  const replyCount = await getReflectionReplyCount.orError(key);
  if (!isProjectError(replyCount)) reflectionList.updateItem(key, { replyCount });
}

/** Screens that show the list share it: an answer given on one shows on all. */
export function useReflectionList() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { updateJournalData, saveJournalingAnswers } = use(JournalingContext);
  const held = useStore(reflectionList.store, (state) => state);
  const { state, retry } = useLoad(memberId, () => reflectionList.load(memberId!));
  const isTheirs = held.memberId === memberId;
  const reflections = isTheirs ? held.items : noReflections;
  const isOfToday = isTheirs && checkIsSameDay(held.dayKey, clock.now());

  function submit(key: string, savedAnswer: string, date = clock.date()) {
    const responseKey = reflections.find((item) => item.key === key)?.responses?.[0]?.key;
    if (!responseKey) return;
    reflectionList.updateItem(key, { savedAnswer });
    updateJournalData({ date, modifiedQuestionsAnswers: { [key]: { [responseKey]: savedAnswer } } });
    saveJournalingAnswers({
      questionType: 'reflection',
      questionKey: key,
      responseKey,
      data: savedAnswer,
      date,
    });
    if (memberId) markReflectionQuestionsAsSeen(memberId, [key]);
    setTimeout(() => {
      readReplyCount(key);
      requestLevelRefresh();
    }, COUNTED_AFTER_MS);
  }

  return {
    reflections,
    isLoading: !!memberId && state === 'loading' && !isOfToday,
    hasFailed: state === 'failed',
    retry,
    submit,
  };
}
