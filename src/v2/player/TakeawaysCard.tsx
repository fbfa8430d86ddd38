/*
 * Lists a lesson's takeaways as numbered rows under a heading with their count, and sets the
 * children below them behind a dividing line. Without takeaways the children stand alone in the
 * same kind of card.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { counted } from '@/utils/counted';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { PlayerCard } from './PlayerCard';

/** What the lesson leaves its listeners with, and below it what they write themselves. */
export function TakeawaysCard({
  takeaways,
  children,
}: {
  /**
   * Shown in the given order and numbered from 1. The position is also the key, so a row has no
   * identity beyond its place.
   */
  takeaways: readonly string[];
  children: ReactNode;
}) {
  const styles = useStyles();
  // The `notes` view is left out as well, because its line and spacing only serve to part the
  // children from a list above.
  if (!takeaways.length) return <PlayerCard>{children}</PlayerCard>;
  return (
    <PlayerCard>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Key Takeaways
        </Text>
        <Text style={styles.count}>{counted(takeaways.length, 'item')}</Text>
      </View>
      {takeaways.map((text, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.ruled]}>
          <View style={styles.badge}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
      <View style={styles.notes}>{children}</View>
    </PlayerCard>
  );
}

/**
 * `ruled` starts at the second row, so lines lie only between rows. The text's top padding of 2
 * puts the middle of its first line at 2 + 22 / 2 = 13, level with the middle of the 26 high
 * badge. The badge's ground appends `29` as alpha, about 16%, so `COLORS_V2.blue` has to be a
 * six-digit hex colour.
 */
const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginBottom: 6 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.playerSheetHeadBold },
  count: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.playerCardEyebrow },
  row: { flexDirection: 'row', gap: 14, paddingVertical: 14 },
  ruled: { borderTopWidth: 1, borderTopColor: palette.playerTakeBorder },
  badge: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLORS_V2.blue}29`,
  },
  number: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 12.5, color: palette.profileAllText },
  text: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 22,
    paddingTop: 2,
    color: palette.playerTakeText,
  },
  notes: {
    marginTop: 8,
    paddingTop: 20,
    borderTopWidth: 1,
    borderTopColor: palette.playerNotesBorder,
  },
}));
