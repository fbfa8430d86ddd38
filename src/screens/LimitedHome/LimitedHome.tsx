/*
 * Shows today's session and a few selected lessons, plays them, and hands over to the whole home
 * once enough was heard. Both play functions note in a ref that the player was opened. When the
 * screen regains focus or is removed, onReturn reads that note, compares the playback states with
 * the remote threshold and, if one passes, stops the player and leaves. useLimitedHome can also
 * give way by itself, so onReturn first asks whether that has happened.
 */
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import Animated from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById, getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { DailySession } from '@/components/dailyPoll/DailySession';
import { NavigationHeaderNewUI } from '@/components/frame/NavigationHeaderNewUI';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useLoad } from '@/hooks/useLoad';
import { navigationRef } from '@/navigation/navigationRef';
import type { RootScreenProps } from '@/navigation/routes';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { isHeard, selectedLessonIds, thresholdOf } from './limitedHomeRules';
import { SelectedLessons } from './SelectedLessons';
import { useLimitedHome } from './useLimitedHome';

/**
 * Routes on which no player lies on top. The dismiss callback goes back only from other routes, as
 * going back here would leave the home itself.
 */
const HOMES = ['LimitedHome', 'RedesignPreview'];

/** A new member's first home: the session of the day and three lessons, until one of them was heard. */
export default function LimitedHome({ navigation }: RootScreenProps<'LimitedHome'>) {
  const { currentProfile, playbackStatesObjectRef, refreshProfile } = use(ProfileContext);
  const { tabsData, isFetching, refreshData } = use(TabsDataContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { getValue } = use(RemoteConfigContext);
  const { sendEvent } = use(AnalyticsContext);
  const { playerPause, destroyPlayer } = use(TrackPlayerContext);
  const { initializePlayer } = usePlayerNavigation();
  const { scrollAnimation, onScroll } = useScrollAnimation();

  // An effect event sees the latest refresh functions without being a dependency, so both
  // refreshes run once on mount and not again when the contexts change.
  const start = useEffectEvent(() => {
    void refreshData('LimitedHome');
    void refreshProfile('LimitedHome');
  });
  useEffect(() => start(), []);

  const picks = tabsData.todaysPicks?.list ?? [];
  // The first daily pick wins, else the first pick of whatever kind; with an empty list there is
  // no group and no session.
  const group: ContentGroup | undefined = picks.find(({ subType }) => subType === 'dailyKelo') ?? picks[0];
  const carried = group?.data.at(0);
  // Set only when the group carries no lesson of its own, and then to the first of its item ids.
  const missingId = carried ? undefined : group?.itemIds?.[0];
  const today = useLoad(missingId, getLessonById, missingId ?? '');
  const lesson = carried ?? today.data;

  const ids = selectedLessonIds(currentProfile?.onboarding);
  // The key is empty until there is a profile. After that it is the ids joined by commas, so it
  // changes as soon as one of them does.
  const selected = useLoad(currentProfile && ids.join(), getLessonsByIds, ids, fetchAndUpdateSignedUrls);

  // Given an id, the hook watches only today's lesson, at its default threshold. onReturn covers
  // the selected lessons too, at the remote one.
  const { deactivateLimitedHome, hasGivenWay } = useLimitedHome(lesson?.id);
  const isBackFromPlayer = useRef(false);
  const onReturn = useEffectEvent(() => {
    // On the first focus the note is still false, so opening the screen unlocks nothing. It is
    // cleared before the threshold is checked, so a lesson that falls short has to be followed by
    // another play to be judged again.
    if (!isBackFromPlayer.current || hasGivenWay()) return;
    isBackFromPlayer.current = false;
    const threshold = thresholdOf(getValue('limited_home_completion_percent'));
    if (!Object.values(playbackStatesObjectRef.current).some((state) => isHeard(state, threshold))) return;
    void sendEvent(EVENTS.limited_home_unlocked({ lessonId: lesson?.id, lessonTitle: lesson?.title }));
    playerPause();
    destroyPlayer();
    // Marks the home as left before its first await, so when the reset removes this screen, the
    // cleanup below finds hasGivenWay true and the unlock isn't reported twice.
    void deactivateLimitedHome();
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) onReturn();
  }, [isFocused]);
  // The screens after a lesson may lead the member on without coming back here. Then this one is removed unseen.
  useEffect(() => () => onReturn(), []);

  const report = (section: string, { id, title }: Lesson) =>
    void sendEvent(EVENTS.limited_home_content_tap({ section, lessonId: id, lessonTitle: title }));

  async function playToday() {
    if (!lesson) return;
    report('daily_kelo', lesson);
    const dismiss = () => {
      playerPause();
      // Closes the player at once: what usually follows a finished lesson is for members who know the whole home.
      if (!HOMES.includes(navigationRef.getCurrentRoute()?.name ?? '')) navigationRef.goBack();
    };
    // A falsy result leaves the note unset, and the next return to this screen is ignored.
    isBackFromPlayer.current = await initializePlayer(lesson, 'limited_home_daily', group, dismiss);
  }

  async function playSelected(chosen: Lesson) {
    report('selected_for_you', chosen);
    isBackFromPlayer.current = await initializePlayer(chosen, 'limited_home_selected');
  }

  function content() {
    // The spinner is for the first load only; a refresh with a group at hand keeps the content in
    // place.
    if (isFetching && !group) return <ContentListActivityIndicator />;
    return (
      <>
        {group && (
          <DailySession
            group={group}
            lesson={lesson}
            onPress={() => void playToday()}
            onReplay={() => void playToday()}
            onOpenPost={(postId) => navigation.navigate('App', { screen: 'Network', params: { postId } })}
          />
        )}
        {selected.state === 'failed' && <FailedCell what="your lessons" onRetry={selected.retry} />}
        {!!selected.data?.length && (
          <SelectedLessons lessons={selected.data} onPress={(chosen) => void playSelected(chosen)} />
        )}
      </>
    );
  }

  // An empty first name reads "For you", just like a missing one.
  return (
    <ProjectScreenContainer
      header={
        <NavigationHeaderNewUI
          title={`For ${currentProfile?.firstName || 'you'}`}
          scrollAnimation={scrollAnimation}
        />
      }
    >
      <Animated.ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
      >
        {content()}
      </Animated.ScrollView>
    </ProjectScreenContainer>
  );
}

/**
 * flexGrow lets short content, such as the spinner, fill the whole height.
 */
const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1, paddingBottom: 40 } });
