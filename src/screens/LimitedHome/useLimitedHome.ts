import { use, useEffect, useEffectEvent, useRef } from 'react';
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';

import { updateNewOnboardingField } from '@/api/profile';
import { ProfileContext } from '@/contexts/ProfileContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { isHeard } from './limitedHomeRules';

/**
 * Notes on the device and in the profile that the member has the limited home. It gives way to the whole home for good
 * once the lesson `lessonId` was heard (without an id any lesson), or by `deactivateLimitedHome`.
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
    // The screens after a lesson may have led to the home already. Then this one is gone.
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
