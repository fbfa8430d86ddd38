/*
 * Lays out the week around the selected day as seven buttons and selects the one pressed. The
 * selection lives in JournalingContext, so a new day comes back through it and moves the highlight
 * here.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { JournalingContext } from '@/contexts/JournalingContext';
import { DayButton } from '@/screens/Journal/DayButton';
import { AppStyles } from '@/theme/styles';
import { checkIsSameDay, getDayNameFromDayIndexInWeek, weekOf } from '@/utils/dateFormat';

/** The week of the shown day, with what was written on each. */
export function StripCalendar() {
  const { currentJournalingDate, setCurrentJournalingDate, calendarOverview } = use(JournalingContext);

  function open(day: Date) {
    // A press on the day already shown changes nothing, so the context isn't given a new Date for
    // the same day.
    if (!checkIsSameDay(day, currentJournalingDate)) setCurrentJournalingDate(day);
  }

  return (
    <View style={styles.strip}>
      {weekOf(currentJournalingDate).map((day, index) => {
        // The name goes by position, so weekOf has to begin on the same weekday as the names do.
        // It differs for each day of a week and so serves as the key too.
        const name = getDayNameFromDayIndexInWeek(index);
        return (
          <DayButton
            key={name}
            day={day}
            name={`${name} ${day.getDate()}`}
            selected={currentJournalingDate}
            written={calendarOverview?.content}
            hitSlop={8}
            onSelect={open}
          >
            <Text style={AppStyles.calendar.stripJournal.dateNameStyle}>{name}</Text>
          </DayButton>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 16 },
});
