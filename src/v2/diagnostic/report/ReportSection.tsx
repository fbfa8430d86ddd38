/*
 * Frames a part of the report: a ruled head with the title and an optional aside, then the
 * children below it.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * The aside is any node and takes no space when it is left out.
 */
type Props = PropsWithChildren<{ title: string; /** At the right of the title. */ aside?: ReactNode }>;

export function ReportSection({ title, aside, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {aside}
      </View>
      {children}
    </View>
  );
}

/**
 * The head may wrap: an aside too wide to fit beside the title drops to a row below it, 8 apart,
 * and the border stays under both.
 */
const useStyles = themed(({ palette, tokens }) => ({
  section: { marginTop: 44 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 8,
    marginBottom: 18,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: palette.rpSecHeadBorder,
  },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
    color: palette.rpSecHead,
  },
}));
