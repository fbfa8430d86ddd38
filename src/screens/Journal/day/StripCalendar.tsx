import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { JournalingContext } from '@/contexts/JournalingContext';
import { DayBox, dayLabel } from '@/screens/Journal/DayBox';
import { AppStyles } from '@/theme/styles';
import { clock } from '@/utils/clock';
import {
  checkIsSameDay,
  format,
  getDayNameFromDayIndexInWeek,
  parseDateToStringWithFormat,
  weekOf,
} from '@/utils/dateFormat';

/** The week of the shown day, with what was written on each. */
export function StripCalendar() {
  const { currentJournalingDate, setCurrentJournalingDate, calendarOverview, revision } =
    use(JournalingContext);
  // The marks change inside their record.
  void revision;
  const now = clock.date();
  return (
    <View style={styles.strip}>
      {weekOf(currentJournalingDate).map((day, index) => {
        const key = parseDateToStringWithFormat(day, format.nonReadableYearMonthDay);
        const entries = calendarOverview?.content.find(({ date }) => date === key);
        const name = getDayNameFromDayIndexInWeek(index);
        const number = String(day.getDate());
        const isToday = checkIsSameDay(day, now);
        const isToCome = day > now && !isToday;
        const isSelected = checkIsSameDay(day, currentJournalingDate);
        return (
          <Pressable
            key={name}
            role="button"
            aria-label={dayLabel(`${name} ${number}`, entries)}
            aria-pressed={isSelected}
            disabled={isToCome}
            hitSlop={8}
            onPress={() => !isSelected && setCurrentJournalingDate(day)}
            style={({ pressed }) => [styles.day, pressed && styles.pressed]}
          >
            <Text style={AppStyles.calendar.stripJournal.dateNameStyle}>{name}</Text>
            <DayBox
              number={number}
              entries={entries}
              isToday={isToday}
              isSelected={isSelected}
              isFaded={isToCome}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 16 },
  day: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
});
