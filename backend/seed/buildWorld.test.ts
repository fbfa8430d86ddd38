/*
 * Builds the demo world at fixed moments and checks that it holds together and that the
 * application's own parsers and schemas accept it. Several checks read `whole`, an established
 * world made once when the module loads; others build their own for a scenario or a start time.
 * The records arrive as flat maps from path to record, which `inside` narrows to one collection
 * and `broken` walks for ids that lead nowhere. Many checks gather their findings in a list and
 * expect it to be empty, so a failure names the records at fault.
 */
import { parseContentGroup } from '@/api/contentGroup/parser';
import { JournalAndReflectionDataSchema } from '@/api/journal/schema';
import { parseLearningPath } from '@/api/learningPath/parser';
import { parseLesson } from '@/api/lessons/parser';
import { ProfileSchema } from '@/api/profile/schema';
import { parseSurvey } from '@/api/surveys/parser';
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { validateRecord } from '@/utils/validation';
import { SESSION_SEED } from '@/v2/samples/sessionSeed';

import { profileFault } from '../profileForm';
import type { Fields } from '../store';
import type { Scenario } from '../types';

import { buildWorld } from './buildWorld';

/** A Friday morning, wherever the test runs. */
const now = new Date(2027, 2, 19, 10).getTime();
const scenarios: Scenario[] = ['established', 'no-session-today', 'empty'];

/**
 * Built while the module loads, before `beforeAll` sets the clock, so the moment is given here by
 * the `now` argument. The tests share this object and must leave it unchanged.
 */
const whole = buildWorld({ now, scenario: 'established' });
const all = (scenario: Scenario): Record<string, Fields> => {
  const { documents, records, social } = buildWorld({ now, scenario });
  return { ...documents, ...records, ...social };
};
/**
 * Keeps only paths of exactly two parts. `profiles/member-paths` gives the id `member-paths`,
 * while `profiles/member-paths/surveys/survey-first` has parts left over in `more` and is dropped,
 * so nested records don't pass for profiles.
 */
const inside = (records: Record<string, Fields>, collection: string): [id: string, record: Fields][] =>
  Object.entries(records).flatMap(([path, record]) => {
    const [first, id, ...more] = path.split('/');
    return first === collection && !more.length ? [[id, record]] : [];
  });

let release: () => void;
beforeAll(() => {
  clock.set(now);
  // `captureLog` hands back the function that ends the capture; `afterAll` needs it to undo this.
  release = captureLog(() => {});
});
afterAll(() => {
  clock.reset();
  release();
});

/** Members that hold ids, and the collections they may name. Ids inside lists and nested records count too. */
const references: Record<string, string[]> = {
  itemIds: ['lessons', 'contentGroups'],
  freeItemIds: ['lessons'],
  featuredCollection: ['contentGroups'],
  favoritesLessons: ['lessons'],
  groupIds: ['contentGroups'],
  lessonIds: ['lessons'],
  lessonId: ['lessons'],
  completedLessonIds: ['lessons'],
  finishedLessons: ['lessons'],
  finishedCollections: ['contentGroups'],
  recommendedCollections: ['contentGroups'],
  collections: ['contentGroups'],
  collectionId: ['contentGroups'],
  savedItems: ['contentGroups', 'lessons'],
  linkedContentId: ['lessons'],
  linkedGroupId: ['contentGroups'],
  courseId: ['contentGroups'],
  authorId: ['authors'],
  rozadPostId: ['socialPosts'],
  networkId: ['socialCommunities'],
  communityId: ['socialCommunities'],
  categoryIds: ['socialCategories'],
  postId: ['socialPosts'],
  parentPostId: ['socialPosts'],
  parentId: ['socialComments'],
  children: ['socialPosts'],
  pollId: ['socialPolls'],
  postedUserId: ['socialUsers'],
  ownerId: ['socialUsers'],
  fileId: ['socialFiles'],
  avatarFileId: ['socialFiles'],
  thumbnailFileId: ['socialFiles'],
  original: ['socialFiles'],
};

/**
 * Walks each record to any depth and returns one line per id without a record. `records` must be
 * the merged world, since an id in a document may point to a record from the social part.
 */
function broken(records: Record<string, Fields>) {
  const faults: string[] = [];
  const look = (value: unknown, path: string, name: string) => {
    // List elements keep the name of the member that holds the list, so each string in `itemIds`
    // is looked up as an `itemIds` entry.
    if (Array.isArray(value)) value.forEach((each) => look(each, path, name));
    else if (typeof value === 'string' && references[name]) {
      // One match among the allowed collections is enough: `course-calm` in `savedItems` passes
      // because `contentGroups/course-calm` exists, though `lessons/course-calm` doesn't. Strings
      // under names missing from `references` are not looked up at all.
      if (!references[name].some((collection) => `${collection}/${value}` in records))
        faults.push(`${path}: ${name} ${value}`);
    } else if (value && typeof value === 'object')
      for (const [member, each] of Object.entries(value)) look(each, path, member);
  };
  for (const [path, record] of Object.entries(records)) look(record, path, '');
  return faults;
}

test.each(scenarios)('%s: whatever a record names exists', (scenario) => {
  expect(broken(all(scenario))).toEqual([]);
});

test('every title stands once, and none is that of a built-in session card', () => {
  const titles = [...inside(whole.documents, 'lessons'), ...inside(whole.documents, 'contentGroups')].map(
    ([, { title }]) => title,
  );
  const known = [...titles, ...SESSION_SEED.map(({ t }) => t)];
  // `indexOf` finds the first place of a title, so only repeats remain: in A, B, A the last A has
  // index 2 but first place 0, and is reported.
  expect(known.filter((title, index) => known.indexOf(title) !== index)).toEqual([]);
});

