import { use, useEffect } from 'react';

import type { OutcomeGoal } from '@/api/goals/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { arrangeOutcome, loadOutcomeFigures, outcomePaths } from './outcomePaths';
import { applyPathProgress } from './paths';

/** The paths that lead to one outcome, arranged for its screen. */
export function useRealOutcomePaths(goal: OutcomeGoal) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { data, isLoading, hasFailed, retry } = outcomePaths.useShared(goal.id, goal, true);
  const { paths, featuredIds, hasPlays } = data ?? { paths: [], featuredIds: [], hasPlays: false };

  useEffect(() => {
    void loadOutcomeFigures(goal.id);
  }, [goal.id, data]);

  const withProgress = applyPathProgress(paths, currentProfile?.finishedLessons ?? [], playbackStates);
  return {
    ...arrangeOutcome({ featuredIds, hasPlays }, withProgress),
    hasPlays,
    isLoading,
    hasFailed,
    reload: () => {
      if (!hasPlays) retry();
    },
  };
}
