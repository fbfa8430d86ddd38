/*
 * Turns a query and the data already at hand into one list of hits. Sessions and journal entries
 * are matched here against the lower-cased query, while reflections and notes are taken from the
 * backend's result without a second match. Each source gives its hits a key and a time; the merge
 * keeps the first hit of a key and then sorts by time.
 */
import type { JournalHistory } from '@/api/journal';
import type { ReflectionEntry } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { ThrowbackEntry } from '@/v2/lib/throwback';
import type { ActivityFilter } from '@/v2/profile/tables';
import type { ActivityDay } from './activityDay';
import { isShown } from './activityEntries';
import { calendarDayOf, dayKeyOf, noonOf, readCalendarDay, type CalendarDay } from './days';

/** A note as the search gives it. Old ones may lack their time. */
export type FoundNote = {
  text?: string;
  createdAt?: number;
  linkedContentId?: string;
  linkedContentTitle?: string;
};

export type ActivitySearchHit = {
  key: string;
  /** When it belongs to no day, it stands last. */
  date?: CalendarDay;
  /**
   * Milliseconds. A note has its own moment, the other kinds the noon of their day, so a note of
   * 15:00 stands above that day's session and one of 9:00 below it.
   */
  time: number;
} & (
  | { kind: 'session'; lesson: Lesson }
  | { kind: 'journal'; journal: ThrowbackEntry }
  | { kind: 'reflection'; reflection: ReflectionEntry }
  | { kind: 'note'; note: FoundNote }
);

type Searched = {
  query: string;
  filter: ActivityFilter;
  history: readonly Lesson[];
  loaded: readonly ActivityDay[];
  result: JournalHistory;
};

const keyOfDay = ({ year, month, day }: CalendarDay) => dayKeyOf(year, month, day);
const at = (date: CalendarDay) => ({ date, time: noonOf(date).getTime() });

function sessionHits(q: string, history: readonly Lesson[], loaded: readonly ActivityDay[]) {
  // A day can come from both lists and then gives the same key twice. As the history goes first,
  // its lesson is the one kept when both titles match.
  const dated = [
    ...history.map((lesson) => ({ lesson, date: calendarDayOf(lesson.publishedAtDate) })),
    ...loaded.flatMap(({ lesson, year, month, day }) =>
      lesson ? [{ lesson, date: { year, month, day } }] : [],
    ),
  ];
  return dated
    .filter(({ lesson }) => lesson.title.toLowerCase().includes(q))
    .map(({ lesson, date }) => ({
      kind: 'session' as const,
      key: `s${keyOfDay(date)}`,
      ...at(date),
      lesson,
    }));
}

/**
 * Missing and empty parts are dropped before joining, so that no "undefined" can be found in the
 * text.
 */
const textOf = ({ mind, thankful, todo, learned }: ThrowbackEntry) =>
  [mind, ...thankful, ...todo, ...learned].filter(Boolean).join(' ').toLowerCase();

const journalHits = (q: string, loaded: readonly ActivityDay[]) =>
  loaded.flatMap(({ journal, year, month, day }) => {
    const date = { year, month, day };
    return journal && textOf(journal).includes(q)
      ? [{ kind: 'journal' as const, key: `j${keyOfDay(date)}`, ...at(date), journal }]
      : [];
  });

const reflectionHits = (reflections: readonly ReflectionEntry[]) =>
  reflections.flatMap((reflection) => {
    const date = readCalendarDay(reflection.date ?? '');
    // The raw date is part of the key, so one question answered on two days gives two hits. A
    // reflection whose date can't be read is left out.
    const key = `r${reflection.questionKey}-${reflection.date}`;
    return date ? [{ kind: 'reflection' as const, key, ...at(date), reflection }] : [];
  });

const noteHits = (notes: readonly FoundNote[]) =>
  notes.map((note, index) => {
    const { createdAt, linkedContentId = '', text } = note;
    // Without a time the index goes into the key, so that two undated notes with the same text
    // both stay. A time of 0 counts as missing too.
    return {
      kind: 'note' as const,
      key: `n${createdAt || `i${index}`}-${linkedContentId}-${(text ?? '').slice(0, 24)}`,
      date: createdAt ? calendarDayOf(new Date(createdAt)) : undefined,
      time: createdAt || 0,
      note,
    };
  });

/**
 * What a search finds, newest first. Sessions and journal entries are looked up here, the latter only among the
 * days read so far; reflections and notes come as the backend found them.
 */
export function searchHits({ query, filter, history, loaded, result }: Searched): ActivitySearchHit[] {
  const q = query.trim().toLowerCase();
  // An empty text is included in every title, so a blank query would otherwise find everything.
  if (!q) return [];
  const hits: ActivitySearchHit[] = [
    ...(isShown(filter, 'session') ? sessionHits(q, history, loaded) : []),
    ...(isShown(filter, 'journal') ? journalHits(q, loaded) : []),
    ...(isShown(filter, 'reflection') ? reflectionHits(result.reflections) : []),
    ...(isShown(filter, 'note') ? noteHits(result.notes) : []),
  ];
  const first = new Map<string, ActivitySearchHit>();
  hits.forEach((hit) => {
    if (!first.has(hit.key)) first.set(hit.key, hit);
  });
  // The sort is stable: what shares the noon of one day stays in the order session, journal,
  // reflection.
  return [...first.values()].sort((one, other) => other.time - one.time);
}
