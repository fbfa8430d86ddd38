/*
 * Lays out one pillar with an arrow, its score out of ten, a coloured tag and a lead text,
 * followed by whatever the caller nests in it. A single flag chooses between the look of a
 * strength and that of a weak spot.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { DiagPillar } from '@/v2/lib/diagnostic/pillars';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useReportStyles } from './reportStyles';

type Props = PropsWithChildren<{
  p: DiagPillar;
  /** From 0 to 1. */
  v: number;
  /** The member's best pillar; else the lowest. */
  isStrength?: boolean;
  /**
   * Rendered inside a Text, so it may hold strings and nested text such as bold parts. Larger
   * content belongs in the children, which come below and outside that Text.
   */
  lead: ReactNode;
}>;

/** A pillar that the report has something to say about. */
export function PillarAdvice({ p, v, isStrength = false, lead, children }: Props) {
  const styles = useStyles();
  const shared = useReportStyles();
  const { palette } = useV2Theme();
  // The five values are taken by position, so both branches must list them in the same order:
  // arrow, arrow colour, tag, tag text colour, tag background.
  const [arrow, color, tag, tagText, tagBg] = isStrength
    ? ['▲', palette.rpRecDirUp, 'YOUR STRENGTH', palette.rpRecTagUpText, palette.rpRecTagUpBg]
    : ['▼', palette.rpRecDirDown, 'LOW-HANGING FRUIT', palette.rpRecTagDownText, palette.rpRecTagDownBg];
  return (
    <View style={!isStrength && styles.second}>
      <View style={styles.head}>
        <Text style={[styles.arrow, { color }]}>{arrow}</Text>
        <Text numberOfLines={1} style={styles.pillar}>
          {`${p.label} · ${(v * 10).toFixed(1)}/10`}
        </Text>
        <Text style={[styles.tag, { color: tagText, backgroundColor: tagBg }]}>{tag}</Text>
      </View>
      <Text style={[shared.lead, styles.lead]}>{lead}</Text>
      {children}
    </View>
  );
}

/**
 * `second` adds a divider and space above the block that isn't the strength, which suits it to
 * standing below the strength. The tag needs `overflow: 'hidden'` because iOS otherwise doesn't
 * clip a Text's background to its rounded corners.
 */
const useStyles = themed(({ palette, tokens }) => ({
  second: {
    marginTop: 32,
    paddingTop: 28,
    borderTopWidth: 1,
    borderTopColor: palette.rpSecHeadBorder,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  arrow: { fontSize: tokens.rpSmall },
  pillar: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpLead,
    color: palette.rpRecLeadBold,
  },
  tag: {
    paddingVertical: 4,
    paddingHorizontal: 9,
    borderRadius: 11,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro - 1,
    letterSpacing: 0.6,
  },
  lead: { marginTop: 8 },
}));
