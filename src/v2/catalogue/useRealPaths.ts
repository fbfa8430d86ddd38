import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { applyPathProgress } from './paths';
import { getRecommendedPaths, versionKeyForProfile } from './recommendedPaths';

/** The paths recommended to the member, with how far they got in each. */
export function useRealPaths() {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const version = versionKeyForProfile(currentProfile);
  const { data, state, retry } = useLoad(version, getRecommendedPaths, version ?? 'v1');

  // After a change of version the former paths stay until the new ones are there.
  const shown = useLastData(data);
  const paths = (version && shown) || [];
  return {
    paths: applyPathProgress(paths, currentProfile?.finishedLessons ?? [], playbackStates),
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
