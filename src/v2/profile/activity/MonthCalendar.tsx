/*
 * Draws one month as a grid of weeks with a mark for each thing on a day, two arrows to the
 * neighbouring months and a legend. Year, month, marks and selected day belong to the caller: a
 * press only reports a day number or a step of months, and the grid changes when new props come
 * back. Today is the one thing it looks up itself. Months count from 0, as in Date.
 */
import { Pressable, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { useToday } from '@/hooks/useToday';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { asChosen } from '@/utils/asChosen';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import type { DayMark } from './activityEntries';
import { calendarDayOf, daysInMonth, noonOf } from './days';
import { KIND_COLORS, LEGEND } from './kindLooks';

/**
 * The order must match getDay(), where Sunday is 0, because weeksOf takes its columns from this
 * list as well. Letters repeat, so they can't serve as keys.
 */
const WEEKDAYS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];

/**
 * What a screen reader says for each dot. The Record type makes a new DayMark fail to compile
 * until it has words here.
 */
const markWords: Record<DayMark, string> = {
  session: 'session finished',
  sessionMissed: 'session not finished',
  journal: 'journal',
  note: 'note',
  reflection: 'reflection',
};

/** The month in weeks from Sunday, with gaps before its first day and after its last one. */
function weeksOf(year: number, month: number) {
  // The weekday of the first is also the number of empty cells before it: 1 August 2026 is a
  // Saturday, so the gap is 6.
  const gap = new Date(year, month, 1).getDay();
  const length = daysInMonth(year, month);
  // Rounded up so that a begun week gets a full row. August 2026 needs (6 + 31) / 7, which makes 6
  // rows.
  return Array.from({ length: Math.ceil((gap + length) / 7) }, (_, week) =>
    WEEKDAYS.map((__, weekday) => {
      // With a gap of 6, the first row's Saturday gives 0 + 6 - 6 + 1 = 1 and the Friday before it
      // 0, which becomes a gap. In the sixth row Monday gives 31 and Tuesday 32, a gap again.
      const day = week * 7 + weekday - gap + 1;
      return day > 0 && day <= length ? day : undefined;
    }),
  );
}

function Mark({ mark }: { mark: DayMark }) {
  const styles = useStyles();
  // A missed session is told from a finished one by shape: a hollow ring in the session's colour
  // instead of a filled dot.
  return mark === 'sessionMissed' ? (
    <View style={[styles.dot, styles.ring]} />
  ) : (
    <View style={[styles.dot, { backgroundColor: KIND_COLORS[mark] }]} />
  );
}

type DayProps = { label: string; day: number; marks?: readonly DayMark[]; isToday: boolean; isOn: boolean };

/**
 * The default spares days without an entry in the map a special case. The dots have no text of
 * their own, so the label carries them in words, as in "August 13, session finished, journal".
 */
function Day({ label, day, marks = [], isToday, isOn, onPress }: DayProps & { onPress: () => void }) {
  const styles = useStyles();
  // Later styles win, so a today that is also selected gets the white number and not today's
  // colour. The white backing behind the marks needs at least one mark, or an empty white pill
  // would show.
  return (
    <Pressable
      role="button"
      aria-label={[label, ...marks.map((mark) => markWords[mark])].join(', ')}
      {...asChosen(isOn)}
      aria-current={isToday ? 'date' : undefined}
      onPress={onPress}
      style={({ pressed }) => [styles.cell, isOn && styles.cellOn, pressed && styles.pressed]}
    >
      <Text style={[styles.number, isToday && styles.today, isOn && styles.numberOn]}>{day}</Text>
      <View style={[styles.marks, isOn && marks.length > 0 && styles.marksOn]}>
        {marks.map((mark) => (
          <Mark key={mark} mark={mark} />
        ))}
      </View>
    </Pressable>
  );
}

type Props = {
  year: number;
  month: number;
  /**
   * Keyed by the day of the month from 1. Days without marks need no entry.
   */
  marks: ReadonlyMap<number, readonly DayMark[]>;
  /**
   * Left out when no day is chosen; it then equals no day number.
   */
  selectedDay?: number;
  onSelectDay: (day: number) => void;
  /** By so many months, back when below 0. */
  onMove: (months: number) => void;
};

