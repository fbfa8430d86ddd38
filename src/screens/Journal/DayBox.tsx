import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import type { JournalCalendarDay } from '@/api/journal/types';
import { COLORS } from '@/theme/colors';
import { AppStyles } from '@/theme/styles';

/** A reflection, and notes on sessions. */
const marks = {
  reflection: { path: 'M1.5 1.5h7v5h-4l-2 2v-2h-1z', color: COLORS.blues.primary2 },
  note: { path: 'M2 1.5h6v7h-6zM3.5 4h3M3.5 6h3', color: COLORS.white },
};

type Props = {
  number: string;
  entries?: Partial<JournalCalendarDay>;
  isToday?: boolean;
  isSelected?: boolean;
  isFaded?: boolean;
};

/** One day of a calendar: filled where the journal was written, with a mark for whatever else was. */
export function DayBox({ number, entries = {}, isToday, isSelected, isFaded }: Props) {
  const { hasJournal, hasReflection, hasNote } = entries;
  return (
    <View
      style={[
        hasJournal ? extra.specialDateNumberContainerStyle : extra.dateNumberContainerStyle,
        styles.box,
        isSelected && extra.highlightDateNumberContainerStyle,
      ]}
    >
      <Text
        style={
          isToday
            ? extra.todayDateNumberStyle
            : isFaded
              ? extra.disabledDateNumberStyle
              : extra.dateNumberStyle
        }
      >
        {number}
      </Text>
      <View style={[styles.marks, isSelected && styles.marksInBorder]}>
        {(['reflection', 'note'] as const).map(
          (kind) =>
            (kind === 'note' ? hasNote : hasReflection) && (
              <Svg key={kind} width={10} height={10} viewBox="0 0 10 10" fill="none">
                <Path
                  d={marks[kind].path}
                  stroke={marks[kind].color}
                  strokeWidth={1.2}
                  strokeLinejoin="round"
                />
              </Svg>
            ),
        )}
      </View>
    </View>
  );
}

/** What a day is called for who can't see its marks. */
export const dayLabel = (
  name: string,
  { hasJournal, hasReflection, hasNote }: Partial<JournalCalendarDay> = {},
) =>
  [name, hasJournal && 'journal entry', hasReflection && 'reflection', hasNote && 'session notes']
    .filter(Boolean)
    .join(', ');

const extra = AppStyles.calendar.extraConfig;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  marks: { position: 'absolute', bottom: 3, flexDirection: 'row', gap: 2 },
  /**
   * On a day with a border the browser and React Native measure from inside it: this keeps the marks in their place.
   */
  marksInBorder: { bottom: 1 },
});
