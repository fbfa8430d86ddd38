/*
 * Draws one pressable column for each day that weekOf gives for the selected date, with the day's
 * name above its number. It holds no selection of its own: a press hands the day to onSelectDate,
 * and the mark moves once the parent passes a new selectedDate.
 */
import { Pressable, Text, View } from 'react-native';

import { useToday } from '@/hooks/useToday';
import { asChosen } from '@/utils/asChosen';
import {
  checkIsSameDay,
  format,
  getDayNameFromDayIndexInWeek,
  getStartOfLocalDay,
  parseDateToStringWithFormat,
  weekOf,
} from '@/utils/dateFormat';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = { selectedDate: Date; onSelectDate: (day: Date) => void };

/** The week of the shown day, Monday to Sunday. Days to come can't be opened. */
export function WeekStrip({ selectedDate, onSelectDate }: Props) {
  const styles = useStyles();
  const today = useToday();
  return (
    <View style={styles.strip}>
      {weekOf(selectedDate).map((day, index) => {
        // The name comes from the place in the row, not from the date, so it is right only as long
        // as weekOf starts on the day that index 0 names. It also serves as the key, being
        // different for each column.
        const name = getDayNameFromDayIndexInWeek(index);
        const number = parseDateToStringWithFormat(day, format.dayOfMonthNumber);
        const isSelected = checkIsSameDay(day, selectedDate);
        // Compares the start of the day with today strictly, so a day that starts exactly at
        // today's value can still be opened.
        const isToCome = getStartOfLocalDay(day) > today;
        return (
          <Pressable
            key={name}
            role="button"
            {...asChosen(isSelected)}
            aria-disabled={isToCome}
            disabled={isToCome}
            onPress={() => onSelectDate(day)}
            style={[styles.day, isToCome && styles.toCome]}
          >
            <Text style={[styles.name, isSelected && styles.selectedName]}>{name}</Text>
            <View style={[styles.square, isSelected && styles.selectedSquare]}>
              <Text style={[styles.number, isSelected && styles.selectedNumber]}>{number}</Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const GOLD = '#E0A85A';

/**
 * The square has a transparent border of the same width as the gold one, so selecting a day
 * changes only colours and the number doesn't move.
 */
const useStyles = themed(({ palette }) => ({
  strip: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', gap: 7 },
  toCome: { opacity: 0.3 },
  name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 10.5, letterSpacing: 0.7, color: palette.journalDow },
  selectedName: { color: '#93A3B2' },
  square: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 13,
    borderColor: 'transparent',
  },
  selectedSquare: { borderColor: GOLD },
  number: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16, color: palette.journalDate },
  selectedNumber: { fontFamily: FONT_FAMILY_V2.bold, color: GOLD },
}));
