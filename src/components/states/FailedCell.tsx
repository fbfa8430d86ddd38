/*
 * Fills the place of content that failed to load with one large button that calls onRetry. The
 * same sentence is shown and handed to useAnnounced, so both have to come from one string.
 */
import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { FilledText } from '@/device/text/FilledText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * `what` lands in the middle of a sentence, so it starts in lower case and has no full stop.
 * `style` comes after the cell's own style and can override it, such as its minimum height of 256.
 */
type Props = {
  /** What could not be read: "your downloads". */
  what: string;
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Stands where something could not be read: that is not the same as having nothing. */
export function FailedCell({ what, onRetry, style, textStyle }: Props) {
  const text = `Couldn't load ${what}. Tap to try again.`;
  useAnnounced(text);
  return (
    <Pressable
      role="button"
      aria-live="polite"
      onPress={onRetry}
      style={({ pressed }) => [styles.cell, style, pressed && styles.pressed]}
    >
      <FilledText style={[styles.text, textStyle]}>{text}</FilledText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { minHeight: 256, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  text: { ...font.paragraph, textAlign: 'center', color: COLORS.white },
  pressed: { opacity: 0.6 },
});
