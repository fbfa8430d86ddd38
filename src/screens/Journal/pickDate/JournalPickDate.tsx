/*
 * Lets a member choose a day in a month calendar and makes it the current journaling date. Two
 * dates are held apart: `selected` is the day to go to, and `shown` decides which month is drawn
 * and loaded. Turning the month moves only `shown`, while picking a day moves both. Nothing
 * reaches the context until one of the two buttons calls `goTo`, which also closes the screen.
 */
import { use, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { FailedCell } from '@/components/states/FailedCell';
import { JournalingContext } from '@/contexts/JournalingContext';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { clock } from '@/utils/clock';
import { addMonth, checkIsSameDay, getLocalDayKey, subMonth } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { Legend } from './Legend';
import { MonthCalendar } from './MonthCalendar';

/** Leads the journal to any day up to today. */
export default function JournalPickDate({ navigation }: RootScreenProps<'JournalPickDate'>) {
  const { currentJournalingDate, setCurrentJournalingDate, fetchJournalCalendarOverviewForDates } =
    use(JournalingContext);
  const [selected, setSelected] = useState(currentJournalingDate);
  const [shown, setShown] = useState(selected);
  // Turning also starts from the 1st, since a day such as the 31st has no counterpart in a shorter
  // month.
  const start = new Date(shown.getFullYear(), shown.getMonth(), 1);
  // Day 0 of a month is the last day of the one before. For 10 February 2024 this asks for day 0
  // of March, which is 29 February.
  const end = new Date(shown.getFullYear(), shown.getMonth() + 1, 0);
  // The key is the same for every day of a month, so picking another day in it doesn't change the
  // key. An answer without content becomes the generic error rather than undefined.
  const marks = useLoad(
    getLocalDayKey(start),
    async () =>
      (await fetchJournalCalendarOverviewForDates(getLocalDayKey(start), getLocalDayKey(end)))?.content ??
      getProjectErrorForCode('generic'),
  );

  // A day from a neighbouring month, at the edge of the grid, turns the calendar to that month
  // too.
  function select(day: Date) {
    setSelected(day);
    setShown(day);
  }

  // The context is left alone when the day stays the same, but the screen closes either way.
  function goTo(date: Date) {
    if (!checkIsSameDay(date, currentJournalingDate)) setCurrentJournalingDate(date);
    navigation.goBack();
  }

  return (
    <ProjectScreenContainer hasSimpleDismiss>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <MonthCalendar
          month={shown}
          selected={selected}
          days={marks.data ?? []}
          isLoading={marks.state === 'loading'}
          onSelect={select}
          onTurn={(way) => setShown(way === 'back' ? subMonth(start) : addMonth(start))}
        />
        {marks.state === 'failed' && <FailedCell what="this month" onRetry={marks.retry} />}
        <Legend />
      </ScrollView>
      <View style={styles.foot}>
        <Pressable
          role="button"
          onPress={() => goTo(selected)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.label}>Go to this date</Text>
        </Pressable>
        <Pressable
          role="button"
          onPress={() => goTo(clock.date())}
          style={({ pressed }) => [styles.today, pressed && styles.pressed]}
        >
          <Text style={styles.todayLabel}>Go to current day</Text>
        </Pressable>
      </View>
    </ProjectScreenContainer>
  );
}

const { button, font } = AppStylesCSS;

const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE, paddingBottom: 24 },
  foot: { gap: 4, paddingHorizontal: 24, paddingBottom: (CHIN_HEIGHT ?? 0) + 12 },
  button: { ...button.big, backgroundColor: COLORS.blue },
  label: { ...font.button.big, color: COLORS.white },
  today: { ...button.default, alignSelf: 'center', paddingHorizontal: 24 },
  todayLabel: { ...font.button.default, color: COLORS.greys.medium },
  pressed: { opacity: 0.7 },
});
