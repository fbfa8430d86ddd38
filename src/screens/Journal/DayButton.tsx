import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { JournalCalendarDay } from '@/api/journal/types';
import { clock } from '@/utils/clock';
import { checkIsSameDay, format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { DayBox, dayLabel } from './DayBox';

type Props = PropsWithChildren<{
  day: Date;
  /** What it is called when read aloud. */
  name: string;
  selected: Date;
  /** What was written, day by day. */
  written?: readonly JournalCalendarDay[];
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  onSelect: (day: Date) => void;
}>;

/** Opens a day of the journal. Those to come can't be opened. */
export function DayButton({ day, name, selected, written, hitSlop, style, onSelect, children }: Props) {
  const key = parseDateToStringWithFormat(day, format.nonReadableYearMonthDay);
  const entries = written?.find(({ date }) => date === key);
  const now = clock.date();
  const isToday = checkIsSameDay(day, now);
  const isToCome = day > now && !isToday;
  const isSelected = checkIsSameDay(day, selected);
  return (
    <Pressable
      role="button"
      aria-label={dayLabel(name, entries)}
      aria-pressed={isSelected}
      disabled={isToCome}
      hitSlop={hitSlop}
      onPress={() => onSelect(day)}
      style={({ pressed }) => [styles.day, style, pressed && styles.pressed]}
    >
      {children}
      <DayBox
        number={String(day.getDate())}
        entries={entries}
        isToday={isToday}
        isSelected={isSelected}
        isFaded={isToCome}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  day: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
});
