/*
 * Wraps its children in a rounded, bordered box with colours from the theme. The padding is 18 in
 * the `compact` bucket and 22 otherwise, so content should add no outer padding.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { themed } from '@/v2/theme/themed';

/** The surface on which everything below the player's controls stands. */
export function PlayerCard({ children }: PropsWithChildren) {
  const styles = useStyles();
  return <View style={styles.card}>{children}</View>;
}

const useStyles = themed(({ palette, bucket }) => ({
  card: {
    padding: bucket === 'compact' ? 18 : 22,
    borderWidth: 1,
    borderRadius: 26,
    borderColor: palette.playerCardBorder,
    backgroundColor: palette.playerCardBg,
  },
}));
