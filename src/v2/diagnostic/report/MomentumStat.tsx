/*
 * A small card with a label at the top and a figure with its unit or note at the bottom. It
 * compares nothing itself: the caller passes the finished value and says whether the card is to be
 * dimmed.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  label: string;
  /**
   * Placed inside a Text, so it should be a string or something that can be nested in text.
   */
  value: ReactNode;
  sub: string;
  /** There is nothing to compare with yet. */ muted?: boolean;
};

/**
 * `muted` only changes the opacity; value and note are drawn as given, so the caller must also
 * pass a placeholder such as a dash.
 */
export function MomentumStat({ label, value, sub, muted = false }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.card, muted && styles.muted]}>
      <Text style={styles.label}>{label}</Text>
      <View>
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
        <Text numberOfLines={1} style={styles.sub}>
          {sub}
        </Text>
      </View>
    </View>
  );
}

/**
 * `flex: 1` gives cards in one row equal widths, and `space-between` keeps the figures at the
 * bottom even where a label wraps.
 */
const useStyles = themed(({ palette, tokens, bucket }) => ({
  card: {
    flex: 1,
    minHeight: 112,
    justifyContent: 'space-between',
    padding: bucket === 'compact' ? 10 : 13,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.rpMstatBorder,
    backgroundColor: palette.rpMstatBg,
  },
  muted: { opacity: 0.45 },
  label: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: tokens.rpMicro,
    lineHeight: tokens.rpMicro + 5,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: palette.rpMstatLabel,
  },
  value: { fontFamily: FONT_FAMILY_V2.bold, fontSize: tokens.rpHead, color: palette.rpMstatValue },
  sub: {
    marginTop: 2,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: tokens.rpMicro,
    color: palette.rpMstatSub,
  },
}));
