import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useLastData } from '@/hooks/useLastData';
import { applyPathProgress } from './paths';
import { recommendedPaths, versionKeyForProfile } from './recommendedPaths';

/** The paths recommended to the member, with how far they got in each. */
export function useRealPaths() {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const version = versionKeyForProfile(currentProfile);
  const { data, isLoading, hasFailed, retry } = recommendedPaths.useShared(version);

  // After a change of version the former paths stay until the new ones are there.
  const shown = useLastData(data);
  const paths = (version && shown) || [];
  return {
    paths: applyPathProgress(paths, currentProfile?.finishedLessons ?? [], playbackStates),
    isLoading: !version || isLoading,
    hasFailed,
    retry,
  };
}
