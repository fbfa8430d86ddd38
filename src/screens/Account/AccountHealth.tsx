/*
 * Draws the card that offers to connect the health store. It holds no state: the parent decides
 * when it is shown and what a press does.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { healthStore } from '@/device/health';
import { COLORS } from '@/theme/colors';
import { HealthIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * Chosen once, when the module is loaded. A store with any name but 'appleHealth' is shown as
 * Google Fit.
 */
const APP = healthStore.name === 'appleHealth' ? 'Apple Health' : 'Google Fit';

/** Invites to let finished sessions count in the phone's health store. */
export const AccountHealth = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label="Connect Mindful Minutes"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.row}>
      <HealthIcon size={36} color={COLORS.white} />
      <View style={styles.texts}>
        <Text style={styles.title}>Mindful Minutes</Text>
        <Text style={styles.subtitle}>{`Track your daily sessions in the ${APP} app`}</Text>
      </View>
    </View>
    <Gradient colors={[COLORS.blues.primary, COLORS.newBlue]} angle={90} style={styles.connect}>
      <Text style={styles.connectText}>Connect</Text>
    </Gradient>
  </Pressable>
);

/**
 * `flex: 1` keeps the texts in the width left beside the icon, so that long ones wrap. `overflow`
 * cuts the gradient to its rounded ends, whose radius of 22 is half the height.
 */
const styles = StyleSheet.create({
  card: {
    gap: 16,
    margin: 16,
    padding: 16,
    borderRadius: RADIUS.big,
    backgroundColor: COLORS.greys.veryDark,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  title: { ...font.h4Bold, color: COLORS.white },
  subtitle: { ...font.paragraphAlternative, color: COLORS.greys.medium },
  connect: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    overflow: 'hidden',
  },
  connectText: { ...font.button.default, color: COLORS.white },
  pressed: { opacity: 0.8 },
});
