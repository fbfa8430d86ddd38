import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { JournalCalendarDay } from '@/api/journal/types';
import { useToday } from '@/hooks/useToday';
import { asChosen } from '@/utils/asChosen';
import { checkIsSameDay, getLocalDayKey, getStartOfLocalDay } from '@/utils/dateFormat';
import { DayBox, dayLabel } from './DayBox';

type Props = PropsWithChildren<{
  day: Date;
  /** What it is called when read aloud. */
  name: string;
  selected: Date;
  /** What was written, day by day. */
  written?: readonly JournalCalendarDay[];
  /** It belongs to the month before or after the shown one. */
  isOutside?: boolean;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  onSelect: (day: Date) => void;
}>;

/** Opens a day of the journal. Those to come can't be opened. */
export function DayButton({
  day,
  name,
  selected,
  written,
  isOutside = false,
  hitSlop,
  style,
  onSelect,
  children,
}: Props) {
  const key = getLocalDayKey(day);
  const entries = written?.find(({ date }) => date === key);
  const today = useToday();
  const isToday = getStartOfLocalDay(day) === today;
  const isToCome = getStartOfLocalDay(day) > today;
  const isSelected = checkIsSameDay(day, selected);
  return (
    <Pressable
      role="button"
      aria-label={dayLabel(name, entries)}
      {...asChosen(isSelected)}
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
        isFaded={isToCome || isOutside}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  day: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
});
