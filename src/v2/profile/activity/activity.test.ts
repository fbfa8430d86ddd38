/*
 * Checks the plain functions behind the activity list, calendar and search without rendering
 * anything. Several cases share one loaded day, 13 August 2026, and the clock stands at 20 August,
 * so that past and future are fixed. Dates are built in local time with months from 0, so 7 means
 * August.
 */
import type { JournalQuestion } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { clock } from '@/utils/clock';
import { toActivityDay } from './activityDay';
import { dayEntries, kindsByDay, marksByDay } from './activityEntries';
import { toHistory } from './dailyLessonHistory';
import { dayKeyOf, formatDayLabel } from './days';
import { searchHits } from './searchHits';

/**
 * The cast hides that only three fields are filled. Code that begins to read another one finds
 * undefined here.
 */
const lesson = (id: string, publishedAtDate: Date, title = id) => ({ id, title, publishedAtDate }) as Lesson;
/**
 * Makes one entry for the map that kindsByDay reads, with the given marks laid over the defaults.
 * The session flag is on throughout, yet a day with nothing else must still yield no kinds.
 */
const written = (day: number, marks: object) =>
  [
    day,
    { date: '', hasJournal: false, hasNote: false, hasReflection: false, hasSession: true, ...marks },
  ] as const;
/**
 * The answer belongs to its response through the shared key "a". The question's key doubles as its
 * text.
 */
const answered = (key: string, type: string, data: string) =>
  ({
    key,
    text: key,
    responses: [{ key: 'a', type }],
    answers: [{ responseKey: 'a', data }],
    extraData: {},
  }) as unknown as JournalQuestion;

const august = { year: 2026, month: 7 };
/**
 * The blank reflection and the blank note are there to be dropped, while the note on the session
 * must survive next to them.
 */
const loaded = toActivityDay(
  { ...august, day: 13 },
  {
    journalQuestions: [answered('thanks', 'numberedText', 'Warm Bread')],
    reflectionQuestions: [answered('Why?', 'freeText', 'Because'), answered('Blank?', 'freeText', '  ')],
    notes: [{ id: 'n2', text: ' ' } as Note],
    dailyLessonNote: { id: 'n1', text: 'On the session' } as Note,
  },
);

// The pinned time makes the lesson of 21 August one still to come. The reset keeps it from
// reaching other tests.
beforeEach(() => clock.set(new Date(2026, 7, 20, 9).getTime()));
afterEach(() => clock.reset());

it('names days by the month from 0, and labels them without a year', () => {
  // Month 11 is December, and the key takes it over uncorrected and unpadded: 13 August 2026 is
  // "2026-7-13".
  expect(dayKeyOf(2025, 11, 31)).toBe('2025-11-31');
  expect(formatDayLabel(new Date(2026, 7, 13, 12))).toBe('THU · AUG 13');
});

// Two lessons share 13 August, at five and at six, with an older one between them, so the expected
// order can't come from the input order alone.
it('keeps one session a day, the later one, and none that is still to come', () => {
  const history = toHistory([
    lesson('early', new Date(2026, 7, 13, 5)),
    lesson('older', new Date(2026, 7, 12, 5)),
    lesson('late', new Date(2026, 7, 13, 6)),
    lesson('tomorrow', new Date(2026, 7, 21, 5)),
  ]);
  expect(history.list.map(({ id }) => id)).toEqual(['late', 'older']);
  expect(history.byDay.get('2026-7-13')?.id).toBe('late');
});

it('keeps what has a text, the note on the day’s own session too', () => {
  expect(loaded.reflections).toEqual([expect.objectContaining({ question: 'Why?', answer: 'Because' })]);
  expect(loaded.notes.map(({ id }) => id)).toEqual(['n1']);
});

describe('a month', () => {
  // Day 13 has a session and writing, day 12 a session only, and day 14 neither, so 14 must appear
  // nowhere below.
  const kinds = kindsByDay(new Map([written(13, { hasJournal: true, hasNote: true }), written(14, {})]));
  const { byDay } = toHistory([
    lesson('heard', new Date(2026, 7, 13, 5)),
    lesson('open', new Date(2026, 7, 12, 5)),
  ]);
  const month = { ...august, kinds, lessons: byDay };

  it('marks the session first, heard or still open', () => {
    expect([...marksByDay(month, (id) => id === 'heard')]).toEqual([
      [12, ['sessionMissed']],
      [13, ['session', 'journal', 'note']],
    ]);
    // Joining on the 13th at nine is after the 12th ended, so that day loses its missed mark. The
    // 13th stays.
    const afterwards = marksByDay(month, (id) => id === 'heard', new Date(2026, 7, 13, 9));
    expect([...afterwards.keys()]).toEqual([13]);
  });

  // Day 12 has a session but no note, so it is listed under "all" and empty under "note". Day 2
  // has nothing at all.
  it.each([
    ['all', undefined, [13, 12]],
    ['session', undefined, [13, 12]],
    ['note', undefined, [13]],
    ['all', 12, [12]],
    ['note', 12, []],
    ['all', 2, []],
  ] as const)('lists under "%s" with day %s chosen the days %j', (filter, selectedDay, days) => {
    const entries = dayEntries({ ...month, filter, selectedDay, loaded: [loaded] });
    expect(entries.map(({ day }) => day)).toEqual(days);
  });
});

describe('a search', () => {
  // The same lesson is in the history and in the loaded day, so a session counted twice would
  // show.
  const search = (query: string, result = {}, filter: 'all' | 'note' = 'all') =>
    searchHits({
      query,
      filter,
      history: [lesson('l', new Date(2026, 7, 13, 5), 'Bread and Salt')],
      loaded: [{ ...loaded, lesson: lesson('l', new Date(2026, 7, 13, 5), 'Bread and Salt') }],
      result: { notes: [], reflections: [], ...result },
    });
  const kindsOf = (hits: ReturnType<typeof search>) => hits.map(({ kind }) => kind);

  it('finds a session once, and what the journal of a day holds', () => {
    // Case and outer blanks don't matter: "BREAD" is found in the title "Bread and Salt" and in
    // the journal's "Warm Bread". A blank query finds nothing, and the note filter shuts out both
    // hits.
    expect(kindsOf(search(' BREAD '))).toEqual(['session', 'journal']);
    expect(search('  ')).toEqual([]);
    expect(search('bread', {}, 'note')).toEqual([]);
  });

  it('shows what the backend found by date, doubles once, and undated notes last', () => {
    const createdAt = new Date(2026, 7, 15, 8).getTime();
    // No local text contains "x", so all hits come from the result handed in. Notes with equal
    // text and time count once, and of the reflections only the one with a readable date is left.
    const hits = search('x', {
      notes: [{ text: 'undated' }, { text: 'same', createdAt }, { text: 'same', createdAt }],
      reflections: [
        { questionKey: 'q', date: '2026-08-16T00:00' },
        { questionKey: 'q', date: 'some day' },
      ],
    });
    expect(hits.map(({ kind, date }) => [kind, date?.day])).toEqual([
      ['reflection', 16],
      ['note', 15],
      ['note', undefined],
    ]);
  });
});
