/*
 * Explains the calendar's marks with sample days, drawn by the same `DayBox` component that is
 * imported from the journal, so that each sample carries a single mark beside its text.
 */
import { StyleSheet, Text, View } from 'react-native';

import { DayBox } from '@/screens/Journal/DayBox';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';

/**
 * One flag a row, so no sample mixes two marks. The texts serve as React keys and must stay
 * distinct.
 */
const rows = [
  { text: '= journal entry', entries: { hasJournal: true } },
  { text: '= reflection', entries: { hasReflection: true } },
  { text: '= session notes', entries: { hasNote: true } },
];

/** What the marks of the days mean. */
export const Legend = () => (
  <View style={styles.legend}>
    {rows.map(({ text, entries }) => (
      <View key={text} style={styles.row}>
        <DayBox number="21" entries={entries} />
        <Text style={styles.text}>{text}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  legend: { alignSelf: 'center', gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { ...AppStylesCSS.font.paragraph, color: COLORS.greyV2 },
});
