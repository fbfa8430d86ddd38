/*
 * Hands the phone's hardware back press to handlers that components register, asking a handler
 * only while its screen has focus or it belongs to no screen.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { NavigationContext } from '@react-navigation/native';

import type { FollowScreens, UseBackKey, UseNoWayBack, UseSystemBack } from './types';

export const useBackKey: UseBackKey = (handler, enabled) => {
  const screen = use(NavigationContext);
  // An effect event, so a new handler is used without subscribing again, which would move it ahead
  // of those registered later.
  const press = useEffectEvent(() => (!screen || screen.isFocused()) && handler());
  useEffect(() => {
    if (!enabled) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [enabled]);
};

export const useSystemBack: UseSystemBack = (handler, enabled = true) =>
  useBackKey(() => {
    handler();
    // `true` ends the press here; `false` would pass it on to the handler registered before.
    return true;
  }, enabled);

const stay = () => {};
export const useNoWayBack: UseNoWayBack = (enabled) => useSystemBack(stay, enabled);

// React Navigation listens to Android's back key itself.
export const followScreens: FollowScreens = () => stay;
