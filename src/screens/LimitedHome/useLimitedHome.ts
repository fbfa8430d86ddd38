import { use, useEffect, useEffectEvent, useRef } from 'react';
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';

import { updateNewOnboardingField } from '@/api/profile';
import { ProfileContext } from '@/contexts/ProfileContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { isHeard } from './limitedHomeRules';

/**
 * Keeps on the device and in the profile that the member has their first home, and gives way to the whole one for
 * good: once the watched lesson is heard, any lesson while there is none, or by `deactivateLimitedHome`.
 */
export function useLimitedHome(lessonId?: string) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const navigation = useNavigation();
  const route = useRoute();
  const isLeft = useRef(false);
  const profileId = currentProfile?.id;

  useEffect(() => void ProjectStorage.setItem(STORAGE_KEYS.limitedHomeActivated, 'true'), []);
  useEffect(() => {
    if (profileId) void updateNewOnboardingField(profileId, 'limited_home_active', true);
  }, [profileId]);

  /** A player may lie over this screen: the home then takes its place beneath. */
  function leave() {
    const state = navigation.getState();
    const others = state?.routes.filter(({ key }) => key !== route.key) ?? [];
    // What followed the player may have led home already.
    if (!state || others.length === state.routes.length) return;
    const isHomeOpen = others.some(({ name }) => name === 'RedesignPreview');
    const routes = isHomeOpen ? others : [{ name: 'RedesignPreview' as const }, ...others];
    navigation.dispatch(CommonActions.reset({ ...state, index: routes.length - 1, routes }));
  }

  async function deactivateLimitedHome() {
    if (isLeft.current) return;
    isLeft.current = true;
    await ProjectStorage.setItem(STORAGE_KEYS.limitedHomeActivated, 'false');
    if (profileId) {
      void updateNewOnboardingField(profileId, 'limited_home_active', false);
      void updateNewOnboardingField(profileId, 'onboardingCompleted', 'true');
    }
    leave();
  }

  const watched = lessonId ? [playbackStates[lessonId]] : Object.values(playbackStates);
  const isWatchedHeard = watched.some((state) => state && isHeard(state));
  const release = useEffectEvent(() => void deactivateLimitedHome());
  useEffect(() => {
    if (isWatchedHeard) release();
  }, [isWatchedHeard]);

  return { deactivateLimitedHome, hasGivenWay: () => isLeft.current };
}
