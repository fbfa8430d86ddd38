/*
 * Runs the catalogue's rules as plain functions on small tables of input, without rendering a
 * screen or asking a server. The objects hold just the fields that a rule reads and are cast to
 * the full type, so a rule that starts to read another field will find it undefined here. The
 * cases lean on the borders: missing answers, a length of zero, rounding, ties in order and values
 * that override one another.
 */
import type { ContinueWatchingItem } from '@/api/catalogueStats/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { resolveVersionKey } from '@/api/userPaths';
import { formatCount } from '@/v2/lib/formatCount';
import { sortOutcomes, toOutcomeCategory } from './outcomeGoals';
import { arrangeOutcome } from './outcomePaths';
import { pathInterests, pathLevels } from './pathFilters';
import { applyPathProgress, type UserPath, type UserPathWithProgress } from './paths';
import { realContinueWatchingToMock } from './realMentorAdapters';

const goal = (name: string, fields: object = {}) => ({
  id: name,
  key: name,
  name,
  featuredCollectionIds: [],
  ...fields,
});

// The wealth stage goes before the net worth band: the first row has both and gets v4. A stage
// that is not known does not fall back to the band. 'constructor' is a name that plain objects
// inherit, so the row also guards a table lookup against finding something that was never put in
// it.
it.each([
  [{ wealth_stage: 'beyond_10m', net_worth_band: 'Under $1M' }, 'v4'],
  [{ wealth_stage: 'constructor', net_worth_band: 'Under $1M' }, undefined],
  [{ net_worth_band: 'Between $1M–$10M' }, 'v3'],
  [undefined, undefined],
])('the answers %j get the paths of %s', (onboarding, version) => {
  expect(resolveVersionKey(onboarding)).toBe(version);
});

// The unit is picked before rounding. 999,999 is still below a million, so it is divided by a
// thousand and reads 1000.0K, not 1.0M. 1150 lies halfway between two tenths and goes up.
it.each([
  [999, '999'],
  [1150, '1.2K'],
  [12_345, '12.3K'],
  [999_999, '1000.0K'],
  [2_000_000, '2.0M'],
])('writes %i as %s', (count, text) => expect(formatCount(count)).toBe(text));

// What counts as done depends on the length as well as the share: 46 of 60 s (about 77 %) is done
// and jumps to 100, 90 of 100 s is not. Exactly 75 % of 60 s is still open. A lesson in the
// finished list shows 100 wherever its playback stands, and a length of 0 gives 0 instead of a
// division by zero.
it.each([
  [45, 60, [], 75, false],
  [46, 60, [], 100, true],
  [90, 100, [], 90, false],
  [30, 100, ['l'], 100, true],
  [5, 0, [], 0, false],
])(
  'a lesson heard for %i of %i s, finished %j, shows %i %%',
  (progress, totalLength, finished, percent, done) => {
    const states = { l: { progress, totalLength } as LessonPlaybackState };
    const [path] = applyPathProgress([{ lessons: [{ id: 'l' }] } as UserPath], finished, states);
    expect(path).toMatchObject({ lessonProgressPct: [percent], lessonDone: [done], done: Number(done) });
  },
);

describe('outcomes', () => {
  it('stand in their own order, then in that of the table, then by name', () => {
    // Given in a mixed order on purpose. A and B carry an order of their own, Inner Calm has none
    // but stands in the table, and Art and Zen are left to the alphabet.
    const goals = [
      goal('Zen'),
      goal('Inner Calm'),
      goal('B', { order: 2 }),
      goal('Art'),
      goal('A', { order: 1 }),
    ];
    expect(goals.sort(sortOutcomes).map(({ name }) => name)).toEqual(['A', 'B', 'Inner Calm', 'Art', 'Zen']);
  });

  // The second row has a name without a look of its own: the pillar still gives the colour, while
  // the emoji is the general one. In the third, the goal's own colour wins.
  it.each([
    [goal('Self Care and Wellness'), '✨', 'green'],
    [goal('Other', { pillar: 'physical' }), '🎯', 'green'],
    [goal('Inner Calm', { color: 'blue' }), '🧘', 'blue'],
  ])('get a look: $name', (given, emoji, color) => {
    expect(toOutcomeCategory(given)).toMatchObject({ emoji, color });
  });

  // With plays, a (9 plays) leads, the next three featured ones b, c and d follow, and x and e
  // remain in their given order. Without plays the first path of the list, x, leads, so the
  // featured three are a, b and c.
  it('put the most played path on top, then three featured ones', () => {
    const paths = ['x', 'a', 'b', 'c', 'd', 'e'].map(
      (contentGroupId) =>
        ({ contentGroupId, totalPlays: contentGroupId === 'a' ? 9 : 1 }) as UserPathWithProgress,
    );
    const arranged = (hasPlays: boolean) => {
      const { all, more } = arrangeOutcome({ featuredIds: ['a', 'b', 'c', 'd', 'e'], hasPlays }, paths);
      return [all, more].map((list) => list.map(({ contentGroupId }) => contentGroupId).join(''));
    };
    expect(arranged(true)).toEqual(['abcdxe', 'xe']);
    expect(arranged(false)).toEqual(['xabcde', 'de']);
  });
});

// The levels of the told collection come from its own field and its default filters; the lessons'
// 'advanced' stays out. Levels are listed from low to high, not as found. Interests are trimmed,
// freed of blanks and named once.
it('filters by what the collection says, else by its lessons', () => {
  const lessons = [
    { pillarExpertise: 'advanced', category: 'Sales' },
    { pillarExpertise: 'beginner', category: null },
  ] as Lesson[];
  const defaultFilters = { pillarExpertises: ['beginner'], categories: [' Sales ', 'Sales', ''] };
  const told = { pillarExpertise: 'expert', filters: { defaultFilters } } as ContentGroup;
  expect(pathLevels({ collection: told, lessons })).toEqual(['beginner', 'expert']);
  expect(pathLevels({ collection: {} as ContentGroup, lessons })).toEqual(['beginner', 'advanced']);
  expect(pathInterests({ collection: told, lessons })).toEqual(['Sales']);
});

// Given totals win: 3 of 10 left makes 70 %. Without them the five item ids count, and as b is the
// second, 5 - 1 = 4 are left, the current one included. The percentage is then that of the lesson,
// 30 of 60 s.
it.each([
  [{ totalLessons: 10, lessonsLeft: 3 }, 70, '3 lessons left'],
  [{ progress: 30, totalLength: 60 }, 50, '4 lessons left'],
  [{ completed: true }, 100, '5 lessons'],
  [{ totalLessons: 1, lessonsLeft: 1 }, 0, '1 lesson left'],
])('a course that goes on: %j', (fields, pct, lessonsLeft) => {
  const contentGroup = { itemIds: ['a', 'b', 'c', 'd', 'e'] } as ContentGroup;
  const item = {
    lessonId: 'b',
    progress: 0,
    totalLength: 0,
    contentGroup,
    ...fields,
  } as ContinueWatchingItem;
  expect(realContinueWatchingToMock(item)).toMatchObject({ pct, lessonsLeft, realLessonNumber: 2 });
});
