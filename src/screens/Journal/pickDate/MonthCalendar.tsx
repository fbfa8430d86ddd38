/*
 * Draws one month as rows of seven day buttons, with arrows to turn it and a thin line below that
 * shimmers during loading. It keeps no choice of its own: the month, the selected day and the
 * written days come in as props, and presses go out through `onSelect` and `onTurn`. The rows are
 * worked out anew from `month` on each render, and they may begin or end with days of the
 * neighbouring months.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { JournalCalendarDay } from '@/api/journal/types';
import { Shimmer } from '@/device/shimmer/Shimmer';
import { LiveText } from '@/device/text/LiveText';
import { useToday } from '@/hooks/useToday';
import { DayButton } from '@/screens/Journal/DayButton';
import { COLORS } from '@/theme/colors';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { AppStyles } from '@/theme/styles';
import {
  addDaysToDate,
  checkIsSameMonth,
  format,
  getDayNameFromDayIndexInWeek,
  parseDateToStringWithFormat,
  weekOf,
} from '@/utils/dateFormat';

type Props = {
  /** Any day of it. */
  month: Date;
  selected: Date;
  days: readonly JournalCalendarDay[];
  /**
   * Swaps only the line at the bottom. Both variants have the same height and margin, so the
   * layout doesn't jump, and the days stay in place meanwhile.
   */
  isLoading: boolean;
  onSelect: (day: Date) => void;
  onTurn: (way: 'back' | 'on') => void;
};

/** A month in weeks from Monday, with what was written on each day. */
export function MonthCalendar({ month, selected, days, isLoading, onSelect, onTurn }: Props) {
  // Blocks the arrow forward in the month of today, so turning can't lead to a later month.
  const isLatest = checkIsSameMonth(month, useToday());
  // Noon keeps clear of midnight, so an hour gained or lost at a clock change doesn't land on a
  // neighbouring day.
  const first = new Date(month.getFullYear(), month.getMonth(), 1, 12);
  // A month touches at most six weeks. The first always stays, though its Monday may lie in the
  // month before; the others stay only if their Monday is in this month. September 2024 begins on
  // a Sunday and keeps all six, with Mondays from 26 August to 30 September. February 2021 begins
  // on a Monday and keeps four, as the fifth Monday is 1 March.
  const weeks = [0, 1, 2, 3, 4, 5]
    .map((week) => weekOf(addDaysToDate(first, week * 7)))
    .filter(([monday], week) => week === 0 || monday.getMonth() === month.getMonth());

  const turn = (way: 'back' | 'on', isDisabled = false) => (
    <Pressable
      role="button"
      aria-label={way === 'back' ? 'Previous month' : 'Next month'}
      disabled={isDisabled}
      hitSlop={8}
      onPress={() => onTurn(way)}
      style={({ pressed }) => [styles.turn, isDisabled && styles.disabled, pressed && styles.pressed]}
    >
      <NavChevronIcon dir={way === 'back' ? -1 : 1} color={theme.arrowColor} />
    </Pressable>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        {turn('back')}
        <LiveText role="heading" aria-level={1} style={theme.monthTitle}>
          {parseDateToStringWithFormat(month, format.monthYear)}
        </LiveText>
        {turn('on', isLatest)}
      </View>
      <View aria-hidden style={styles.week}>
        {weeks[0].map((_, index) => (
          <Text key={index} style={[theme.weekdayHeader, styles.weekday]}>
            {getDayNameFromDayIndexInWeek(index)}
          </Text>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week[0].getTime()} style={styles.week}>
          {week.map((day) => {
            // Holds the month as well as the day, so the keys in a row differ even where two
            // months meet.
            const name = parseDateToStringWithFormat(day, 'MMMM d');
            return (
              <DayButton
                key={name}
                day={day}
                name={name}
                selected={selected}
                written={days}
                isOutside={day.getMonth() !== month.getMonth()}
                style={styles.day}
                onSelect={onSelect}
              />
            );
          })}
        </View>
      ))}
      {isLoading ? (
        <Shimmer colors={[COLORS.blues.veryDark, COLORS.blue, COLORS.blues.veryDark]} style={styles.line} />
      ) : (
        <View style={[styles.line, styles.still]} />
      )}
    </View>
  );
}

const { theme } = AppStyles.calendar.fullJournal;

const styles = StyleSheet.create({
  calendar: { gap: 8, marginHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.3 },
  pressed: { opacity: 0.6 },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, textAlign: 'center' },
  day: { flex: 1 },
  line: { height: 1, marginTop: 8 },
  still: { backgroundColor: COLORS.greys.darker, opacity: 0.3 },
});
