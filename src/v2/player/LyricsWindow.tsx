import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { LrcLine } from '@/api/lessons/lrc';
import { useRises } from '@/hooks/useRises';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { Artwork } from './Artwork';
import type { Playback } from './playback';
import { Transcript } from './Transcript';

const MAX_SIDE = 270;
/** The free space above and below the artwork. */
const AROUND = 24;

type Props = { lines: readonly LrcLine[]; playback: Playback; color: PillarColor; imageUrls: string[] };

/** The transcript, or the artwork; a tap changes between them. */
export function LyricsWindow({ lines, playback, color, imageUrls }: Props) {
  const { width } = useWindowDimensions();
  // This size counts until the window is measured, so that the artwork is there from the start.
  const [height, setHeight] = useState(MAX_SIDE + AROUND);
  const [wantsLyrics, setWantsLyrics] = useState(true);
  const hasLyrics = lines.length > 0;
  const isRead = hasLyrics && wantsLyrics;
  // What is shown first, transcript or artwork, comes with the player. Only the other one fades in.
  const [isReadFirst] = useState(isRead);
  const entrance = useRises(isRead !== isReadFirst) > 0 && appearing;
  const side = Math.min(width - 48, height - AROUND, MAX_SIDE);

  return (
    <View style={styles.window} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {isRead ? (
        <Animated.View key="lyrics" style={[styles.whole, entrance]}>
          <Transcript lines={lines} playback={playback} />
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
          <Animated.View key="artwork" style={[styles.whole, styles.middle, entrance]}>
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
  whole: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
});

// Not in `StyleSheet.create`: that of react-native-web doesn't know Reanimated's animations.
const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 280,
  animationFillMode: 'both',
} as const;
