/*
 * Checks the pure rules behind browsing and the status line: merging, choices, filters and
 * wording. The first three share four small paths, and results are compared as strings of joined
 * ids, so order counts as well.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { UserPath } from '@/v2/catalogue/paths';
import { combinePaths, filterPaths, outcomeChoices } from './outcomeBrowser';
import { pathStatus } from './pathStatus';

/**
 * Fills in just the fields that the filters need; the casts cover the rest.
 */
const path = (contentGroupId: string, pillarExpertise?: string, ...categories: string[]) =>
  ({
    contentGroupId,
    lessons: [],
    collection: { pillarExpertise, filters: { defaultFilters: { categories } } } as unknown as ContentGroup,
  }) as unknown as UserPath;

const paths = [
  path('a', 'expert', 'Money'),
  path('b', 'beginner', 'Health', 'Mindfulness'),
  path('c', undefined, 'Health'),
  path('d', 'beginner'),
];
const ids = (list: UserPath[]) => list.map(({ contentGroupId }) => contentGroupId).join('');

it("puts an outcome's own paths before the others, each once", () => {
  expect(ids(combinePaths([paths[2], paths[0]], paths))).toBe('cabd');
});

it('offers the levels in their order and the commonest interests first', () => {
  expect(outcomeChoices(paths)).toEqual({
    levels: ['beginner', 'expert'],
    interests: ['Health', 'Mindfulness', 'Money'],
  });
});

// `c` has no level and `d` no interest, so each falls out once that filter is used. The last row
// finds nothing because both filters must fit the same path: `a` is expert, but has Money and not
// Health.
it.each([
  [[], [], 'abcd'],
  [['beginner', 'expert'], [], 'abd'],
  [[], ['Health', 'Money'], 'abc'],
  [['beginner'], ['Health'], 'b'],
  [['expert'], ['Health'], ''],
] as const)('shows for the levels %j and the interests %j: %s', (levels, interests, shown) => {
  expect(ids(filterPaths(paths, { levels, interests }))).toBe(shown);
});

// A lesson at 40 percent makes the path begun, though none is done.
it.each([
  [0, [0, 0], 'Not started · 0 of 2 lessons'],
  [0, [40], 'In progress · 0 of 1 lesson'],
  [1, [100, 0], 'In progress · 1 of 2 lessons'],
  [2, [100, 100], 'Completed · 2 of 2 lessons'],
])('%i done, at %j percent: %s', (done, lessonProgressPct, text) => {
  const lessons = lessonProgressPct.map(String);
  expect(pathStatus({ done, lessons, lessonProgressPct })).toBe(text);
});
