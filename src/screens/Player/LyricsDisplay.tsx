/*
 * Shows a timed transcript as a scrolling column and keeps the active line in the middle. Each
 * render parses the text and lets the position pick the active index, which decides the look of
 * the lines by their distance from it. Lines report their layouts into a ref, and a delayed effect
 * reads them to scroll.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type LayoutRectangle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { getActiveLrcIndex, parseLrc } from '@/api/lessons/lrc';
import { BalancedText } from '@/device/text/BalancedText';
import { useStable } from '@/hooks/useStable';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { distanceFrom, lyricsLook } from './lyricsLook';

/**
 * When another line is spoken, the lines change their sizes first. The scrolling waits until their new heights are
 * known.
 */
const AFTER_MS = 80;

type Props = { lrcTranscript: string; positionMs: number };

/** The lesson's words. The line that is being spoken stands in the middle. */
export function LyricsDisplay({ lrcTranscript, positionMs }: Props) {
  const isStill = useReducedMotion();
  const scroll = useRef<ScrollView>(null);
  // A ref and not state, because only the delayed scroll reads the layouts and a new one needs no
  // render.
  const layouts = useRef(new Map<number, LayoutRectangle>());
  const [height, setHeight] = useState(0);
  const lines = parseLrc(lrcTranscript);
  const active = getActiveLrcIndex(lines, positionMs);

  // Does nothing until both the line's layout and the area's height are known. A line at y 600
  // that is 40 high, in an area 400 high, gives 600 + 20 - 200 = 420.
  const centre = useStable(() => {
    const line = layouts.current.get(active);
    if (line && height)
      scroll.current?.scrollTo({
        y: Math.max(0, line.y + line.height / 2 - height / 2),
        animated: !isStill,
      });
  });
  // A new active line or height cancels the pending scroll, so quick changes end in one scroll, to
  // the latest line.
  useEffect(() => {
    const timer = setTimeout(centre, AFTER_MS);
    return () => clearTimeout(timer);
  }, [centre, active, height]);

  // This return has to stay below the hooks, which must run in every render.
  if (!lines.length) return null;
  return (
    <ScrollView
      ref={scroll}
      style={styles.area}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      contentContainerStyle={{ paddingTop: height / 2, paddingBottom: height }}
    >
      {lines.map(({ text }, index) => {
        const { opacity, fontSize } = lyricsLook(distanceFrom(active, index));
        return (
          <Animated.View
            key={index}
            onLayout={({ nativeEvent }) => layouts.current.set(index, nativeEvent.layout)}
            style={[styles.line, { opacity }]}
          >
            <BalancedText
              style={[
                styles.text,
                { fontSize, lineHeight: fontSize * 1.6 },
                index === active && styles.spoken,
              ]}
            >
              {text}
            </BalancedText>
          </Animated.View>
        );
      })}
    </ScrollView>
  );
}

/**
 * Only the opacity changes gradually. The font size jumps, so the heights needn't be followed
 * through an animation.
 */
const styles = StyleSheet.create({
  area: { flex: 1, width: '100%' },
  line: {
    paddingHorizontal: 24,
    paddingVertical: 8,
    transitionProperty: 'opacity',
    transitionDuration: 350,
  } as object,
  text: { fontFamily: APP_FONTS.regular, textAlign: 'center', color: COLORS.white },
  spoken: { fontFamily: APP_FONTS.bold },
});
