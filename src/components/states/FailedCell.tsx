import { Pressable, StyleSheet, Text } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = {
  /** What could not be read: "your downloads". */
  what: string;
  onRetry: () => void;
};

/** Stands where something could not be read: that is not the same as having nothing. */
export const FailedCell = ({ what, onRetry }: Props) => (
  <Pressable
    role="button"
    onPress={onRetry}
    style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
  >
    <Text style={styles.text}>{`Couldn't load ${what}. Tap to try again.`}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  cell: { minHeight: 256, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  text: { ...font.paragraph, textAlign: 'center', color: COLORS.white },
  pressed: { opacity: 0.6 },
});
