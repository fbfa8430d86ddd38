import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { getPercentageFromProgress, isContentFinished } from '@/playback/rules';

type DailySessionState = 'notStarted' | 'inProgress' | 'completedUnvoted' | 'completedVoted';

/**
 * How far the member is with the session of the day: heard, and then voted on. Who votes before its end has completed
 * it, too. A session that was heard once stays completed while it is played again.
 */
export function useDailySessionState(lessonId: string | undefined, isAnswered: boolean) {
  const { playbackStates, currentProfile } = use(ProfileContext);
  const { progress = 0, totalLength = 0 } = (lessonId && playbackStates[lessonId]) || {};

  let state: DailySessionState = progress > 0 ? 'inProgress' : 'notStarted';
  const wasFinished = !!lessonId && !!currentProfile?.finishedLessons?.includes(lessonId);
  if (wasFinished || isContentFinished(progress, totalLength)) state = 'completedUnvoted';
  if (isAnswered) state = 'completedVoted';
  return {
    state,
    progressPercentage: Math.min(Math.max(getPercentageFromProgress(progress, totalLength), 0), 100),
    secondsLeft: Math.max(0, totalLength - progress),
  };
}
