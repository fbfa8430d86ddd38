/*
 * Shows the loaded lesson in a bar with buttons to jump back, play or pause, and jump forward. The
 * track player context supplies the lesson and the commands, and the playback state decides which
 * icon, label and command the middle button has. Pressing the lesson's part opens the full player
 * with the same lesson and collection. While nothing is loaded, the bar renders nothing.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { LargeActivityIndicator } from '@/components/states/indicators';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useCustomPlaybackState } from '@/playback/audioEngineHooks';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { PauseIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { CHIN_HEIGHT_TRIMMED_STRICT } from '@/theme/layout';
import { font } from '@/theme/text';
import { JumpIcon } from './transportIcons';

type Props = {
  /** For screens without tabs: keeps the bar clear of the system's own one at the bottom. */
  addChinPadding?: boolean;
  /**
   * Leaves out the picture and title, and with them the bar's way into the full player.
   */
  showControlsOnly?: boolean;
};

/**
 * Only 6 at the sides, because the controls lie 12 apart: 6 + 6 = 12, so neighbouring touch areas
 * meet without overlapping. Each is 44 wide and 56 high.
 */
const AROUND = { top: 12, bottom: 12, left: 6, right: 6 };

/** The lesson that is loaded, at the foot of the older screens. */
export function MiniPlayer({ addChinPadding, showControlsOnly }: Props) {
  const { currentlyPlaying, playerMove, playerPlay, playerPause } = use(TrackPlayerContext);
  const { initializePlayer } = usePlayerNavigation();
  const state = useCustomPlaybackState();
  // Must stay below the hooks: React needs the same hooks in the same order on each render, also
  // when nothing is loaded.
  if (!currentlyPlaying) return null;

  const { lesson, collection } = currentlyPlaying;
  const isPlaying = state === 'playing';
  // Both states show the spinner in place of the play or pause icon, but the button under it stays
  // pressable.
  const isWaiting = state === 'buffering' || state === 'loading';
  // Buffering counts as playing for the button, so a press can still stop it. While `loading`, the
  // same spinner is labelled Play and a press calls `playerPlay`.
  const canPause = isPlaying || state === 'buffering';
  // A plain function that returns an element, called as `jump('forward')`. As a component defined
  // in here it would be a new type on each render, and React would mount its button afresh every
  // time.
  const jump = (direction: 'forward' | 'backward') => (
    <Pressable
      role="button"
      aria-label={direction === 'forward' ? 'Forward 15 seconds' : 'Back 15 seconds'}
      hitSlop={AROUND}
      onPress={() => playerMove(direction)}
      style={({ pressed }) => [styles.control, pressed && styles.pressed]}
    >
      <JumpIcon direction={direction} />
    </Pressable>
  );

  // The chin padding sits on the outer view, so the row inside keeps its height of 60 and the
  // bar's background reaches down behind the system's own bar.
  return (
    <View style={[styles.bar, addChinPadding && styles.aboveChin]}>
      <View style={styles.row}>
        {!showControlsOnly && (
          <Pressable
            role="button"
            aria-label={`Open player: ${lesson.title}`}
            onPress={() => void initializePlayer(lesson, 'mini_player', collection)}
            style={({ pressed }) => [styles.lesson, pressed && styles.pressed]}
          >
            <CustomImage url={lesson.thumbImageUrl} color={COLORS.black} style={styles.picture} />
            <View style={styles.texts}>
              <Text style={styles.status}>{isPlaying ? 'Currently playing' : 'Continue listening'}</Text>
              <Text numberOfLines={2} style={styles.title}>
                {lesson.title}
              </Text>
            </View>
          </Pressable>
        )}
        <View style={styles.controls}>
          {jump('backward')}
          <Pressable
            role="button"
            aria-label={canPause ? 'Pause' : 'Play'}
            hitSlop={AROUND}
            onPress={canPause ? playerPause : playerPlay}
            style={({ pressed }) => [styles.control, pressed && styles.pressed]}
          >
            {isWaiting && <LargeActivityIndicator />}
            {!isWaiting && (isPlaying ? <PauseIcon size={26} /> : <PlayIcon size={28} />)}
          </Pressable>
          {jump('forward')}
        </View>
      </View>
    </View>
  );
}

/**
 * The row's `flex-end` matters when only the controls are shown; otherwise the lesson's `flex: 1`
 * takes up the free width and pushes them to the right.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: COLORS.blues.darker },
  aboveChin: { paddingBottom: CHIN_HEIGHT_TRIMMED_STRICT },
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingHorizontal: 12,
  },
  lesson: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 44, height: 44, borderRadius: 8 },
  texts: { flex: 1 },
  status: { ...font.verySmall, letterSpacing: 0.4, color: COLORS.blues.light },
  title: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.white },
  controls: { flexDirection: 'row', gap: 12 },
  control: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
