import { use } from 'react';

import { getReflectionReplyCount } from '@/api/journal';
import { markReflectionQuestionsAsSeen } from '@/api/journal/days';
import { reflectionList } from '@/api/journal/reflectionList';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/** How long the backend gets to count an answer. */
const COUNTED_AFTER_MS = 2000;

export type ReflectionAnswer = {
  questionKey: string;
  responseKey: string;
  text: string;
  /** Any moment of the day that gets the answer: today, when left out. */
  date?: Date;
};

async function countAgain(questionKey: string) {
  requestLevelRefresh();
  const replyCount = await getReflectionReplyCount.orError(questionKey);
  if (!isProjectError(replyCount)) reflectionList.updateItem(questionKey, { replyCount });
}

/**
 * Every answer to a reflection goes this way: it shows on all screens at once, and is then written to its day.
 * When it was refused the function gives the error; the member has been told by then.
 */
export function useAnswerReflection() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { updateJournalData, saveJournalingAnswers } = use(JournalingContext);

  return async (answer: ReflectionAnswer): Promise<ProjectError | undefined> => {
    const { questionKey, responseKey, text, date = clock.date() } = answer;
    reflectionList.updateItem(questionKey, { savedAnswer: text });
    updateJournalData({ date, modifiedQuestionsAnswers: { [questionKey]: { [responseKey]: text } } });
    const written = { questionType: 'reflection', questionKey, responseKey, data: text, date };
    const error = await saveJournalingAnswers(written);
    if (error) return error;
    if (memberId) markReflectionQuestionsAsSeen(memberId, [questionKey]);
    setTimeout(() => countAgain(questionKey), COUNTED_AFTER_MS);
    return undefined;
  };
}
