/*
 * Spoils good records one member at a time and sends them through the same parsers and card makers
 * that the application uses. Each entry of `lists` pairs a reader with a way to draw one record
 * and a good example. The single test reads a list of junk, spoilt copies and the good record,
 * then draws whatever the reader let through. It fails when reading or drawing throws, when the
 * good record comes out changed, or when a broken value shows up in a text.
 */
import { parseContinueWatching, parseMentorBoards } from '@/api/catalogueStats/parser';
import type { MentorBoard } from '@/api/catalogueStats/types';
import { parseSubmissions } from '@/api/diagnostic/parser';
import { parseFeedLessons } from '@/api/homeFeed/parser';
import { parseOfferedReflections } from '@/api/journal/parser';
import { captureLog } from '@/utils/log';
import { toDiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { toRealReflection } from '@/v2/lib/realReflection';
import { realLessonToSessionCard } from '@/v2/lib/sessionCards';
import { hubTitleSize } from '@/v2/mentors/board/orbitGeometry';
import { realBoardToMockGroup, realContinueWatchingToMock } from './realMentorAdapters';

// `validateRecordObject` writes two log lines for each record it refuses, and nearly all records
// here are broken. This listener drops them.
beforeAll(() => captureLog(() => {}));

/**
 * Only members written in these examples get spoilt. A new member of a record is covered once it
 * stands here with a good value.
 */
const member = {
  authorId: 'a',
  title: 'Sells',
  name: 'Ada Fenmoor',
  imagePath: 'a.png',
  courseContentGroupId: 'g',
  courseTitle: 'Clear Offers',
  courseDescription: 'Say what it is.',
  courseItemCount: 1,
  courseItemIds: ['l'],
  learnFromMentor: 'How to ask',
  coursePillarType: 'financial',
};
const board = { id: 'b', title: 'Sell more', subtitle: 'Three of them', description: '', members: [member] };
/**
 * Used twice: whole, inside a course to go on with, and as the record that is itself spoilt in
 * "their groups".
 */
const group = {
  id: 'g',
  type: 'collection',
  title: 'Clear Offers',
  itemIds: ['l'],
  createdAt: 1,
  updatedAt: 1,
  publishedAt: 1,
  authorInfo: { name: 'Ada Fenmoor' },
};
/**
 * Draws the title in both places that use it, so a title that only one of them can handle still
 * fails the test.
 */
const drawBoard = (each: MentorBoard) => [realBoardToMockGroup(each), hubTitleSize(each.title, 60)];

/** A list, how the application reads it, and how it makes a card of one of its records. */
const lists: [string, (list: unknown[]) => any[], (record: any) => unknown, Record<string, unknown>][] = [
  ['boards', parseMentorBoards, drawBoard, board],
  [
    'mentors of a board',
    (members) => parseMentorBoards([{ ...board, members }])[0].members,
    (each) => drawBoard({ ...board, members: [each] }),
    member,
  ],
  [
    'courses to go on with',
    parseContinueWatching,
    realContinueWatchingToMock,
    {
      contentGroupId: 'g',
      lessonId: 'l',
      progress: 30,
      totalLength: 60,
      lessonsLeft: 2,
      contentGroup: group,
    },
  ],
  [
    'their groups',
    (groups) =>
      parseContinueWatching(
        groups.map((contentGroup) => ({ contentGroupId: 'g', lessonId: 'l', contentGroup })),
      ),
    realContinueWatchingToMock,
    group,
  ],
  [
    'sessions of the feed',
    parseFeedLessons,
    (each) => [realLessonToSessionCard(each), each.title.toLowerCase()],
    {
      id: 'l',
      title: 'Calm',
      createdAt: 1,
      updatedAt: 1,
      totalLength: 60,
      keyTakeaways: ['Breathe'],
      poll: { question: 'Calm?', options: ['Yes', 'No'], counts: [1, 2], total: 3 },
    },
  ],
  [
    'reflections',
    parseOfferedReflections,
    (each) => toRealReflection(each)?.prompt.trim(),
    { key: 'q', text: 'Why?', presentationText: 'And why?', extraData: {}, responses: [{ key: 'r' }] },
  ],
  [
    'check-ins',
    parseSubmissions,
    ({ scores }) => toDiagnosticScores(scores),
    {
      scores: { financial: 0.5, emotional: 0.5, intellectual: 0.5, physical: 0.5, relationship: 0.5 },
      submittedAt: 1,
    },
  ],
];

/**
 * Always gives another type than the good value had: a text turns into 7, while numbers, lists and
 * records turn into "x".
 */
const otherKind = (value: unknown) => (typeof value === 'string' ? 7 : 'x');

it.each(lists)('%s: what an editor left out or mixed up costs one record at most', (_, read, draw, good) => {
  // Three copies for each member: undefined, null and the wrong type. A board has five members,
  // which makes 15 copies, and with the three junk values and the good board the reader gets 19
  // entries.
  const spoilt = Object.entries(good).flatMap(([name, value]) =>
    [undefined, null, otherKind(value)].map((instead) => ({ ...good, [name]: instead })),
  );
  // The good record goes last so that `at(-1)` finds it, however many of the spoilt ones were left
  // out. How many remain is not checked, since a record may do without some members.
  const shown = read([null, 'x', {}, ...spoilt, good]).map(draw);
  // Read alone and read among broken neighbours, the record must give the same card.
  expect(shown.at(-1)).toEqual(draw(read([good])[0]));
  // Looks for the words inside texts, as when a missing count is put into a label.
  // `JSON.stringify` leaves out undefined members and writes a bare NaN as null, so those don't
  // match.
  expect(JSON.stringify(shown)).not.toMatch(/undefined|NaN/);
});
