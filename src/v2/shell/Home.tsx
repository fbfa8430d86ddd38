/*
 * Joins the shell's stores to the tabs and to what floats over them. State flows down from `tabs`,
 * `places`, `player` and `diagnostic` into the props of each tab; presses come back through three
 * groups of handlers, which open a place, start the player or change a bookmark. Two values are
 * kept here because they pass between siblings or back into the feed: the header's height, which
 * the feed measures and the drawer hangs from, and the time of the last bookmark flight.
 */
import { use, useState } from 'react';

import type { PlayContext } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { DrawerMode, ReflectionsRequest } from '@/contexts/ShellContext';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { expertToMentorCard } from './expertToMentorCard';
import { Foot } from './Foot';
import { DrawerPlace } from './places/DrawerPlace';
import { ShellMiniPlayer } from './ShellMiniPlayer';
import { ShellTabs } from './ShellTabs';
import { TabBar } from './TabBar';
import { TAB } from './tabs';
import { usePlace } from './usePlace';
import type { Shell } from './useShell';

type Props = {
  shell: Shell;
  homeSweepKey: number;
  /** A page lies over it for a while. */
  isCovered: boolean;
};

/** The tabs with what floats over them: shown while no place takes the whole screen. */
export function Home({ shell, homeSweepKey, isCovered }: Props) {
  const { places, tabs, diagnostic, player, bookmarks, say } = shell;
  const { currentProfile } = use(ProfileContext);
  const { refreshSoon } = useLevel();
  const { isTablet } = useV2Theme();
  // What is left in `requests` is spread into the props of the paths tab, so a new field in the
  // tabs' store ends up there unless it is taken out here. `networkPost` becomes part of the
  // network tab's identity together with its `openedAt`, so opening the same post again counts as
  // a new one.
  const { activeIndex, focusRequest, networkPost, ...requests } = useStore(tabs.store, (state) => state);
  // Undefined while no drawer is open. The feed, the foot and the drawer buttons all go by this
  // one value.
  const drawerMode = usePlace(places, 'drawer')?.mode;
  // Selects a boolean instead of the card, so that going from one card to another doesn't redraw
  // all the tabs.
  const isPlayerOpen = useStore(player.store, ({ card }) => !!card);
  // Undefined until the feed's header has reported a height.
  const [anchorTop, setAnchorTop] = useState<number>();
  const [avatarPulseKey, setAvatarPulseKey] = useState<number>();

  // The handlers go through `useStableHandlers` in three groups, one per tab, so that a redraw
  // here need not hand the tabs new functions.
  const feed = useStableHandlers({
    // The `true` is given only here; the journal and the paths start sessions by title instead.
    onPressPlay: (card: SessionCardModel) => player.playSessionCard(card, true),
    onFeedSessionsChange: player.setFeedLessons,
    /** A header button opens its drawer, changes to it, or closes it. */
    onOpenDrawer: (mode: DrawerMode) => {
      // With the drawer open in the same mode, the press closes it and stops here. In another
      // mode, or with no drawer, it goes on to open the wanted one.
      if (mode === drawerMode) return places.close('drawer');
      // Stands after the early return, so the level is refreshed when a drawer opens or changes,
      // not when it closes.
      refreshSoon(0);
      places.open({ at: 'drawer', mode });
    },
    onPressDiagnostic: diagnostic.pressCard,
    onPressRetakeDiagnostic: diagnostic.openSurvey,
    onPressAvatar: () => places.open({ at: 'profile' }),
    // A height of 0 is ignored, so the drawer keeps the last real measure.
    onHeaderLayoutHeight: (height: number) => height > 0 && setAnchorTop(height),
    onToggleBookmark: bookmarks.toggle,
    // The time serves as a key: a later flight gives a different value, which a plain flag that is
    // already true could not do.
    onBookmarkFly: () => setAvatarPulseKey(clock.now()),
    onOpenExpertCourse: (expert: ExpertVideo) =>
      places.open({ at: 'course', mentor: expertToMentorCard(expert) }),
    onPlayExpertLesson: (lesson: Lesson, context?: PlayContext) =>
      player.playRealLesson(context?.contentGroup.id ?? '', lesson.id, lesson, context),
    onConsumeFocus: tabs.consume.onConsumeFocus,
  });
  const mentors = useStableHandlers({
    onToast: say,
    onPlayExpertVideo: (youtubeId: string) => places.open({ at: 'video', youtubeId }),
    onPlayRealLesson: player.playRealLesson,
    onPressAvatar: () => places.open({ at: 'profile' }),
  });
  const journal = useStableHandlers({
    onPlaySession: player.playSessionByTitle,
    onPressAvatar: () => places.open({ at: 'profile' }),
    // Opens the same place as the avatar, but with `activity` as its target.
    onPressMonth: () => places.open({ at: 'profile', target: 'activity' }),
    onPressMoreReflections: (request: ReflectionsRequest) => places.open({ at: 'reflections', request }),
  });

  return (
    <>
      <ShellTabs
        activeIndex={activeIndex}
        feedIdentity={currentProfile?.id ?? 'no-profile'}
        forYou={{
          ...diagnostic.state,
          ...feed,
          isBookmarked: bookmarks.isBookmarked,
          avatarPulseKey,
          homeSweepKey,
          drawer: drawerMode,
          isActive: activeIndex === TAB.forYou && !isCovered,
          focusRequest,
        }}
        paths={{
          ...requests,
          ...tabs.consume,
          onToast: say,
          onPlayLesson: player.playSessionByTitle,
          isCovered: isPlayerOpen,
        }}
        mentors={{ ...mentors, isCovered: isPlayerOpen }}
        journal={journal}
        network={{
          identity: networkPost ? `post-${networkPost.postId}-${networkPost.openedAt}` : 'network-home',
          initialPostId: networkPost?.postId,
        }}
      />
      <Foot isCovered={!!drawerMode}>
        <ShellMiniPlayer player={player} />
        {!isTablet && <TabBar activeIndex={activeIndex} onChange={tabs.press} />}
      </Foot>
      <DrawerPlace shell={shell} anchorTop={anchorTop} />
    </>
  );
}
