/*
 * Draws a header button of three dots that passes its press straight to the caller; since it shows
 * no text, `label` is what a screen reader has to go by.
 */
import { Pressable, StyleSheet } from 'react-native';

import { useKitTheme } from '../theme/ThemeProvider';
import { ThreeDotsIcon } from './icons';

type Props = { label: string; onPress: () => void; testID?: string };

/** Three dots at the right end of a header. */
export function HeaderMenuButton({ label, onPress, testID }: Props) {
  const { base } = useKitTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      testID={testID}
      hitSlop={12}
      onPress={onPress}
      style={styles.button}
    >
      <ThreeDotsIcon color={base} />
    </Pressable>
  );
}

/**
 * With the `hitSlop` of 12 on each side, the smallest area that takes a touch is 44 + 2 × 12 = 68
 * points square.
 */
const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
