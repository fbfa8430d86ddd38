/*
 * Lists each pillar with a coloured dot, its name and its percentage, in two centred rows. The
 * values come from the same function as the radar's, so colours, order and rounding agree between
 * the two.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { pillarValues } from './pillars';

/** The radar's five values by their full names. */
export function LearningPathLegend({ learningPath }: { learningPath?: LearningPath | RawLearningPath }) {
  // Without this check pillarValues would answer with zeros, and the legend would show 0% five
  // times.
  if (!learningPath) return null;
  const pillars = pillarValues(learningPath);
  // Five pillars are split into three and two. The rows never change places, so their index will
  // do as a key; a row that is too narrow wraps.
  return (
    <View style={styles.rows}>
      {[pillars.slice(0, 3), pillars.slice(3)].map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map(({ name, color, y }) => (
            <View key={name} style={styles.item}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Text numberOfLines={1} style={styles.value}>{`${y}%`}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8, marginHorizontal: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12, rowGap: 8 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.medium },
  value: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.white },
});
