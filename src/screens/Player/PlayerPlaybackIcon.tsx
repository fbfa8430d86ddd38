import { use } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useCustomPlaybackState } from '@/playback/audioEngineHooks';
import { COLORS } from '@/theme/colors';

const AROUND = { top: 12, bottom: 12, left: 12, right: 12 };

type Props = { isPlaying: boolean; isBuffering: boolean; onPress: () => void };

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
    ) : (
      <Svg width={24} height={24} viewBox="0 0 24 24" fill={COLORS.white}>
        <Path
          d={
            isPlaying
              ? 'M6.500 4h2a1.500 1.500 0 0 1 1.500 1.500v13a1.500 1.500 0 0 1-1.500 1.500h-2A1.500 1.500 0 0 1 5 18.500v-13A1.500 1.500 0 0 1 6.500 4zM15.500 4h2A1.500 1.500 0 0 1 19 5.500v13a1.500 1.500 0 0 1-1.500 1.500h-2a1.500 1.500 0 0 1-1.500-1.500v-13A1.500 1.500 0 0 1 15.500 4z'
              : 'M7 5.200v13.600a1.300 1.300 0 0 0 2 1.100l10.700-6.800a1.300 1.300 0 0 0 0-2.200L9 4.100a1.300 1.300 0 0 0-2 1.100z'
          }
        />
      </Svg>
    )}
  </Pressable>
);

/** Follows the audio engine. */
export function AudioPlayerPlaybackIcon() {
  const { playerPlay, playerPause } = use(TrackPlayerContext);
  const state = useCustomPlaybackState();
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
