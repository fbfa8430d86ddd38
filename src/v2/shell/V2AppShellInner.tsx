/*
 * Reads the shell's stores for places, player and tabs and stacks what they say is open. Later
 * siblings lie in front, so the order of the elements is the order of the layers. What is covered
 * is made inert, and once a page has settled over the tabs they are hidden and frozen or removed
 * altogether. The mini player's autoplay runs beside all this, only while neither player is open.
 */
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigationState } from '@react-navigation/native';

import { ShellContext } from '@/contexts/ShellContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { Inert } from '@/device/inert/Inert';
import { useRises } from '@/hooks/useRises';
import { useStore } from '@/utils/createStore';
import { MiniPlayerAutoplay } from '@/v2/miniPlayer/MiniPlayerAutoplay';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Frozen } from './Frozen';
import { Home } from './Home';
import { CoursePlace } from './places/CoursePlace';
import { OpenPage } from './places/OpenPage';
import { isPage, isWide, type PagePlace } from './places/Page';
import { VideoPlace } from './places/VideoPlace';
import { PlayerOverlay } from './PlayerOverlay';
import { ShellSidebar } from './ShellSidebar';
import { TAB } from './tabs';
import { useExpertLinks } from './useExpertLinks';
import { useNavBarInset } from './useNavBarInset';
import { useShell } from './useShell';
import { useShellStart } from './useShellStart';

/**
 * Beneath these pages the tabs are kept, so that the member finds them as they were. Beneath the others they are
 * removed, and then drawn anew with all that has changed.
 */
const keepsHome = ({ at }: PagePlace) => at === 'survey' || at === 'report';

/** Draws what is open, from back to front: one page, a mentor's course, the player, an expert's video. */
export function V2AppShellInner() {
  const { palette, isTablet, sidebarWidth } = useV2Theme();
  const { currentlyPlaying } = use(TrackPlayerContext);
  const navBarInset = useNavBarInset();
  const shell = useShell();
  const { places, player, tabs } = shell;
  useShellStart(shell);
  useExpertLinks(shell);

  const { open } = useStore(places.store, (state) => state);
  const activeIndex = useStore(tabs.store, (state) => state.activeIndex);
  // The whole state, so every change in the player's store redraws the shell.
  const session = useStore(player.store, (state) => state);
  const isPlayerOpen = !!session.card;

  const pages = open.filter(isPage);
  // The last one opened is on top. It also decides which course is drawn, since the search begins
  // at this page: with a course and then a report open it finds none, with a report and then a
  // course it finds the course.
  const page = pages.at(-1);
  // The page that has come in. Until then the tabs beneath can still be seen, but not pressed.
  const [settled, setSettled] = useState<PagePlace['at']>();
  // Setting state while drawing makes React draw again at once, before the screen shows the stale
  // value. The condition is false the second time, so this doesn't loop. It brings the tabs back
  // as soon as the last page is gone.
  if (settled && !page) setSettled(undefined);
  const isHomeCovered = !!settled;
  // One page that doesn't keep the tabs is enough to remove them, but only after the top page has
  // settled; while it comes in they stay in view.
  const hasHome = !isHomeCovered || pages.every(keepsHome);
  const sidebar = isTablet ? sidebarWidth : 0;
  // A wide page also covers the sidebar: the area moves left by the sidebar's width, and the tabs
  // get the same margin back so that they don't move. With a width of 240 these are -240 and 240.
  const over = isWide(page) ? sidebar : 0;
  // A page that was opened from a course covers it.
  const course = open.slice(page ? open.indexOf(page) : 0).find((place) => place.at === 'course');
  const hasVideo = open.some(({ at }) => at === 'video');
  // True only with the feed selected and no page, player or video open.
  const homeSweepKey = useRises(activeIndex === TAB.forYou && !page && !isPlayerOpen && !hasVideo);

  // The older player decides by itself what follows its lessons.
  const isOlderPlayerOpen = useNavigationState(({ routes }) => routes.some(({ name }) => name === 'Player'));
  useEffect(() => {
    if (isOlderPlayerOpen) player.forgetClosed();
  }, [isOlderPlayerOpen, player]);
  // Undefined while either player is open, which unmounts the autoplay. Its key is the lesson's
  // id, so each lesson starts with fresh state.
  const lesson = isPlayerOpen || isOlderPlayerOpen ? undefined : currentlyPlaying?.lesson;
  return (
    <ShellContext value={{ say: shell.say }}>
      <View style={[styles.fill, { paddingBottom: navBarInset, backgroundColor: palette.screenBg }]}>
        <View style={styles.row}>
          {isTablet && (
            <Inert when={isWide(page)} style={styles.sidebar}>
              <ShellSidebar shell={shell} />
            </Inert>
          )}
          <View style={[styles.fill, { marginLeft: -over }]}>
            <Inert when={!!course || isPlayerOpen} style={styles.fill}>
              {hasHome && (
                <Inert
                  when={!!page}
                  style={[styles.fill, { marginLeft: over }, isHomeCovered && styles.hidden]}
                >
                  <Frozen when={isHomeCovered}>
                    <Home shell={shell} homeSweepKey={homeSweepKey} isCovered={!!page} />
                  </Frozen>
                </Inert>
              )}
              <OpenPage
                shell={shell}
                pages={pages}
                settled={settled}
                onSettled={setSettled}
                sidebar={sidebar}
              />
            </Inert>
            {course && (
              <CoursePlace
                key={`${course.mentor.authorId}-${course.initialMediaId ?? ''}`}
                shell={shell}
                place={course}
                isCovered={isPlayerOpen}
              />
            )}
            <PlayerOverlay shell={shell} />
            <VideoPlace shell={shell} />
          </View>
        </View>
        {lesson && (
          <MiniPlayerAutoplay
            key={lesson.id}
            getSession={() => player.getMiniPlayerSession(lesson)}
            playedLessonIds={session.playedLessonIds}
            feedLessons={session.feedLessons}
            onAdvance={player.advanceMiniPlayer}
          />
        )}
      </View>
    </ShellContext>
  );
}

/**
 * `hidden` takes the tabs out of the layout but leaves them mounted, so their state survives
 * beneath a page that keeps them.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  row: { flex: 1, flexDirection: 'row' },
  /** As high as what is beside it. */
  sidebar: { flexDirection: 'row' },
});
