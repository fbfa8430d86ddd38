/*
 * Connects the shell to its main view: the tab screens, the mini player bar, the tab bar and the
 * streak drawer, all laid inside ShellLayers. State goes down from `shell` as props; presses come
 * back through handlers grouped by tab, which call the player, the overlays, the diagnostic or the
 * bookmarks. What is open is held in `shell`, so the screens here are opened and closed by
 * changing it.
 */
import { use } from 'react';
import type { PlayContext } from '@/api/contentGroup/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import type { Lesson } from '@/api/lessons/types';
import { miniAutoplayStore } from '@/v2/miniPlayer/miniAutoplayStore';
import { MiniPlayerBar } from '@/v2/miniPlayer/MiniPlayerBar';
import type { SessionCardModel } from '@/v2/models';
import { ShellLayers } from './ShellLayers';
import { StreakDrawerScreen } from '@/v2/shell/shellScreens';
import { ShellTabs } from '@/v2/shell/ShellTabs';
import { TabBar } from '@/v2/shell/TabBar';
import { TAB } from '@/v2/shell/tabs';
import type { Shell } from '@/v2/shell/useShell';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** The tabs with everything that floats over them. */
export function MainBranch({ shell }: { shell: Shell }) {
  const { tabs, overlays, diagnostic, player, session, bookmarks, onToast } = shell;
  const { currentProfile } = use(ProfileContext);
  const { currentlyPlaying } = use(TrackPlayerContext);
  const { isTablet } = useV2Theme();
  // `drawerMode` is unset while the drawer is closed. The drawer then stays mounted with
  // `lastDrawerMode`, so it still has content as `isOpen` turns false. Without a last mode it
  // isn't mounted at all.
  const { drawerMode, lastDrawerMode } = overlays;
  // `openedAt` is part of the network tab's identity, so asking for the same post again counts as
  // a new request: post 7 opened at 100 and at 200 gives `post-7-100` and `post-7-200`.
  const post = tabs.networkPostRequest;

  const feed = useStableHandlers({
    // `true` is passed as `fromFeed`, which the player keeps with the session through later lesson
    // changes, closing and reopening.
    onPressPlay: (card: SessionCardModel) => player.playSessionCard(card, true),
    onFeedSessionsChange: player.setFeedLessons,
    onOpenDrawer: overlays.toggleDrawer,
    onPressDiagnostic: diagnostic.pressCard,
    onPressRetakeDiagnostic: diagnostic.resumeOrStart,
    // Wrapped because `openProfile` takes an optional target: whatever the press passes along must
    // not end up as one.
    onPressAvatar: () => overlays.openProfile(),
    onHeaderLayoutHeight: overlays.setAnchorTop,
    onToggleBookmark: bookmarks.toggle,
    onBookmarkFly: shell.pulseAvatar,
    onOpenExpertCourse: overlays.openExpertCourse,
    // A context that comes along goes straight into the session, and the player then reads none by
    // the group id.
    onPlayExpertLesson: (lesson: Lesson, context?: PlayContext) =>
      player.playRealLesson(context?.contentGroup.id ?? '', lesson.id, lesson, context),
    onConsumeFocus: tabs.consumeFocus,
  });
  const mentors = useStableHandlers({
    onToast,
    // Opens no session: the id reaches ExpertVideoModal through ShellLayers.
    onPlayExpertVideo: (youtubeId: string) => shell.setYoutubeId(youtubeId),
    onPlayRealLesson: player.playRealLesson,
    onPressAvatar: () => overlays.openProfile(),
  });
  const journal = useStableHandlers({
    onPlaySession: player.playSessionByTitle,
    onPressAvatar: () => overlays.openProfile(),
    onPressMonth: () => overlays.openProfile('activity'),
    onPressMoreReflections: overlays.setReflections,
  });

  function reopenPlayer() {
    // Read at the press, not while rendering, so the countdown's latest state counts. A pending
    // next lesson without `endsAt` has a countdown that stands still, and the player opens paused
    // in the same way; with `endsAt` set, or with nothing pending, the flag is false.
    const pending = miniAutoplayStore.get();
    player.reopen(currentlyPlaying, !!pending && !pending.endsAt);
  }

  return (
    <ShellLayers shell={shell} course={overlays.course} onCloseCourse={() => overlays.openCourse(undefined)}>
      <ShellTabs
        activeIndex={tabs.activeIndex}
        feedFrozen={tabs.feedFrozen}
        feedIdentity={currentProfile?.id ?? 'no-profile'}
        forYou={{
          ...diagnostic.state,
          ...feed,
          isBookmarked: bookmarks.isBookmarked,
          avatarPulseKey: shell.avatarPulseKey,
          homeSweepKey: shell.homeSweepKey,
          isDrawerOpen: !!drawerMode,
          isActive: tabs.activeIndex === TAB.forYou,
          focusRequest: tabs.focusRequest,
        }}
        paths={{ ...overlays.paths, onToast, onPlayLesson: player.playSessionByTitle }}
        mentors={mentors}
        journal={journal}
        network={{
          identity: post ? `post-${post.postId}-${post.openedAt}` : 'network-home',
          initialPostId: post?.postId,
        }}
      />
      {!session.card && <MiniPlayerBar onPress={reopenPlayer} />}
      {!isTablet && <TabBar activeIndex={tabs.activeIndex} onChange={shell.pressTab} />}
      {lastDrawerMode && (
        <StreakDrawerScreen
          isOpen={!!drawerMode}
          mode={drawerMode ?? lastDrawerMode}
          onChangeMode={overlays.showDrawer}
          onClose={() => overlays.showDrawer(undefined)}
          anchorTop={overlays.anchorTop}
          onToast={onToast}
          onNavigateReq={overlays.navigateLevelReq}
          diagScores={diagnostic.scores}
          onViewDiagnosticReport={() => {
            // The drawer's mode is cleared as well, or the drawer would still count as open once
            // the results are left.
            overlays.showDrawer(undefined);
            diagnostic.openResults();
          }}
        />
      )}
    </ShellLayers>
  );
}
