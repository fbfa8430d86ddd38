/*
 * Draws two texts above a track that is filled as far as the session was heard.
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { formatTimeLeftLabel } from '@/utils/dateFormat';

/**
 * The percentage is used as it comes, for the text and for the width: 40 gives "40% complete" and
 * a track filled to 40%. Nothing is rounded or limited here, so the caller has to pass a whole
 * number from 0 to 100.
 */
type Props = { progressPercentage: number; secondsLeft: number };

/** How much of the session was heard, and how much is left. */
export const DailyProgress = ({ progressPercentage, secondsLeft }: Props) => (
  <View style={styles.block}>
    <View style={styles.texts}>
      <Text style={styles.text}>{`${progressPercentage}% complete`}</Text>
      <Text style={styles.text}>{formatTimeLeftLabel(secondsLeft)}</Text>
    </View>
    <View style={styles.track}>
      <View style={[styles.filled, { width: `${progressPercentage}%` }]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 8, marginHorizontal: 20, marginBottom: 20 },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { ...font.smallMedium, letterSpacing: 0.2, color: COLORS.greys.dark },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  filled: { height: 6, borderRadius: 3, backgroundColor: COLORS.blues.primary2 },
});
