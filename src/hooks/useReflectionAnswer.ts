import { use } from 'react';

import { refresh } from '@/api/answers';
import { getReflectionReplyCount } from '@/api/journal';
import { markReflectionQuestionsAsSeen } from '@/api/journal/days';
import { journalDayId, journalRecord } from '@/api/journal/journalRecord';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import type { ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { useToday } from './useToday';

/** The backend needs about this long until an answer counts towards the level. */
const COUNTED_AFTER_MS = 2000;

type Asked = { key: string; responseKey: string; savedAnswer?: string; isOfDay?: boolean };

/** What the member answered to a reflection, and the way to answer it. `date` is the day that gets the answer. */
export function useReflectionAnswer({ key, responseKey, savedAnswer, isOfDay }: Asked, date?: Date) {
  const memberId = use(ProfileContext).currentProfile?.id ?? '';
  const { saveJournalingAnswers } = use(JournalingContext);
  const today = useToday();
  const place = { questionType: 'reflection', questionKey: key, responseKey };
  const onDay = useStore(journalRecord.store, () =>
    journalRecord.textOf(memberId, { ...place, dayId: journalDayId(date ?? today) }),
  );
  const latest = useStore(journalRecord.store, () => journalRecord.latestTo(memberId, key));

  return {
    answer: onDay ?? (isOfDay ? undefined : latest) ?? savedAnswer ?? '',
    /** A new text takes the place of this one. */
    onDay,
    /** When it was refused this gives the error; the member has been told by then. */
    async submit(text: string, before?: string): Promise<ProjectError | undefined> {
      const error = await saveJournalingAnswers({
        ...place,
        data: text,
        before,
        date: date ?? clock.date(),
      });
      if (error) return error;
      if (memberId) markReflectionQuestionsAsSeen(memberId, [key]);
      setTimeout(() => {
        requestLevelRefresh();
        refresh(getReflectionReplyCount, key);
      }, COUNTED_AFTER_MS);
      return undefined;
    },
  };
}
