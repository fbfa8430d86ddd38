/*
 * Draws a card that shows the week's goal as a sentence, a "done / target" figure and a bar with
 * one part for each session asked for. The component keeps no state: both numbers come from its
 * caller, and the styles follow the colour scheme through `drawerColors`.
 */
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors, GOLD } from './drawerColors';

/** How many sessions this week asks for, and how many are done. */
export function WeeklyObjective({ count, target }: { count: number; target: number }) {
  const styles = useStyles();
  // Sessions beyond the target are cut off: a count of 7 with a target of 5 reads "5 / 5" and
  // fills five parts. With a count of 2, the parts at index 0 and 1 are filled and the other three
  // show the track.
  const done = Math.min(count, target);
  return (
    <View style={styles.card}>
      <Text style={styles.kicker}>WEEKLY OBJECTIVE</Text>
      <View style={styles.row}>
        <Text style={styles.text}>{`Finish ${target} sessions this week!`}</Text>
        <Text style={styles.count}>{`${done} / ${target}`}</Text>
      </View>
      <View style={styles.bar}>
        {Array.from({ length: target }, (_, index) => (
          <View key={index} style={[styles.part, index < done && styles.done]} />
        ))}
      </View>
    </View>
  );
}

/**
 * `done` holds nothing but a background and stands after `part` in the style list, so it replaces
 * the track colour and keeps the shape.
 */
const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    card: {
      alignSelf: 'stretch',
      gap: 10,
      marginTop: 14,
      padding: 16,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: colors.goldEdge,
      backgroundColor: colors.goldBox,
    },
    kicker: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 11, letterSpacing: 1.1, color: colors.gold },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
    text: { flex: 1, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: colors.title },
    count: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: colors.gold },
    bar: { flexDirection: 'row', gap: 6 },
    part: { flex: 1, height: 7, borderRadius: 4, backgroundColor: colors.track },
    done: { backgroundColor: GOLD },
  };
});
