/*
 * Draws the round play or pause button, and a variant that is wired to the audio engine. The plain
 * button knows nothing of playback and shows the flags it is given, so another player can supply
 * its own.
 */
import { use } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useCustomPlaybackState } from '@/playback/audioEngineHooks';
import { COLORS } from '@/theme/colors';
import { PauseIcon, PlayIcon } from '@/theme/icons/LineIcons';

/**
 * The button of 64 by 64 takes presses within 88 by 88.
 */
const AROUND = { top: 12, bottom: 12, left: 12, right: 12 };

type Props = { isPlaying: boolean; isBuffering: boolean; onPress: () => void };

/**
 * Buffering goes before playing: with both flags set, the spinner is shown. The label then still
 * says "Pause", since a press stops what is about to play.
 */
export const PlayerPlaybackIcon = ({ isPlaying, isBuffering, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={isPlaying || isBuffering ? 'Pause' : 'Play'}
    hitSlop={AROUND}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {isBuffering ? (
      <ActivityIndicator size="large" color={COLORS.white} />
    ) : isPlaying ? (
      <PauseIcon size={26} />
    ) : (
      <PlayIcon size={26} />
    )}
  </Pressable>
);

/** Follows the audio engine. */
export function AudioPlayerPlaybackIcon() {
  const { playerPlay, playerPause } = use(TrackPlayerContext);
  const state = useCustomPlaybackState();
  // Loading counts as buffering, so a press during either one pauses and doesn't call play again.
  const isBuffering = state === 'buffering' || state === 'loading';
  const isPlaying = state === 'playing';
  return (
    <PlayerPlaybackIcon
      isPlaying={isPlaying}
      isBuffering={isBuffering}
      onPress={isPlaying || isBuffering ? playerPause : playerPlay}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: 64,
    height: 64,
    marginHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  pressed: { opacity: 0.7 },
});
