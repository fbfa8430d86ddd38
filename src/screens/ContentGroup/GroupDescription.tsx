/*
 * Shows a text cut to three lines, with a button that unfolds it when it is longer. An invisible
 * copy gives the full height and the cut text the folded one, and the button appears once both are
 * known and differ. A press then animates the window between the two heights.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { COLORS } from '@/theme/colors';
import { HIT_SLOP } from '@/theme/layout';
import { font } from '@/theme/text';

const UNFOLDING = { duration: 300 };

/**
 * Rounded so that tiny differences don't count as more text: 65.8 and 66.2 are both 66.
 */
const heightOf = ({ nativeEvent }: LayoutChangeEvent) => Math.round(nativeEvent.layout.height);

/** What a group is about: three lines, which unfold where there are more. */
export function GroupDescription({ text }: { text: string }) {
  const [whole, setWhole] = useState(0);
  const [folded, setFolded] = useState(0);
  const [isExpanded, setExpanded] = useState(false);
  // Whether the text is cut to three lines. While it folds up it stays whole, and is cut at the end of that.
  const [isCut, setCut] = useState(true);
  // At 0 the text takes the height that it needs.
  const height = useSharedValue(0);
  const unfolding = useAnimatedStyle(() => ({ height: height.get() || 'auto' }));

  // isExpanded still holds the value from before the press in here, so its true branch is the one
  // that folds up.
  function toggle() {
    setExpanded(!isExpanded);
    if (isExpanded) {
      // An animation starts from the current value, and 0 stands for automatic height, so the real
      // height must be put in first. With 200 whole and 66 folded, folding starts at 200, or at
      // 120 if the unfolding was caught there.
      height.set(height.get() || whole);
      // isOver is false when another press interrupts the animation, so the text isn't cut
      // halfway. The callback runs on the UI thread, hence the detour to set React state.
      height.set(withTiming(folded, UNFOLDING, (isOver) => isOver && scheduleOnRN(setCut, true)));
    } else {
      // The full text has to be there before the window grows, or it would open onto empty space.
      setCut(false);
      height.set(height.get() || folded);
      height.set(withTiming(whole, UNFOLDING, (isOver) => isOver && height.set(0)));
    }
  }

  return (
    <>
      {!whole && (
        <Text aria-hidden style={[styles.text, styles.copy]} onLayout={(event) => setWhole(heightOf(event))}>
          {text}
        </Text>
      )}
      <Animated.View style={[styles.window, unfolding]}>
        <Text
          numberOfLines={isCut ? 3 : undefined}
          onLayout={(event) => isCut && setFolded(heightOf(event))}
          style={styles.text}
        >
          {text}
        </Text>
      </Animated.View>
      {!!folded && whole > folded && (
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

/**
 * The copy's 16 at each side matches the padding of GroupHead's texts. With another width the
 * lines would break elsewhere and the measured height would be wrong.
 */
const styles = StyleSheet.create({
  copy: { position: 'absolute', left: 16, right: 16, opacity: 0, pointerEvents: 'none' },
  window: { overflow: 'hidden' },
  text: { ...font.paragraphSpacedOut, color: COLORS.greys.medium },
  toggle: { alignSelf: 'flex-start' },
  toggleText: { ...font.smallBold, color: COLORS.golds.dark },
  pressed: { opacity: 0.6 },
});
