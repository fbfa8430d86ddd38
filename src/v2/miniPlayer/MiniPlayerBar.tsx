/*
 * Shows the lesson that is loaded or on its way, and turns into the countdown for the next lesson
 * once the loaded one has ended. The lesson and its state come from the player context and the
 * playback hooks, the countdown from `miniAutoplayStore`; upcoming lesson, status text, button and
 * progress are all worked out anew on each render. Presses go back the same two ways: to the
 * autoplay actions while a next lesson is offered, otherwise to the player. Whether the bar is
 * visible is published through `miniPlayerRoom`, so that pages such as the network can leave room
 * for it.
 */
import { use, useLayoutEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { BlurView } from '@/device/blur/BlurView';
import { Picture } from '@/device/pictures/Picture';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { useCustomPlaybackState, useCustomProgress } from '@/playback/audioEngineHooks';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { PauseIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { ClearIcon } from '@/theme/icons/ProfileIcons';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { miniAutoplayStore, useMiniAutoplay } from './miniAutoplayStore';
import { miniPlayerRoom } from './miniPlayerRoom';
import { StatusLine } from './StatusLine';
import { useCountdownProgress } from './useCountdownProgress';
import { useMiniPlayerLesson } from './useMiniPlayerLesson';

/**
 * The network page adds this height to its bottom padding, so a change here moves that page's
 * content too.
 */
export const MINI_PLAYER_HEIGHT = 60;

/** The lesson that plays, or the one up next, above the tabs while the full player is closed. */
export function MiniPlayerBar({ onPress }: { onPress: () => void }) {
  const { currentlyPlaying, playerPlay, playerPause, destroyPlayer, hasFailed } = use(TrackPlayerContext);
  const { palette, scheme, tokens, sideRail, sideRailWidth } = useV2Theme();
  const state = useCustomPlaybackState();
  const { position, duration } = useCustomProgress().playerProgress;
  const pending = useMiniAutoplay();
  // With 3200 ms left this gives 4 seconds for the text and a fill of 0.36 for the ring. Without a
  // running countdown it gives 5 and 0.
  const { seconds, fill } = useCountdownProgress(pending);

  const held = useMiniPlayerLesson();
  // The held lesson may still be starting while another one is loaded. Position and duration then
  // belong to that other lesson and must not be used for this one.
  const isLoaded = held?.lesson.id === currentlyPlaying?.lesson.id;
  // A lesson paused within its last half second counts as ended: of 300 seconds, 299.6 does and
  // 299.4 does not. Without the check on `duration`, a paused lesson of unknown length would pass
  // at once, since 0 >= -0.5.
  const isAtEnd = state === 'ended' || (duration > 0 && position >= duration - 0.5 && state === 'paused');
  const hasEnded = isLoaded && isAtEnd;
  // A pending lesson is ignored until the loaded one has ended, so the bar never offers the next
  // lesson over one that still plays.
  const upNext = hasEnded ? pending?.nextLesson : undefined;
  const isShown = !!held && (!hasEnded || !!upNext);
  // Stands before the early return because hooks must run on every render, and because pages must
  // also hear that the bar has gone. As a layout effect it runs before the screen is painted, so
  // room and bar change together.
  useLayoutEffect(() => miniPlayerRoom.set({ isTaken: isShown }), [isShown]);
  if (!isShown) return null;

  const shown = upNext ?? held.lesson;
  // A pending lesson without `endsAt` is a paused countdown: it stays on offer, but the button
  // then shows play.
  const isCounting = !!upNext && !!pending?.endsAt;
  // A held value with its own `isPaused` is judged by that, since the engine's state may still
  // describe another lesson. Otherwise loading and buffering count as active, so that the button
  // offers a pause while sound is on its way.
  const isActive =
    'isPaused' in held ? !held.isPaused : state === 'playing' || state === 'buffering' || state === 'loading';
  const isPause = upNext ? isCounting : isActive;
  const progress = upNext ? 1 : duration > 0 && isLoaded ? Math.min(1, position / duration) : 0;

  // A failure is named only when nothing is active, so the message goes as soon as another attempt
  // begins.
  const status = upNext
    ? isCounting
      ? `Autoplay in ${seconds}`
      : 'Autoplay paused'
    : isActive
      ? 'Currently playing'
      : hasFailed
        ? "Couldn't play, try again"
        : 'Continue listening';
  const buttonLabel = upNext
    ? isCounting
      ? 'Pause autoplay'
      : 'Play next session'
    : isActive
      ? 'Pause'
      : 'Play';

  // Without the side rail the bar clears the tab bar: a `tabbarH` of 60 gives 87.5. `MessageFoot`
  // gets this value plus the bar's height, which is the bar's upper edge.
  const bottom = sideRail ? 16 : 19.5 + tokens.tabbarH + 8;

  function toggle() {
    // The store has no actions once autoplay was begun or cleared; the press then does nothing.
    if (upNext) miniAutoplayStore.getActions()?.togglePause();
    else if (isActive) playerPause();
    else playerPlay();
  }

  // While a next lesson is offered, closing only cancels the autoplay. The early return keeps that
  // press from reaching the calls that pause and destroy the player.
  function close() {
    if (upNext) {
      miniAutoplayStore.getActions()?.cancel();
      return;
    }
    playerPause();
    destroyPlayer();
  }

  return (
    <View style={[styles.bar, { borderColor: palette.tabbarBorder, right: 12 + sideRailWidth, bottom }]}>
      <BlurView intensity={60} tint={scheme === 'dark' ? 'dark' : 'light'} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={palette.tabbarBg} style={[StyleSheet.absoluteFill, styles.untouchable]} />
      {/* Beside the other buttons, not around them: no button stands inside another. */}
      <Pressable
        role="button"
        aria-label={`Open player, ${upNext ? 'up next ' : ''}${shown.title}`}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
      <Picture
        source={[shown.thumbImageUrl, shown.imageUrl]}
        color={COLORS_V2.blue}
        style={[styles.artwork, styles.untouchable]}
      />
      <View style={[styles.texts, styles.untouchable]}>
        <StatusLine
          text={status}
          isCounting={isCounting}
          color={isCounting ? COLORS_V2.blue : palette.tabInactive}
        />
        <Text numberOfLines={1} style={[styles.title, { color: palette.cardTitle }]}>
          {shown.title}
        </Text>
      </View>
      <Pressable
        role="button"
        aria-label={buttonLabel}
        hitSlop={10}
        onPress={toggle}
        style={styles.buttonBox}
      >
        {isCounting && (
          <View style={StyleSheet.absoluteFill}>
            <ProgressRing
              size={46}
              strokeWidth={2.5}
              progress={fill}
              color={COLORS_V2.blue}
              trackColor={`${COLORS_V2.blue}40`}
            />
          </View>
        )}
        <View style={styles.button}>{isPause ? <PauseIcon size={18} /> : <PlayIcon size={18} />}</View>
      </Pressable>
      <Pressable
        role="button"
        aria-label={upNext ? 'Cancel autoplay and close player' : 'Close player'}
        hitSlop={{ top: 7, bottom: 7 }}
        onPress={close}
        style={styles.close}
      >
        <ClearIcon color={palette.tabInactive} />
      </Pressable>
      <MessageFoot height={bottom + MINI_PLAYER_HEIGHT} />
      <View style={[styles.track, styles.untouchable]}>
        <View style={[styles.fill, { width: `${progress * 100}%` }]} />
      </View>
    </View>
  );
}

/**
 * The button's box is 46 wide for the ring, but its margin of -4 on each side makes it take only
 * 38 in the row, so the ring appears without moving its neighbours. The hidden overflow cuts the
 * progress line at the bar's rounded corners.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 12,
    height: MINI_PLAYER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    paddingLeft: 9,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 22,
    overflow: 'hidden',
  },
  untouchable: { pointerEvents: 'none' },
  artwork: { width: 42, height: 42, borderRadius: 12 },
  texts: { flex: 1 },
  title: { marginTop: 2, fontFamily: FONT_FAMILY_V2.bold, fontSize: 13.5 },
  buttonBox: { width: 46, height: 46, margin: -4, alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS_V2.blue,
  },
  // The touch area, from the other button to the bar's edge. Only 24 points of it are seen.
  close: {
    width: 40,
    height: 44,
    marginLeft: -11,
    marginRight: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 2,
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  fill: { height: '100%', backgroundColor: COLORS_V2.blue },
});
