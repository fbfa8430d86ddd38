/*
 * Checks which raw answers become a day or calendar marks, and which malformed ones give undefined
 * or only an empty section.
 */
import { captureLog } from '@/utils/log';
import { parseJournalCalendarOverview, parseJournalTabData } from './parser';

beforeAll(() => void captureLog(() => {}));

/**
 * One question whose key is also its text, so the tests can tell by key which section was used.
 */
const section = (type: string, key: string, extraData?: object) => ({
  type,
  data: { questions: [{ key, type, text: key, extraData, responses: [{ key: 'a', type: 'freeText' }] }] },
});

it.each([
  ['an item of an unknown type', [section('journal', 'q'), { type: 'weather' }], undefined],
  ['no list', undefined, undefined],
  ['two journals', [section('journal', 'old'), section('journal', 'new')], ['new', undefined]],
  ['a reflection without its quote', [section('journal', 'q'), section('reflection', 'r')], ['q', undefined]],
  [
    'a reflection with its quote',
    [section('journal', 'q'), section('reflection', 'r', { quoteText: 'Go' })],
    ['q', 'r'],
  ],
])('reads a day with %s', (_, items, keys) => {
  // A rejected day stays undefined. Otherwise the first key of each section is compared, so a
  // reflection emptied for want of its quote shows as undefined beside a journal that survived.
  const day = parseJournalTabData(items);
  expect(day && [day.journalQuestions[0]?.key, day.reflectionQuestions[0]?.key]).toEqual(keys);
});

it('reads the marks of the calendar', () => {
  const marks = { hasJournal: true, hasReflection: false, hasNote: false };
  expect(parseJournalCalendarOverview({ '31-DEC-2024': { ...marks, hasSession: null } })).toEqual([
    { date: '2024-12-31', ...marks, hasSession: false },
  ]);
  // Two required marks are missing from the one day, which rejects the whole calendar.
  expect(parseJournalCalendarOverview({ '31-DEC-2024': { hasNote: true } })).toBeUndefined();
});
