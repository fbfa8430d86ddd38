/*
 * Feeds raw records to the parsers and checks what is kept, dropped or filled in. The helpers
 * `lesson` and `group` build small valid records, and each case overrides just the members it is
 * about. Cases that depend on the day set the shared clock first and reset it at their end, so
 * that later cases don't run on their date.
 */
import { getCurrentDailyLessonAndUpcomingDailyLessons } from '@/api/appData/dailyLessons';
import { parseAppConfiguration, parseAppSection } from '@/api/appData/parser';
import { parseContentGroups } from '@/api/contentGroup/parser';
import { processJournalQuestionsAndAnswers } from '@/api/journal/parser';
import { parseLesson, parseLessons } from '@/api/lessons/parser';
import type { Lesson } from '@/api/lessons/types';
import { parseNotesFromObjects } from '@/api/notes/parser';
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';
import { captureLog } from '@/utils/log';

// Many cases hand in broken records on purpose, and the parsers log what they reject.
beforeAll(() => captureLog(() => {}));

/**
 * The spread comes last, so an explicit undefined or null also replaces a default. There is no
 * `publishedAt`, which lets a case test what stands in for it.
 */
const lesson = (fields: object = {}) => ({
  id: 'l',
  title: 'Calm',
  createdAt: 1000,
  updatedAt: 1000,
  totalLength: 30,
  audioStreamPath: 'calm.mp3',
  ...fields,
});
const group = (fields: object = {}) => ({
  id: 'g',
  type: 'collection',
  itemIds: [],
  createdAt: 1,
  updatedAt: 1,
  publishedAt: 1,
  ...fields,
});

describe('lessons', () => {
  // Each row holds the overrides and the expected media type. Undefined stands for a lesson that
  // was dropped: the list is then empty and `[0]?.` gives undefined. The row with '1000' shows
  // that a time written as text isn't converted.
  it.each([
    [{ audioStreamPath: undefined, videoStreamPath: 'a.mp4' }, 'video'],
    [{ audioStreamPath: null }, undefined],
    [{ audioStreamPath: '', videoStreamPath: '' }, undefined],
    [{ createdAt: '1000' }, undefined],
    [{ title: '' }, undefined],
  ])('takes one that can be played: %j', (fields, mediaType) => {
    expect(parseLessons([lesson(fields)])[0]?.mediaType).toBe(mediaType);
  });

  it('dates one without publication by its creation, and carries unknown members', () => {
    // The creation time of 1000 comes from the helper and returns as the publication date.
    expect(parseLesson(lesson({ groupType: 'layer', later: 1 }))).toMatchObject({
      publishedAtDate: new Date(1000),
      isDailyLesson: true,
      later: 1,
    });
  });
});

it('leaves out groups that are withdrawn or not published', () => {
  // Only the third group may stay: a null `removeFromSale` doesn't count as withdrawn. Its empty
  // lesson is dropped, so its two entries become a length of 1.
  const groups = [
    group({ removeFromSale: true }),
    group({ publishedAt: null }),
    group({ id: 'kept', removeFromSale: null, data: [lesson(), {}] }),
  ];
  const parsed = parseContentGroups(groups);
  expect(parsed.map(({ id, data }) => [id, data.length])).toEqual([['kept', 1]]);
  // Without a release time it counts as released.
  expect(parsed[0].releaseAtDate.getTime() > Date.now()).toBe(false);
  expect(parsed[0].imageUrl).toBeUndefined();
});

it('reads a note on a story as one on a lesson, and leaves out invalid notes', () => {
  const note = {
    id: 'n',
    profileId: 'p',
    linkedContentId: 'l',
    linkedContentType: 'story',
    linkedContentTitle: 'Calm',
    text: '',
    createdAt: 1,
    updatedAt: 1,
  };
  // The first note passes although its text is empty. The others fail in turn on a creation time
  // of 0, a text that is no string, and a missing id.
  const notes = parseNotesFromObjects([note, { ...note, createdAt: 0 }, { ...note, text: undefined }, null]);
  expect(notes).toEqual([expect.objectContaining({ linkedContentType: 'lesson', text: '' })]);
});

