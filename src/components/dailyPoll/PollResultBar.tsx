/*
 * Draws one option's result as a row that is filled from the left in proportion to its percentage.
 * The fill is positioned absolutely and comes first, so that the texts are painted over it.
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = { label: string; percentage: number; isSelected: boolean };

/**
 * The fill's width is kept within 0 and 100, while the text at the right prints the percentage as
 * it was passed. The member's own option has the mark above its label, so the label gets one line
 * instead of two to fit the bar's fixed height.
 */
export const PollResultBar = ({ label, percentage, isSelected }: Props) => (
  <View style={[styles.bar, isSelected && styles.own]}>
    <View
      style={[
        styles.filled,
        {
          width: `${Math.min(Math.max(percentage, 0), 100)}%`,
          backgroundColor: isSelected ? COLORS.blues.medium : COLORS.blues.steel,
        },
      ]}
    />
    <View style={styles.texts}>
      {isSelected && <Text style={styles.mark}>Your position</Text>}
      <Text numberOfLines={isSelected ? 1 : 2} style={styles.label}>
        {label}
      </Text>
    </View>
    <Text style={styles.share}>{`${percentage}%`}</Text>
  </View>
);

/**
 * The bar's `overflow: 'hidden'` cuts the square corners of the fill to its own rounded ones.
 */
const styles = StyleSheet.create({
  bar: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    paddingHorizontal: 16,
    borderRadius: RADIUS.regular,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  own: { borderWidth: 1.5, borderColor: COLORS.blue },
  filled: { position: 'absolute', top: 0, left: 0, bottom: 0 },
  texts: { flex: 1 },
  mark: {
    ...font.verySmallBold,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: COLORS.blues.light,
  },
  label: { ...font.paragraphMediumAlternative, lineHeight: 19, color: COLORS.white },
  share: { ...font.paragraphBold, color: COLORS.white },
});
