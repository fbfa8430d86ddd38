import { use } from 'react';

import { resolveVersionKey } from '@/api/userPaths';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { buildCarouselPaths, fetchPaths } from './carouselPaths';

/** The paths for the member's stage of wealth, with how far the member is in them. */
export function useLearningPathCarousel() {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const version = resolveVersionKey(currentProfile?.onboarding);
  const loaded = useLoad(version, () => fetchPaths(version!));
  return {
    paths: buildCarouselPaths(loaded.data ?? [], currentProfile, playbackStates),
    isLoading: !!version && loaded.state === 'loading',
    hasFailed: loaded.state === 'failed',
    retry: loaded.retry,
    needsWealthStage: !version,
  };
}
