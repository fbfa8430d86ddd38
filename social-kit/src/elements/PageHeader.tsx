/*
 * Lays out a header row with a one-line title between two side boxes and a line below. What stands
 * in the sides is up to the caller.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = { title: string; left: ReactNode; right?: ReactNode };

/** The top of a page that the navigator gives no header. */
export function PageHeader({ title, left, right }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={[styles.side, styles.left]}>{left}</View>
      <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

/**
 * Both sides keep at least 56 points even when empty, which holds the title in the middle. A wider
 * side shifts it: with 56 on the left and 80 on the right, its centre moves 12 points left.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  side: { minWidth: 56, minHeight: 48, justifyContent: 'center' },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, fontFamily: FONTS.semibold, fontSize: 17, textAlign: 'center', color: colors.base },
}));
