import { use, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { NavigationContext } from '@react-navigation/native';

import type { FollowScreens, UseNoWayBack, UseSystemBack } from './types';

export const useSystemBack = ((handler, enabled = true) => {
  const screen = use(NavigationContext);
  const press = useEffectEvent(() => {
    if (screen && !screen.isFocused()) return false;
    handler();
    return true;
  });
  useEffect(() => {
    if (!enabled) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [enabled]);
}) satisfies UseSystemBack;

const stay = () => {};
export const useNoWayBack: UseNoWayBack = (enabled) => useSystemBack(stay, enabled);

// The navigator hears Android's key itself.
export const followScreens: FollowScreens = () => stay;
