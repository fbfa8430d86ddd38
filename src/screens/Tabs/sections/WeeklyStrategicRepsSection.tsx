/*
 * Draws the week's progress from the `weeklyReps` of the profile context as a badge, a line with
 * the aim and a row of pills. The whole card is one button that reports the tap and then opens the
 * daily sessions. Without `weeklyReps` nothing is drawn.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { DISTANCE_BETWEEN_SECTIONS } from '@/components/sections/Section';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/** How many of the week's lessons are done. Leads to the daily sessions. */
export function WeeklyStrategicRepsSection() {
  const navigation = useNavigation();
  const { sendEvent } = use(AnalyticsContext);
  const { weeklyReps } = use(ProfileContext);
  if (!weeklyReps) return null;

  const { target } = weeklyReps;
  // Capped, so that 7 done of 5 reads "5/5"; the event reports the capped number too. With 3 of 5,
  // the pills at index 0 to 2 are filled and two stay pale.
  const count = Math.min(weeklyReps.count, target);

  function open() {
    // Not awaited, so the navigation doesn't wait for the analytics.
    void sendEvent(EVENTS.weekly_rep_card_tap({ count, target }));
    navigation.navigate('DailyKelo');
  }

  return (
    <Pressable role="button" onPress={open} style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
      <View style={styles.badge}>
        <Text style={styles.badgeText}>{`${count}/${target}`}</Text>
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>Weekly Strategic Reps</Text>
        <Text style={styles.aim}>{`Complete ${target} this week`}</Text>
        <View style={styles.pills}>
          {Array.from({ length: target }, (_, index) => (
            <View key={index} style={[styles.pill, index < count && styles.done]} />
          ))}
        </View>
      </View>
      <Text style={styles.start}>{'Start >'}</Text>
    </Pressable>
  );
}

/**
 * The card isn't wrapped in a `Section`, so it brings the distance to the next one itself. The
 * border appends `33` as the alpha of an eight-digit hex color, about 20%, which works only while
 * `primary2` is written with six digits. The badge is round because its radius is half of 52, and
 * the pills share the width equally whatever the target.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: DISTANCE_BETWEEN_SECTIONS,
    padding: 16,
    borderWidth: 1,
    borderRadius: RADIUS.big,
    borderColor: `${COLORS.blues.primary2}33`,
    backgroundColor: COLORS.greys.veryDark,
  },
  pressed: { opacity: 0.8 },
  badge: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 26,
    borderColor: COLORS.blues.primary2,
  },
  badgeText: { ...font.smallBold, color: COLORS.blues.primary2 },
  texts: { flex: 1 },
  title: { ...font.paragraphBold, color: COLORS.white },
  aim: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.medium },
  pills: { flexDirection: 'row', gap: 4, marginTop: 8 },
  pill: { flex: 1, height: 4, borderRadius: 2, backgroundColor: COLORS.blues.primaryDisabled },
  done: { backgroundColor: COLORS.blues.primary2 },
  start: { ...font.paragraphBold, color: COLORS.blues.primary2 },
});
