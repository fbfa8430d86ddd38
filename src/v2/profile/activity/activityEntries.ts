/*
 * Brings together what is known of a month from three sources: published sessions, the overview of
 * what was written, and the days loaded in full. kindsByDay condenses the overview, and its result
 * goes into both marksByDay for the calendar and dayEntries for the list. All functions are pure,
 * so they can run again whenever a source grows.
 */
import type { JournalCalendarDay } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import type { ThrowbackEntry } from '@/v2/lib/throwback';
import type { ActivityFilter } from '@/v2/profile/tables';
import type { ActivityDay, ActivityReflection } from './activityDay';
import { dayKeyOf, daysInMonth, formatDayLabel, noonOf } from './days';

/**
 * "all" is a choice of the filter and not a kind of content, so it is taken out here.
 */
export type ActivityKind = Exclude<ActivityFilter, 'all'>;
export type DayMark = ActivityKind | 'sessionMissed';

/** One day of the list, with what the filter lets through. */
export type DayEntry = {
  day: number;
  label: string;
  lesson?: Lesson;
  journal?: ThrowbackEntry;
  reflections: readonly ActivityReflection[];
  notes: readonly Note[];
};

type Lessons = ReadonlyMap<string, Lesson>;

export const isShown = (filter: ActivityFilter, kind: ActivityKind) => filter === 'all' || filter === kind;

/** What was written on the days of a month; days without anything are left out. */
export function kindsByDay(datesByDay: ReadonlyMap<number, JournalCalendarDay>) {
  const kinds = new Map<number, ActivityKind[]>();
  // The order of the three checks is the order in which the marks later stand on a day. The
  // session flag is not read, because sessions come from the lessons.
  datesByDay.forEach(({ hasJournal, hasNote, hasReflection }, day) => {
    const found: ActivityKind[] = [
      ...(hasJournal ? (['journal'] as const) : []),
      ...(hasNote ? (['note'] as const) : []),
      ...(hasReflection ? (['reflection'] as const) : []),
    ];
    if (found.length) kinds.set(day, found);
  });
  return kinds;
}

/**
 * The month counts from 0. Kinds are keyed by the day's number, but lessons by the key from
 * dayKeyOf, which includes year and month.
 */
type Month = {
  year: number;
  month: number;
  kinds: ReadonlyMap<number, readonly ActivityKind[]>;
  lessons: Lessons;
};

/** The calendar's marks. The day's session comes first: heard, or still open. */
export function marksByDay(
  { year, month, kinds, lessons }: Month,
  isFinished: (lessonId: string) => boolean,
  /** Sessions from before the member joined aren't marked as missed. */
  joinedAt = new Date(0),
) {
  const marks = new Map<number, readonly DayMark[]>();
  for (let day = 1; day <= daysInMonth(year, month); day += 1) {
    const lesson = lessons.get(dayKeyOf(year, month, day));
    const written = kinds.get(day) ?? [];
    // Compares with the midnight that ends the day, so the day of joining counts: for someone who
    // joined on the 13th at nine, the 13th does and the 12th does not. On a month's last day, day
    // + 1 rolls over into the next month.
    const wasMember = new Date(year, month, day + 1) > joinedAt;
    // A finished session is marked even if it dates from before joining; the date only matters for
    // missed ones. An unfinished one from before leaves just the written marks.
    if (lesson && isFinished(lesson.id)) marks.set(day, ['session', ...written]);
    else if (lesson && wasMember) marks.set(day, ['sessionMissed', ...written]);
    else if (written.length) marks.set(day, written);
  }
  return marks;
}

type Wanted = Month & { filter: ActivityFilter; selectedDay?: number; loaded: readonly ActivityDay[] };

/** The month's days with something to show, newest first, or the selected one alone. */
export function dayEntries({ year, month, kinds, lessons, filter, selectedDay, loaded }: Wanted): DayEntry[] {
  // Indexed by the day's number alone, so the loaded days must all be of this month.
  const contents = new Map(loaded.map((content) => [content.day, content]));
  const entries: DayEntry[] = [];
  for (let day = daysInMonth(year, month); day > 0; day -= 1) {
    const published = lessons.get(dayKeyOf(year, month, day));
    // A selected day is tried even when neither source knows of it, as its loaded content may
    // still hold something. Without a selection such days are skipped. Days begin at 1, so a plain
    // truth test is enough.
    if (selectedDay ? day !== selectedDay : !published && !kinds.has(day)) continue;
    // Undefined until the day is loaded. The entry can then hold the published session at most.
    const content = contents.get(day);
    // The published session goes before the one in the loaded day, which only fills in when the
    // first is missing.
    const entry: DayEntry = {
      day,
      label: content?.label ?? formatDayLabel(noonOf({ year, month, day })),
      lesson: isShown(filter, 'session') ? (published ?? content?.lesson) : undefined,
      journal: isShown(filter, 'journal') ? content?.journal : undefined,
      reflections: (isShown(filter, 'reflection') && content?.reflections) || [],
      notes: (isShown(filter, 'note') && content?.notes) || [],
    };
    // Drops days the filter has emptied: under "note", a day with only a session is gone. A day
    // whose writing isn't loaded yet is left out too, unless its session is shown.
    if (entry.lesson || entry.journal || entry.reflections.length || entry.notes.length) entries.push(entry);
  }
  return entries;
}
