/*
 * Pins how pillar scores lead to a recommendation: the strongest and lowest pillar, the next
 * target, and the path and mentor offered. The inputs are plain objects, so results depend only on
 * the choosing rules and on the pillar order and type names behind them.
 */
import { lowestOf, mentorForPillar, nextTarget, pathForPillar, strongestOf } from './recommendations';

const scores = { financial: 0.72, intellectual: 0.6, emotional: 0.55, physical: 0.44, relationships: 0.81 };
const even = (score: number) => ({
  financial: score,
  intellectual: score,
  emotional: score,
  physical: score,
  relationships: score,
});

it('knows the strongest and the lowest pillar, and how far the lowest can come', () => {
  expect([strongestOf(scores).p.key, lowestOf(scores).p.key]).toEqual(['relationships', 'physical']);
  // The lowest is 0.44: 4.4 + 1.6 gives the target 6, and with 0.6 in its place the five average
  // 65.6, rounded to 66.
  expect(nextTarget(scores)).toEqual({ target: 6, overall: 66 });
  expect([strongestOf(even(0.7)).p.key, lowestOf(even(0.7)).p.key]).toEqual(['financial', 'financial']);
  // 9.9 + 1.6 would give 11.5, so the cap of 10 applies.
  expect(nextTarget(even(0.99))).toEqual({ target: 10, overall: 99 });
  expect(nextTarget(even(1))).toBeUndefined();
});

it("takes the member's own path before any other", () => {
  const path = (contentGroupId: string, pillarType: string) => ({ contentGroupId, pillarType });
  const all = [path('a', 'relationship'), path('b', 'physical')];
  expect(pathForPillar('relationships', [path('mine', 'relationship')], all)?.contentGroupId).toBe('mine');
  // The member's only path is of another pillar, so the search goes on to the full list.
  expect(pathForPillar('physical', [path('mine', 'relationship')], all)?.contentGroupId).toBe('b');
  expect(pathForPillar('financial', [], all)).toBeUndefined();
});

it('takes the best-known mentor who has a course on the pillar', () => {
  const mentor = (name: string, totalPlays?: number, more = {}) => ({
    name,
    totalPlays,
    courseTitle: 'Course',
    coursePillarType: 'relationship',
    ...more,
  });
  // Both with 900 plays are filtered out before the sort; a missing count sorts as 0.
  const mentors = [
    mentor('few'),
    mentor('many', 90),
    mentor('no course', 900, { courseTitle: undefined }),
    mentor('other pillar', 900, { coursePillarType: 'physical' }),
  ];
  expect(mentorForPillar('relationships', mentors)?.name).toBe('many');
  // One play is enough, because being featured is compared before plays.
  const featured = mentor('featured', 1, { isFeatured: true });
  expect(mentorForPillar('relationships', [...mentors, featured])?.name).toBe('featured');
});
