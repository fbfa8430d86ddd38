import { use, useEffect } from 'react';

import type { OutcomeGoal } from '@/api/goals/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { arrangeOutcome, getOutcomePaths, loadOutcomeFigures } from './outcomePaths';
import { applyPathProgress } from './paths';

/** Before an outcome that came up empty is asked for once more. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 1500));

/** The paths that lead to one outcome, arranged for its screen. */
export function useRealOutcomePaths(goal: OutcomeGoal) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { data, state, retry } = useLoad(goal.id, getOutcomePaths, goal, pause);
  const { paths, featuredIds, hasPlays } = data ?? { paths: [], featuredIds: [], hasPlays: false };

  useEffect(() => {
    void loadOutcomeFigures(goal);
  }, [goal, data]);

  const withProgress = applyPathProgress(paths, currentProfile?.finishedLessons ?? [], playbackStates);
  return {
    ...arrangeOutcome({ featuredIds, hasPlays }, withProgress),
    hasPlays,
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    reload: () => {
      if (!hasPlays) retry();
    },
  };
}
