/*
 * Heads the journal with the shown day, a button to the date picker and the strip of its week. The
 * date comes from the parent and is used for the title and the month, while StripCalendar reads
 * the selected day from JournalingContext itself. Both have to be the same day, or the title and
 * the strip would disagree; JournalTabSection passes the one from the context.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import Svg, { Path } from 'react-native-svg';

import { AccountNavigationButton } from '@/components/frame/AccountNavigationButton';
import { AppTabsHeader } from '@/components/frame/AppTabsHeader';
import { useToday } from '@/hooks/useToday';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { getStartOfLocalDay, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { StripCalendar } from './StripCalendar';

/** Which day is shown, and the ways to others. */
export function JournalTabHeader({ date }: { date: Date }) {
  const { navigate } = useNavigation();
  // The date is brought to the start of its local day first, so the hour it carries makes no
  // difference. At 15:00 today it still counts as today.
  const isToday = getStartOfLocalDay(date) === useToday();
  // Stands on the button and opens its spoken label, so that both name the same month. For the
  // fifth of March the title gives day, short month and year, the button just the month.
  const month = parseDateToStringWithFormat(date, 'MMMM');
  return (
    <View style={styles.header}>
      <AppTabsHeader title={isToday ? 'Today' : parseDateToStringWithFormat(date, 'd MMM yyyy')}>
        <Pressable
          role="button"
          aria-label={`${month}, choose a day`}
          onPress={() => navigate('JournalPickDate')}
          style={({ pressed }) => [styles.month, pressed && styles.pressed]}
        >
          <Text style={styles.monthText}>{month}</Text>
          <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
            <Path
              d="M2 4.5a1.5 1.5 0 0 1 1.5-1.5h9a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1-1.5 1.5h-9a1.5 1.5 0 0 1-1.5-1.5zM2 6.5h12M5 1.5v3M11 1.5v3"
              stroke={COLORS.white}
              strokeWidth={1.4}
              strokeLinecap="round"
            />
          </Svg>
        </Pressable>
        <AccountNavigationButton />
      </AppTabsHeader>
      <StripCalendar />
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16 },
  month: {
    ...AppStylesCSS.radius.circular,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 14,
    backgroundColor: COLORS.blues.darker,
  },
  monthText: { ...AppStylesCSS.font.smallBold, color: COLORS.white },
  pressed: { opacity: 0.6 },
  line: { height: 1, marginHorizontal: 16, backgroundColor: COLORS.greys.darker, opacity: 0.3 },
});
