import { use, useEffect, useState } from 'react';

import type { OutcomeGoal } from '@/api/goals/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { arrangeOutcome, getOutcomePaths, loadOutcomeFigures } from './outcomePaths';
import { applyPathProgress } from './paths';

/** How long to wait before an outcome that came back empty is read once more. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 1500));

/**
 * So long the screen waits for the figures, which say which path stands on top: paths must not change places once they
 * can be pressed. If the figures are later than this, the first path stands on top.
 */
const FIGURES_WAITED_FOR_MS = 1000;

/** The paths that lead to one outcome, arranged for its screen. */
export function useRealOutcomePaths(goal: OutcomeGoal) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { data, state, retry } = useLoad(goal.id, getOutcomePaths, goal, pause);
  const { paths, featuredIds, hasPlays } = data ?? { paths: [], featuredIds: [], hasPlays: false };

  const [isArranged, setArranged] = useState(false);
  useEffect(() => {
    if (!data) return undefined;
    const timer = setTimeout(() => setArranged(true), FIGURES_WAITED_FOR_MS);
    void loadOutcomeFigures(goal).then(() => setArranged(true));
    return () => clearTimeout(timer);
  }, [goal, data]);

  const isLoading = state === 'loading' || (paths.length > 0 && !hasPlays && !isArranged);
  const withProgress = applyPathProgress(paths, currentProfile?.finishedLessons ?? [], playbackStates);
  return {
    ...arrangeOutcome({ featuredIds, hasPlays }, isLoading ? [] : withProgress),
    hasPlays,
    isLoading,
    hasFailed: state === 'failed',
    reload: () => {
      if (!hasPlays) retry();
    },
  };
}
