/*
 * Puts the home feed together as one FlatList and links the hooks that drive it. Data flows from
 * `useRealFeed` through `useFeedItems` into `rows`, and `renderRow` picks a card for each item
 * type. The hooks for tutorial, scrolling and focus all work on `rows`, so a position means the
 * same row to them as to the list. Their order matters: the scroll milestones feed
 * `useFeedScroll`, whose offset then serves the new-day check and the keyboard. Actions on cards
 * go back through `useFeedActions`, which uses `leave` to take a card out.
 */
import { use, useLayoutEffect, useRef } from 'react';
import { FlatList, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { moving } from '@/device/animation/moving';
import { useBackKey } from '@/device/back';
import { Inert } from '@/device/inert/Inert';
import { pullToRefresh } from '@/device/scrolling/refresh';
import { snapPages } from '@/device/scrolling/snapPages';
import { HeardTitle } from '@/device/text/HeardTitle';
import { arrive } from '@/device/waiting/arrival';
import { useRises } from '@/hooks/useRises';
import { aboveTabs } from '@/v2/components/PageFrame';
import { ReflectionCard } from '@/v2/components/ReflectionCard';
import { useKeyboardReveal } from '@/v2/components/useKeyboardReveal';
import { ExpertCard } from '@/v2/feed/cards/ExpertCard';
import { SessionCardSkeleton } from '@/v2/feed/cards/SessionCardSkeleton';
import { turnLastBack } from '@/v2/feed/cards/turnedCards';
import { FloatingBanner } from '@/v2/feed/tutorial/FloatingBanner';
import { TutorialBanner } from '@/v2/feed/tutorial/TutorialBanner';
import { useIsBannerInList } from '@/v2/feed/tutorial/useBannerPlace';
import { useOnboardTutorial } from '@/v2/feed/tutorial/useOnboardTutorial';
import { usePollStep } from '@/v2/feed/tutorial/usePollStep';
import { AppHeader } from '@/v2/growth/AppHeader';
import { DiagnosticCard } from '@/v2/growth/DiagnosticCard';
import { diagnosticCardState } from '@/v2/growth/diagnosticCardState';
import { COLORS_V2 } from '@/v2/theme/constants';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { FeedEnd } from './FeedEnd';
import { FeedHead } from './FeedHead';
import { getFeedItemKey } from './feedSlots';
import { NoDailySessionCard } from './NoDailySessionCard';
import { SessionFeedRow } from './SessionFeedRow';
import type { FeedItem, ForYouScreenProps } from './types';
import { useFeedActions, type SessionItem } from './useFeedActions';
import { useFeedItems } from './useFeedItems';
import { useFeedScroll } from './useFeedScroll';
import { useFocusRequests } from './useFocusRequests';
import { useHomeFeedViewTracking } from './useHomeFeedViewTracking';
import { useNewDay } from './useNewDay';
import { useRealFeed } from './useRealFeed';
import { useRealReflections } from './useRealReflections';
import { useScrollMilestones } from './useScrollMilestones';

/**
 * In a small window that is lower than this the list doesn't snap to its cards: they are taller than what is in view.
 */
const SNAPS_FROM = 720;

/**
 * Shared by all renders, so that `rows` stays the same array while the skeleton shows. A new `[]`
 * each time would look like changed data to the list and to the hooks that take `rows`.
 */
const NO_ITEMS: FeedItem[] = [];

/** The home feed: today's session and others to choose from, card by card. */
export default function ForYouScreen(props: ForYouScreenProps) {
  const { isActive, onOpenDrawer } = props;
  const styles = useStyles();
  const { bucket, isTablet, sideRail, pageMaxWidth } = useV2Theme();
  const { height: windowHeight } = useWindowDimensions();
  const { currentProfile } = use(ProfileContext);
  const { currentLevel } = useLevel();
  const list = useRef<FlatList<FeedItem>>(null);
  useBackKey(turnLastBack, isActive);
  // The empty dependency list makes this run once per mount, after the first commit and before the
  // browser or device paints it.
  useLayoutEffect(arrive, []);

  const feed = useRealFeed();
  const reflections = useRealReflections(feed.reflectionsSource);
  const views = useHomeFeedViewTracking();
  const tutorial = useOnboardTutorial();
  // Decides only about the banner drawn under row 0. `FloatingBanner` is mounted outside the list
  // whenever `hasSteps` is true, with the same tutorial props.
  const isBannerInList = useIsBannerInList();
  // The results are used at three places below: `pass` is called by the scroll milestones, `leave`
  // by the card actions, and `arrivingId` marks the card that gets the entrance animation.
  const { items, isRefreshing, refresh, leave, arrivingId, pass } = useFeedItems({
    feed,
    reflections,
    views,
    onFeedSessionsChange: props.onFeedSessionsChange,
  });

  // The flag drops while a refresh runs and can rise again when it ends. `round` is handed to each
  // session row and is part of its memo check, so a new value redraws them all.
  const round = useRises(feed.isFeedFresh && !isRefreshing);
  // A refresh keeps the present rows in view; the skeleton is for loads that the member didn't
  // start by refreshing.
  const isShowingSkeleton = feed.isShowingSkeleton && !isRefreshing;
  // If the feed could not be read, nobody knows whether there is a session today: the card that says so is left out.
  const known = feed.hasFailed ? items.filter(({ type }) => type !== 'noDailySession') : items;
  // From here on use `rows`, never `items`: filtering shifts positions. If the feed failed and
  // `items` is [noDailySession, A, B], then A is at position 0 in `rows` but at 1 in `items`.
  const rows = isShowingSkeleton ? NO_ITEMS : known;
  // Runs parallel to `rows`: the key at an index belongs to the row at that index. `measureRow`
  // files each height under its key, so a height stays with its card when the cards above it
  // leave.
  const keys = rows.map(getFeedItemKey);
  // The steps of the tutorial are taken on session cards. Without any, the tutorial isn't shown.
  const hasSteps = isShowingSkeleton || rows.some(({ type }) => type === 'session' || type === 'loading');
  usePollStep(tutorial, rows);
  const onScrolled = useScrollMilestones({ items: rows, tutorial, onPass: pass });
  const scroll = useFeedScroll({ list, items: rows, keys, onScrolled });
  // Takes the offset that `useFeedScroll` keeps, so it has to come after that call, as does the
  // keyboard hook below.
  useNewDay({ isOfToday: feed.isOfToday, isActive, list, offset: scroll.offset, refresh });
  const { keyboardPad, revealInput } = useKeyboardReveal(
    (offset) => list.current?.scrollToOffset({ offset, animated: true }),
    scroll.offset,
  );
  // Gets all the screen's props, with `list`, `items` and `isShowingSkeleton` set after them so
  // that these values win. The resulting `faceRequest` names a position in `rows`.
  const { faceRequest, onScrollToIndexFailed } = useFocusRequests({
    ...props,
    list,
    items: rows,
    isShowingSkeleton,
  });
  // Session rows compare this object by identity, so they are redrawn whenever the hook returns a
  // new one.
  const actions = useFeedActions({
    onPressPlay: props.onPressPlay,
    onBookmarkFly: props.onBookmarkFly,
    feed,
    views,
    tutorial,
    revealInput,
    onLeave: leave,
  });

  // The check for `arrivingId` has to stay: without it, an absent id would equal the absent lesson
  // id of a card that has no lesson, and that card would animate in.
  const isArriving = (item: FeedItem) =>
    item.type === 'session' && !!arrivingId && item.card.realLesson?.id === arrivingId;

  // `position` is the index in `rows`. It is compared with the scroll state and with the face
  // request, so it must not be taken from any other list.
  function renderRow(item: FeedItem, position: number) {
    switch (item.type) {
      // The request goes only to the row that it names. The others get undefined and pass their
      // memo check, so turning one card doesn't redraw the rest. A top card that is a fallback for
      // the daily session is not presented as today's.
      case 'session':
        return (
          <SessionFeedRow
            item={item}
            position={position}
            reach={scroll.reach}
            isToday={item.isTop && !feed.isDailyFallback}
            round={round}
            faceRequest={faceRequest?.position === position ? faceRequest : undefined}
            actions={actions}
          />
        );
      case 'diagnostic':
        return (
          <DiagnosticCard
            {...diagnosticCardState(props)}
            onPress={props.onPressDiagnostic}
            onPressRetake={props.onPressRetakeDiagnostic}
            style={styles.diagnostic}
          />
        );
      // At most one position is the focused one, and none counts as focused while the screen is
      // inactive, so a video doesn't play on behind another tab. Preloading goes by position
      // alone.
      case 'expert':
        return (
          <ExpertCard
            expert={item.expert}
            focused={isActive && scroll.videos.focused === position}
            preload={scroll.videos.preloaded.includes(position)}
            reportWatch
            onOpenCourse={props.onOpenExpertCourse}
            onPlayFirstLesson={props.onPlayExpertLesson}
          />
        );
      case 'reflection':
        return <ReflectionCard feed real={item.reflection} onRevealInput={actions.revealInput} />;
      case 'loading':
        return <SessionCardSkeleton />;
      case 'noDailySession': {
        // The first unread session in feed order is offered. If there is none, `missed && …` hands
        // undefined to the card, which then leaves its button out. A press goes through the same
        // action as the play button on that session's own card.
        const missed = rows.find(
          (row): row is SessionItem => row.type === 'session' && row.poolSource === 'unread',
        );
        return (
          <NoDailySessionCard
            catchUp={missed && { title: missed.card.title, onPress: () => actions.pressPlay(missed) }}
          />
        );
      }
    }
  }

  // In the compact bucket a window of 719 scrolls freely and one of 720 snaps. Other buckets snap
  // at any height.
  const isSnapping = bucket !== 'compact' || windowHeight >= SNAPS_FROM;
  // Where `snapPages.page` exists, the style on each row does the snapping and no offsets are
  // needed. Elsewhere it waits until there are measured offsets. The style is split off because it
  // has to be merged with the list's own; the remaining props are spread first, so those written
  // out on the list win.
  const { style: snapStyle, ...snapping } = snapPages.column(
    scroll.snapOffsets,
    isSnapping && (!!snapPages.page || scroll.snapOffsets.length > 0),
    { isStrict: true },
  );
  // Room to scroll the last card clear of what lies over it. With a keyboard pad of 300, a phone
  // without a side rail gets 120 + 300 = 420.
  const bottom = (isTablet || sideRail ? 48 : 120) + keyboardPad;
  return (
    <View style={styles.screen}>
      <HeardTitle>For you</HeardTitle>
      <AppHeader
        level={currentLevel}
        streak={currentProfile?.stats?.dailyStreak ?? 0}
        onPressLevel={() => onOpenDrawer('growth')}
        onPressStreak={() => onOpenDrawer('streak')}
        onPressBrand={props.diagScores && (() => onOpenDrawer('kelo'))}
        onPressAvatar={props.onPressAvatar}
        onLayoutHeight={props.onHeaderLayoutHeight}
        pulseKey={props.avatarPulseKey}
        wordmarkSweepKey={props.homeSweepKey}
        drawer={props.drawer}
      />
      {/* The drawer lies over the cards; the header beside them opens and closes it. */}
      <Inert when={!!props.drawer} style={styles.under}>
        <FlatList<FeedItem>
          {...snapping}
          ref={list}
          data={rows}
          keyExtractor={getFeedItemKey}
          renderItem={({ item, index }) => (
            <Animated.View
              onLayout={({ nativeEvent }) => scroll.measureRow(keys[index], nativeEvent.layout.height)}
              onFocus={isSnapping ? snapPages.onFocus : undefined}
              style={[isSnapping && snapPages.page, isArriving(item) && arriving]}
            >
              {renderRow(item, index)}
              {hasSteps && isBannerInList && index === 0 && <TutorialBanner {...tutorial} />}
            </Animated.View>
          )}
          ListHeaderComponentStyle={isSnapping && snapPages.page}
          ListFooterComponentStyle={isSnapping && snapPages.page}
          ListHeaderComponent={
            <FeedHead
              feed={feed}
              isShowingSkeleton={isShowingSkeleton}
              onRetry={refresh}
              onHeight={scroll.measureHeader}
            />
          }
          ListFooterComponent={
            isShowingSkeleton ? null : <FeedEnd isRefreshing={isRefreshing} onRefresh={refresh} />
          }
          refreshControl={pullToRefresh({
            refreshing: isRefreshing,
            onRefresh: refresh,
            color: COLORS_V2.blue,
          })}
          onLayout={scroll.onLayout}
          onContentSizeChange={scroll.onContentSizeChange}
          onScroll={scroll.onScroll}
          onScrollEndDrag={scroll.onScroll}
          onMomentumScrollEnd={scroll.onScroll}
          onScrollToIndexFailed={onScrollToIndexFailed}
          scrollEventThrottle={16}
          disableIntervalMomentum
          // Two rows fill the window.
          initialNumToRender={2}
          // One row at a time: a slow processor takes a while for each, and the page can scroll only between two of
          // them.
          maxToRenderPerBatch={1}
          windowSize={11}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={[styles.list, !isSnapping && aboveTabs, snapStyle]}
          contentContainerStyle={[styles.content, { maxWidth: pageMaxWidth('feed'), paddingBottom: bottom }]}
        />
        {hasSteps && <FloatingBanner {...tutorial} />}
      </Inert>
    </View>
  );
}

/** A card that takes the place of one that left comes in softly. */
const arriving = moving({
  animationName: { from: { opacity: 0, transform: [{ translateY: 36 }] } },
  animationDuration: 360,
  animationTimingFunction: curves.easeOut,
});

/**
 * A `feedCardHeight` of 0 means that no height is set: `|| undefined` then drops the minimum, and
 * the diagnostic card is as tall as its content.
 */
const useStyles = themed(({ palette, tokens }) => ({
  screen: { flex: 1, backgroundColor: palette.screenBg },
  under: { flex: 1 },
  // Without scroll anchoring: when a card leaves, those below move up. The browser would rather keep them in place and
  // scroll back to what is above.
  list: { flex: 1, overflowAnchor: 'none' } as ViewStyle,
  content: { width: '100%', alignSelf: 'center' },
  diagnostic: {
    minHeight: tokens.feedCardHeight || undefined,
    marginTop: 10,
    marginBottom: 22,
    marginHorizontal: tokens.cardMx,
    borderRadius: tokens.cardRadius,
    justifyContent: 'center',
  },
}));
