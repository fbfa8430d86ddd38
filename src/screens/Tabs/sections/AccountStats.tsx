/*
 * Shows when the member joined, the days since then and three totals from the profile. Gaining
 * focus asks the profile context for a refresh, and new figures arrive through that same context.
 * The block is drawn even before there is a profile.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { Section } from '@/components/sections/Section';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useClock } from '@/device/clock/useClock';
import { useToday } from '@/hooks/useToday';
import { COLORS } from '@/theme/colors';
import { AwardIcon } from '@/theme/icons/LineIcons';
import { SessionIcon, SunIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { daysSinceRegister, format, parseDateToStringWithFormat } from '@/utils/dateFormat';

/** How long the member has been here, and what they have done since. */
export function AccountStats() {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const isFocused = useIsFocused();
  // An effect event keeps refreshProfile out of the dependencies. If that function changed with
  // the profile, depending on it would let each refresh set off the next.
  const refresh = useEffectEvent(() => void refreshProfile('getFreshStats'));
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);

  // Without a profile both are undefined. The badge then shows today as the joining date and 0
  // days, and the three figures show 0.
  const { stats, createdAtDate } = currentProfile ?? {};
  const today = useToday();
  // The count depends on the current time, so it is read through the clock hook instead of being
  // fixed by the profile. Where no days can be told it becomes 0.
  const days = useClock(() => daysSinceRegister(createdAtDate) ?? 0);
  const joined = parseDateToStringWithFormat(createdAtDate ?? today, format.shortMonthDayYear);
  const figures = [
    { label: 'Total Sessions', Icon: SessionIcon, value: stats?.finishedContent },
    { label: 'Daily Lessons', Icon: SunIcon, value: stats?.finishedDailyLessons },
    { label: 'Highest Streak', Icon: AwardIcon, value: stats?.longestStreak },
  ];
  return (
    <Section style={styles.block}>
      <Text style={styles.badge}>{`Joined in ${joined} • ${days} Duzeru days`}</Text>
      <View style={styles.figures}>
        {figures.map(({ label, Icon, value }) => (
          <View key={label} style={styles.figure}>
            <View style={styles.numberLine}>
              <Icon size={22} color={COLORS.golds.dark} />
              <Text style={styles.number}>{value || 0}</Text>
            </View>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </Section>
  );
}

/**
 * Each figure has flex 1, so the three columns stay equally wide however many digits a number has.
 */
const styles = StyleSheet.create({
  block: { gap: 16, paddingHorizontal: 16 },
  badge: { ...font.small, letterSpacing: 0.2, textAlign: 'center', color: COLORS.greys.medium },
  figures: { flexDirection: 'row', justifyContent: 'space-evenly' },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  numberLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  number: { ...font.h2Bold, color: COLORS.golds.dark },
  label: { ...font.small, letterSpacing: 0.2, color: COLORS.white },
});
