/*
 * Draws a row that starts the session of the day again when pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * Without `onPress` the row is still drawn but disabled, so callers that want it gone have to
 * leave it out themselves. The arrow is hidden from screen readers, which would otherwise read the
 * sign along with the text.
 */
export const DailySessionReplayRow = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    role="button"
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View aria-hidden style={styles.circle}>
      <Text style={styles.arrow}>↻</Text>
    </View>
    <Text style={styles.text}>{"Replay today's session"}</Text>
  </Pressable>
);

/**
 * The circle's radius is half of its 28 points; change them together.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: RADIUS.regular,
    borderColor: 'rgba(255, 255, 255, 0.2)',
  },
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  arrow: { fontSize: 16, lineHeight: 20, color: COLORS.white },
  text: { ...font.paragraphMedium, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
