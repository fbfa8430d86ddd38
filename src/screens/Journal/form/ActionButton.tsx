/*
 * Draws a round button at the lower right that floats above the content and rises with the
 * keyboard. It only shows the kind it is given; what a press does is up to the form.
 */
import { Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useKeyboardHeight } from '@/device/scrolling/useKeyboardHeight';
import { COLORS } from '@/theme/colors';

/**
 * Both ways to finish have the same label and tick and differ in colour alone. An unfinished last
 * question can still be left, the grey tick only shows that it is empty.
 */
const kinds = {
  forward: { label: 'Next', path: 'M5 12h14M13 6l6 6-6 6', color: COLORS.greys.veryDark },
  finished: { label: 'Finish', path: 'M5 12.5l4.7 4.7L19 7.5', color: COLORS.green.primary },
  unfinished: { label: 'Finish', path: 'M5 12.5l4.7 4.7L19 7.5', color: COLORS.greyV2 },
};

/** The way on, in reach of the thumb. */
export function ActionButton({ kind, onPress }: { kind: keyof typeof kinds; onPress: () => void }) {
  // A keyboard of 300 puts the button at 316, a gap of 16 above it. With a height of 0 it rests at
  // 50.
  const keyboardHeight = useKeyboardHeight();
  const { label, path, color } = kinds[kind];
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.disc,
        { bottom: keyboardHeight ? keyboardHeight + 16 : 50 },
        pressed && styles.pressed,
      ]}
    >
      <Svg width={26} height={26} viewBox="0 0 24 24" fill="none">
        <Path d={path} stroke={color} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    right: 16,
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: COLORS.white,
  },
  pressed: { opacity: 0.8 },
});
