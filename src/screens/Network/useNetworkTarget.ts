import { useEffect, useEffectEvent, useState } from 'react';
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';

import type { TabParams } from '@/navigation/routes';

type Target = { postId: string } | { communityId: string; communityName: string };

function targetOf({ postId, communityId, communityName }: NonNullable<TabParams['Network']>) {
  if (postId) return { postId };
  return communityId && communityName ? { communityId, communityName } : undefined;
}

/**
 * What the network was opened on. `visit` changes whenever it has to open anew: with every target handed to the tab,
 * and when a press on the tab leads back from one.
 */
export function useNetworkTarget({ navigation, route }: BottomTabScreenProps<TabParams, 'Network'>) {
  const { params } = route;
  const [taken, setTaken] = useState<typeof params>();
  const [{ target, visit }, open] = useState<{ target?: Target; visit: number }>({ visit: 0 });

  if (params !== taken) {
    setTaken(params);
    const next = params && targetOf(params);
    if (next) open({ target: next, visit: visit + 1 });
  }

  // Only a press on the tab leads back from a target. A member who returns in another way, from a lesson or from their
  // account, goes on where they were.
  const leaveTarget = useEffectEvent(() => {
    if (target && !navigation.isFocused()) open({ visit: visit + 1 });
  });
  useEffect(() => navigation.addListener('tabPress', () => leaveTarget()), [navigation]);

  return { target, visit };
}
