import { useState } from 'react';
import { Pressable, StyleSheet, Text, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { COLORS } from '@/theme/colors';
import { HIT_SLOP } from '@/theme/layout';
import { font } from '@/theme/text';

const LINES = 3;
const THREE_LINES = LINES * (font.paragraphSpacedOut.lineHeight ?? 0);
const UNFOLDING = { duration: 300 };

type Props = {
  text: string;
  /** A text with fewer characters that stays below three lines has nothing to unfold. */
  longFrom: number;
};

/** What a group is about: three lines, and the rest on demand. */
export function GroupDescription({ text, longFrom }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  // The text is whole until it has folded up again.
  const [isCut, setCut] = useState(true);
  const [hasToggle, setHasToggle] = useState(true);
  const [heights, setHeights] = useState({ cut: 0, whole: 0 });
  const height = useSharedValue<number | undefined>(undefined);
  const unfolding = useAnimatedStyle(() => ({ height: height.get() }));

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const measured = Math.round(layout.height);
    if (isCut) {
      setHeights({ cut: measured, whole: measured });
      height.set(measured);
      if (measured < THREE_LINES && text.length < longFrom) setHasToggle(false);
    } else {
      setHeights({ ...heights, whole: measured });
      if (isExpanded) height.set(withTiming(measured, UNFOLDING));
    }
  }

  function toggle() {
    setExpanded(!isExpanded);
    if (isExpanded)
      height.set(
        withTiming(heights.cut, UNFOLDING, (isOver) => {
          if (isOver) scheduleOnRN(setCut, true);
        }),
      );
    else if (isCut) setCut(false);
    else height.set(withTiming(heights.whole, UNFOLDING));
  }

  return (
    <>
      <Animated.View style={[styles.window, unfolding]}>
        <Text numberOfLines={isCut ? LINES : undefined} onLayout={measure} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
      {hasToggle && (
        <Pressable
          role="button"
          aria-expanded={isExpanded}
          hitSlop={HIT_SLOP.default}
          onPress={toggle}
          style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
        >
          <Text style={styles.toggleText}>{isExpanded ? 'READ LESS' : 'READ MORE'}</Text>
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  text: { ...font.paragraphSpacedOut, color: COLORS.greys.medium },
  toggle: { alignSelf: 'flex-start', marginTop: 8 },
  toggleText: { ...font.smallBold, color: COLORS.golds.dark },
  pressed: { opacity: 0.6 },
});
