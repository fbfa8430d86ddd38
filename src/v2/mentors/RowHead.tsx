/*
 * Sets a level-two heading and optional extras on one text baseline, pushed to opposite ends of
 * the row.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Heads a row of the tab; `children` stand at its end. */
export function RowHead({ title, children }: { title: string; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.head}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * `flexShrink` lets a long title wrap instead of pushing the children out of the row. Without
 * children the title simply stays at the start.
 */
const useStyles = themed(({ palette }) => ({
  head: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 26,
    paddingHorizontal: 20,
    paddingBottom: 14,
  },
  title: { flexShrink: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 20, color: palette.mentorsRowHeadText },
}));