/** A month with a mark for all that was heard and written. */
export function MonthCalendar({ year, month, marks, selectedDay, onSelectDay, onMove }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const today = calendarDayOf(new Date(useToday()));
  // Year and month are compared too, since the day number alone would highlight the same day in
  // each month.
  const isThisMonth = today.year === year && today.month === month;
  // The one value decides the label, the arrow's direction and the step handed to onMove, so the
  // three can't disagree.
  const turn = (months: -1 | 1) => (
    <Pressable
      role="button"
      aria-label={months < 0 ? 'Previous month' : 'Next month'}
      hitSlop={6}
      onPress={() => onMove(months)}
      style={({ pressed }) => [styles.turn, pressed && styles.pressed]}
    >
      <NavChevronIcon dir={months} color={palette.acNavIcon} />
    </Pressable>
  );

  // The title is formatted from noon on the first, so that a clock shift of an hour can't tip it
  // into the month before. Weekday initials and legend are hidden from screen readers, as each day
  // names its own date and marks. Gaps are drawn as empty cells, because without them the days of
  // the first week would slide to the left.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {turn(-1)}
        <LiveText role="heading" aria-level={2} style={styles.month}>
          {parseDateToStringWithFormat(new Date(year, month, 1, 12), format.monthYear)}
        </LiveText>
        {turn(1)}
      </View>
      <View aria-hidden style={styles.week}>
        {WEEKDAYS.map((initial, index) => (
          <Text key={index} style={styles.weekday}>
            {initial}
          </Text>
        ))}
      </View>
      {weeksOf(year, month).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, weekday) =>
            day ? (
              <Day
                key={weekday}
                label={parseDateToStringWithFormat(noonOf({ year, month, day }), 'MMMM d')}
                day={day}
                marks={marks.get(day)}
                isToday={isThisMonth && day === today.day}
                isOn={day === selectedDay}
                onPress={() => onSelectDay(day)}
              />
            ) : (
              <View key={weekday} style={styles.cell} />
            ),
          )}
        </View>
      ))}
      <View aria-hidden style={styles.legend}>
        {LEGEND.map(({ kind, label }) => (
          <View key={kind} style={styles.legendItem}>
            <View style={[styles.dot, { backgroundColor: KIND_COLORS[kind] }]} />
            <Text style={styles.legendText}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Weekday initials, days and gaps all take flex 1 in rows with the same spacing, which is what
 * keeps the columns in line. The ring is laid over the dot style, and its border lies inside the 6
 * points, so it is as large as a filled dot.
 */
const useStyles = themed(({ palette, isTablet }) => ({
  card: {
    marginHorizontal: 16,
    padding: 12,
    paddingTop: 14,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: palette.acCalBorder,
    backgroundColor: palette.acCalBg,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 10 },
  turn: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: palette.acNavBg,
  },
  month: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 17, color: palette.acMlabel },
  week: { flexDirection: 'row', gap: 2 },
  weekday: {
    flex: 1,
    paddingVertical: 6,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 12,
    textAlign: 'center',
    color: palette.acDow,
    opacity: 0.6,
  },
  cell: { flex: 1, height: isTablet ? 52 : 44, alignItems: 'center', paddingTop: 7, borderRadius: 14 },
  cellOn: { backgroundColor: palette.acCellOnBg },
  pressed: { opacity: 0.6 },
  number: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 19,
    fontVariant: ['tabular-nums'],
    color: palette.acCellText,
  },
  today: { fontFamily: FONT_FAMILY_V2.bold, color: palette.acCellToday },
  numberOn: { fontFamily: FONT_FAMILY_V2.bold, color: '#FFFFFF' },
  marks: {
    flexDirection: 'row',
    gap: 3,
    marginTop: 2,
    paddingVertical: 2.5,
    paddingHorizontal: 4,
    borderRadius: 6,
  },
  /** On the selected day the marks are white: the colours of the kinds could hardly be seen there. */
  marksOn: { backgroundColor: '#FFFFFF' },
  dot: { width: 6, height: 6, borderRadius: 3 },
  ring: { borderWidth: 1.5, borderColor: KIND_COLORS.session },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 16,
    rowGap: 6,
    marginTop: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: palette.acLegendBorder,
  },
  legendItem: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  legendText: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12, color: palette.acLegendText },
}));