describe('journal questions', () => {
  const question = {
    key: 'q',
    type: 'journal',
    text: 'Why?',
    responses: [
      { key: 'r', type: 'freeText' },
      { key: 's', type: 'drawing' },
    ],
  };

  it('keeps the answers that belong to a response and marks unknown kinds', () => {
    // The answer under `gone` has no response to belong to, and the one for `s` is empty on a
    // response of unknown kind. Neither may appear, since toMatchObject also compares the length
    // of arrays.
    const answers = { q: { r: { data: 'So' }, s: { data: '' }, gone: { data: 'x' } } };
    expect(processJournalQuestionsAndAnswers({ questions: [question], answers })).toMatchObject([
      {
        responses: [{ key: 'r' }, { key: 's', hasInvalidStructure: true }],
        answers: [{ responseKey: 'r', data: 'So' }],
      },
    ]);
  });

  it('empties a section with a reflection that has no quote', () => {
    // The first question is valid by itself, so this shows that one bad question empties the whole
    // section.
    expect(
      processJournalQuestionsAndAnswers({ questions: [question, { ...question, type: 'reflection' }] }),
    ).toEqual([]);
  });
});

describe('sections of the tabs', () => {
  // The 3 passed to parseAppSection is the fallback position. A stored 0 holds for `stats`, while
  // a `collectionList` with 0 gets 3, as if it had none.
  it.each([
    [{ type: 'collectionList', sortIndex: 0 }, 3],
    [{ type: 'collectionList' }, 3],
    [{ type: 'stats', sortIndex: 0 }, 0],
    [{ type: 'stats' }, 3],
  ])('places %j at %i', (section, sortIndex) => {
    expect(parseAppSection({ key: 'k', ...section }, 3)?.sortIndex).toBe(sortIndex);
  });

  it('voids the layout when a tab has no name', () => {
    const configuration = [{ tab: 'home', sections: [] }, { sections: [] }];
    expect(isProjectError(parseAppConfiguration({ configuration }))).toBeTruthy();
  });

  it('gives the journal today’s lesson only when it was published today', () => {
    const now = new Date(2027, 2, 19, 10).getTime();
    clock.set(now);
    // The lesson is put into the picks of the home tab and read back from the journal tab, so this
    // follows it from one section to the other.
    const dailyOf = (publishedAt: number) => {
      const daily = group({ subType: 'dailyKelo', data: [lesson({ publishedAt })] });
      const answer = parseAppConfiguration({
        configuration: [
          {
            tab: 'home',
            sections: [
              { type: 'journalTab', key: 'j' },
              { type: 'todaysPicks', key: 't', list: [daily] },
            ],
          },
        ],
      });
      return 'tabs' in answer && answer.journalTab?.data?.dailyLesson?.id;
    };
    // One second before ten o'clock is still the same day; 86,400,000 ms earlier is the day
    // before.
    expect([dailyOf(now - 1000), dailyOf(now - 86_400_000)]).toEqual(['l', undefined]);
    clock.reset();
  });
});

it('lists six daily lessons to come, beside today’s', () => {
  const now = new Date(2027, 2, 19, 10).getTime();
  clock.set(now);
  // Nine lessons, a day apart, from yesterday to a week ahead. The one published exactly now is
  // today's, d1 to d6 are to come, and d7 is beyond the limit of six.
  const items = [-1, 0, 1, 2, 3, 4, 5, 6, 7].map((days) =>
    parseLesson(lesson({ id: `d${days}`, contentType: 'lesson', publishedAt: now + days * 86_400_000 })),
  ) as Lesson[];
  const { dailyLesson, lessons } = getCurrentDailyLessonAndUpcomingDailyLessons(items);
  expect(dailyLesson?.id).toBe('d0');
  expect(lessons?.map(({ id }) => id)).toEqual(['d1', 'd2', 'd3', 'd4', 'd5', 'd6']);
  clock.reset();
});
