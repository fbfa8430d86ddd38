import { use, useEffect, useEffectEvent } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { DeepLinksContext } from '@/contexts/DeepLinksContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useCodeAhead } from '@/device/waiting/useCodeAhead';
import { useDeeplinkActions } from '@/hooks/useDeeplinkActions';
import { followShell } from '@/navigation/whereabouts';
import { PLAY_LESSON_REQUEST_EVENT } from '@/playback/playLessonRequest';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { useStore } from '@/utils/createStore';
import { prefetchRealPaths } from '@/v2/catalogue/recommendedPaths';
import { realLessonToSessionCard } from '@/v2/lib/sessionCards';
import { nextScreens } from './shellScreens';
import { useAppTimeTracker } from './useAppTimeTracker';
import { useHydrateProfile } from './useHydrateProfile';
import type { Shell } from './useShell';

/** What the shell does of its own for as long as it is there. */
export function useShellStart({ player, whereabouts }: Shell) {
  const { currentProfile } = use(ProfileContext);
  const { v2ShellActiveRef } = use(DeepLinksContext);
  const { sendEvent } = use(AnalyticsContext);
  // Begins once the feed has its lessons, so that the pictures of the first cards come before the code of the next
  // screens.
  useCodeAhead(
    nextScreens,
    useStore(player.store, ({ feedLessons }) => feedLessons.length > 0),
  );
  useHydrateProfile();
  useAppTimeTracker();
  useDeeplinkActions();

  const reportHome = useEffectEvent(() => void sendEvent(EVENTS.tab_view({ tab: 'Home' })));
  useEffect(() => reportHome(), []);

  // While another screen covers the shell, links aren't answered here: nobody would see what opens.
  const isInFront = useIsFocused();
  useEffect(() => {
    v2ShellActiveRef.current = isInFront;
    return () => {
      v2ShellActiveRef.current = false;
    };
  }, [v2ShellActiveRef, isInFront]);

  useEffect(() => followShell(whereabouts), [whereabouts]);

  // Other parts of the application hand their lessons to the player here.
  useEffect(() => {
    if (!isInFront) return undefined;
    return PLAY_LESSON_REQUEST_EVENT.listen((request) => {
      request.handled = true;
      player.playSessionCard(realLessonToSessionCard(request.lesson));
    });
  }, [player, isInFront]);

  const { wealth_stage: wealthStage, net_worth_band: netWorth } = currentProfile?.onboarding ?? {};
  const prefetchPaths = useEffectEvent(() => void prefetchRealPaths(currentProfile));
  useEffect(() => {
    if (currentProfile?.id) prefetchPaths();
  }, [currentProfile?.id, wealthStage, netWorth]);
}