describe('the application reads', () => {
  // These parsers return a project error instead of a record when they refuse one. The id stands
  // only in the path, so it is put back before parsing.
  const refusals = (entries: [string, Fields][], parse: (raw: never) => unknown) =>
    entries.filter(([id, record]) => isProjectError(parse({ ...record, id } as never))).map(([id]) => id);

  test('lessons and groups', () => {
    // `daily-sessions` has no `itemIds`, unlike the other groups, and is not put to the parser.
    const groups = inside(whole.documents, 'contentGroups').filter(([id]) => id !== 'daily-sessions');
    expect(refusals(inside(whole.documents, 'lessons'), parseLesson)).toEqual([]);
    // Inside other records a group or lesson is stored as its id, until it is read.
    const bare = groups.map(([id, { featuredCollection, favoritesLessons, ...group }]): [string, Fields] => [
      id,
      group,
    ]);
    expect(refusals(bare, parseContentGroup)).toEqual([]);
  });

  test('profiles with their growth paths', () => {
    for (const [id, profile] of inside(whole.documents, 'profiles')) {
      expect([id, validateRecord(ProfileSchema, { ...profile, id })]).toEqual([id, true]);
      // The schema above sees the whole profile; `profileFault` gets only what remains once these
      // members are taken out.
      const { stats, isTester, timezone, learningPaths = [], initialSurvey, ...own } = profile;
      expect([id, profileFault(undefined, own)]).toEqual([id, undefined]);
      for (const path of learningPaths as Fields[]) expect(parseLearningPath(path)).toBeDefined();
    }
  });

  test('surveys, with and without answers', () => {
    // One stored set of answers is laid over every survey, so each is parsed both bare and
    // answered.
    const answers = whole.documents['profiles/member-paths/surveys/survey-first'].answers;
    for (const [id, survey] of inside(whole.records, 'surveys')) {
      expect([id, parseSurvey(survey).hasInvalidStructure]).toEqual([id, undefined]);
      expect([id, parseSurvey({ ...survey, answers }).hasInvalidStructure]).toEqual([id, undefined]);
    }
  });

  test('questions of the journal', () => {
    const questions = inside(whole.records, 'questions').map(([key, question]) => ({ ...question, key }));
    expect(validateRecord(JournalAndReflectionDataSchema, { questions })).toBe(true);
  });
});

test.each([
  ['on the day of the checks', now],
  ['just after midnight', new Date(2027, 2, 22, 0, 3).getTime()],
  ['on the first day of a quarter', new Date(2027, 3, 1, 8).getTime()],
  ['on the 29th of February', new Date(2028, 1, 29, 12).getTime()],
])('%s nothing lies ahead but what is to be published, released or closed', (_, start) => {
  const { documents, records, social } = buildWorld({ now: start, scenario: 'established' });
  const later = new Set<string>();
  // Members that may hold a future time. The test looks at the member's own name only, so
  // `updatedAt` is not excused.
  const ahead = /^(publishedAt|releaseAt|releaseDate|expiresAt|closesAt|endDate|nextSurveyDate)$/;
  const look = (value: unknown, path: string, name: string) => {
    // Keeps numbers that can be times in milliseconds after the start: counts lie far below
    // `start`, and anything from twice `start` upwards is ignored. A time set for 9 o'clock today
    // would be caught in the run that starts at 00:03.
    if (typeof value === 'number' && value > start && value < start * 2 && !ahead.test(name))
      later.add(`${path} ${name}`);
    else if (value && typeof value === 'object')
      for (const [member, each] of Object.entries(value)) look(each, path, member);
  };
  // `momentum-46` is published a week ahead and its `updatedAt` equals that time, so it would be
  // reported here.
  for (const [path, record] of Object.entries({ ...documents, ...records, ...social }))
    if (!/next-\d|momentum-46/.test(path)) look(record, path, '');
  expect([...later]).toEqual([]);
});

test('today has a session only where the scenario says so', () => {
  const published = (scenario: Scenario) =>
    inside(all(scenario), 'lessons').filter(
      ([, { isDailyLesson, publishedAt }]) =>
        isDailyLesson && new Date(publishedAt as number).toDateString() === new Date(now).toDateString(),
    );
  expect(published('established').map(([id]) => id)).toEqual(['lesson-small-steps']);
  expect(published('no-session-today')).toEqual([]);
  expect(inside(all('empty'), 'lessons')).toEqual([]);
});

test("a scenario's member stands first in the chooser", () => {
  // Only the first person counts. `new-member` and `empty` both begin with `member-new`.
  const first = (scenario: Scenario) => buildWorld({ now, scenario }).people[0].key;
  expect(
    ['established', 'new-member', 'growth-paths', 'checklist', 'halfway', 'sign-up', 'empty'].map((each) =>
      first(each as Scenario),
    ),
  ).toEqual([
    ...['member-established', 'member-new', 'member-paths', 'member-checklist', 'member-halfway'],
    ...['person-no-profile', 'member-new'],
  ]);
});

test('who votes has heard the lesson', () => {
  const more = inside(whole.documents, 'lessons').filter(([id, { poll }]) => {
    // Each lesson needs a record under `plays/` with the same id; without one this line throws.
    const { plays, members } = whole.records[`plays/${id}`] as { plays: number; members: number };
    // The numbers must fall in order: plays, then members, then votes. With 10 plays, 8 members
    // and 9 votes the lesson is reported, as 9 is more than 8. A lesson without a poll counts as 0
    // votes.
    return members > plays || ((poll as { total: number } | undefined)?.total ?? 0) > members;
  });
  expect(more.map(([id]) => id)).toEqual([]);
});
