/*
 * Puts the home sections under a header that addresses the member by first name, or as "you"
 * without one, and adds the mini player. One scroll animation links list and header: the list
 * feeds it through onScroll and the header reads it. Mounting the tab also starts the deeplink and
 * notification hooks, and showing it hands over to the onboarding checklist.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { BELOW_HEADER, NavigationHeaderNewUI } from '@/components/frame/NavigationHeaderNewUI';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { useDeeplinkActions } from '@/hooks/useDeeplinkActions';
import { useNotificationsCheck } from '@/hooks/useNotificationsCheck';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { sectionRow } from './sectionTable';
import { TabSections } from './TabSections';

/** The older home: today's session, and what the member may go on with. */
export function HomeTab() {
  const { currentProfile } = use(ProfileContext);
  const { tabsData } = use(TabsDataContext);
  const { scrollAnimation, onScroll } = useScrollAnimation();
  useDeeplinkActions();
  useNotificationsCheck(true);

  const { onboardingChecklist, handleOnboardingChecklistCompletedStep } = useOnboardingCheckList();
  const isFocused = useIsFocused();
  // As an effect event it calls the latest handler without being a dependency, so a new handler
  // alone doesn't run the effect again.
  const showCompletedStep = useEffectEvent(() => void handleOnboardingChecklistCompletedStep());
  useEffect(() => {
    // A checklist that changes while another tab is shown waits here until this one gains focus.
    if (isFocused) showCompletedStep();
  }, [isFocused, onboardingChecklist]);

  // The picture of today's session reaches up to the screen's edge, under the header. Whatever else comes first doesn't.
  const first = tabsData.tabs.home?.sections.find(sectionRow);
  // Sections that no body draws are passed over. An updateData section without shouldUpdate,
  // followed by todaysPicks with a dailyKelo item, still gives a padding of 0.
  const startsWithDaily =
    first?.type === 'todaysPicks' && first.list?.some(({ subType }) => subType === 'dailyKelo');
  return (
    <ProjectScreenContainer
      header={
        <NavigationHeaderNewUI
          title={`For ${currentProfile?.firstName || 'you'}`}
          scrollAnimation={scrollAnimation}
        />
      }
    >
      <TabSections contextScreen="home" onScroll={onScroll} paddingTop={startsWithDaily ? 0 : BELOW_HEADER} />
      <MiniPlayer />
    </ProjectScreenContainer>
  );
}
