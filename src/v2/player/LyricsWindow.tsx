import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { LrcLine } from '@/api/lessons/lrc';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { Artwork } from './Artwork';
import type { Playback } from './playback';
import { Transcript } from './Transcript';

const MAX_SIDE = 270;

type Props = { lines: readonly LrcLine[]; playback: Playback; color: PillarColor; imageUrls: string[] };

/** The transcript, or the artwork; a tap changes between them. */
export function LyricsWindow({ lines, playback, color, imageUrls }: Props) {
  const { width } = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const [wantsLyrics, setWantsLyrics] = useState(true);
  const hasLyrics = lines.length > 0;
  const side = Math.min(width - 48, height - 24, MAX_SIDE);

  return (
    <View style={styles.window} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {hasLyrics && wantsLyrics ? (
        <Animated.View key="lyrics" style={appearing}>
          {height > 0 && <Transcript lines={lines} playback={playback} height={height} />}
          {/* Over the text, not around it: a screen reader reads both. */}
          <Pressable
            role="button"
            aria-label="Show artwork"
            onPress={() => setWantsLyrics(false)}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      ) : (
        side > 0 && (
          <Animated.View key="artwork" style={[styles.middle, appearing]}>
            <Artwork side={side} color={color} imageUrls={imageUrls} />
            {hasLyrics && (
              <Pressable
                role="button"
                aria-label="Show lyrics"
                onPress={() => setWantsLyrics(true)}
                style={StyleSheet.absoluteFill}
              />
            )}
          </Animated.View>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, marginHorizontal: 20, overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

// Not in the style sheet: the browser's knows no such animations.
const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 280,
  animationFillMode: 'both',
} as const;
