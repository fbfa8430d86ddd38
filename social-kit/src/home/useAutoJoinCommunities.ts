import { useEffect, useEffectEvent, useRef } from 'react';

import { useCommunityConfig } from '../providers/CommunityConfigProvider';

/** After its answer the cloud needs a moment until its lists have the new communities. */
const SETTLING_MS = 500;

/** Joins the member to the default communities, once for each time that the screen is shown. */
export function useAutoJoinCommunities(
  userId: string | undefined,
  communityIds: readonly string[] = [],
  onComplete?: () => void,
  enabled = true,
) {
  const { joinCommunities } = useCommunityConfig();
  const hasRun = useRef(false);
  const join = useEffectEvent(async (member: string) => joinCommunities?.(member, communityIds));
  const tell = useEffectEvent(() => onComplete?.());
  const isWanted = enabled && !!userId;

  useEffect(() => {
    if (!isWanted || !userId || hasRun.current) return;
    hasRun.current = true;
    void join(userId).then((hasJoined) => {
      if (hasJoined) setTimeout(() => tell(), SETTLING_MS);
    });
  }, [isWanted, userId]);
}
