/*
 * Checks which gaps in the statistics cost the whole distribution and which cost only a part of
 * it.
 */
import { PILLAR_TYPES } from '@/defines';
import { parseDiagnosticStats } from './parser';

const pillars = Object.fromEntries(PILLAR_TYPES.map((pillar) => [pillar, { buckets: [1], median: 50 }]));
const distribution = { overall: [1, 2], overallMedian: 50, pillars };

it.each([
  ['everything', distribution, { ...distribution, bucketSize: 5 }],
  [
    'four pillars',
    { ...distribution, pillars: { ...pillars, physical: {} } },
    { pillars: null, overall: [1, 2] },
  ],
  ['no median', { ...distribution, overallMedian: undefined }, null],
  ['no counts', { ...distribution, overall: [] }, null],
  ['a count that is none', { ...distribution, overall: [1, Infinity] }, null],
])('reads a distribution with %s', (_, raw, read) => {
  // The count comes as text in each row and must read as null, which shows that it is judged apart
  // from the distribution.
  const stats = parseDiagnosticStats({ takenCount: '12', distribution: raw });
  expect(stats.takenCount).toBeNull();
  // Compares just the members that the row names.
  if (read) expect(stats.distribution).toMatchObject(read);
  else expect(stats.distribution).toBeNull();
});
