/*
 * Checks the diagnostic's calculations from the statements through the scores to the history, the
 * distribution curve and the radar. Most tests build their input with the small helpers below and
 * compare plain values. Only the history depends on the current time, so the clock is set around
 * those tests alone.
 */
import { clock } from '@/utils/clock';
import { aheadOfPercent, densitySamples, smoothBuckets } from './distribution';
import { buildDiagHistory } from './history';
import { toDiagnosticScores, toRealScores, type DiagnosticScores } from './pillars';
import { nextCheckInAt } from './quarters';
import { diagRadarPolygon } from './radar';
import { computeScores, diagBand, diagOverall, ordinal } from './scores';
import { DIAG_Q } from './statements';

const all = (v: number): DiagnosticScores => ({
  financial: v,
  intellectual: v,
  emotional: v,
  physical: v,
  relationships: v,
});
/**
 * Makes one answer for each statement, in the order of DIAG_Q, by which computeScores assigns them
 * to pillars.
 */
const answers = (give: (index: number) => number | null) => DIAG_Q.map((_, index) => give(index));
/**
 * Counts months from 1, unlike Date, and takes noon, well away from the edges of the day.
 */
const at = (year: number, month: number, day = 1) => new Date(year, month - 1, day, 12).getTime();

it('asks fifty different statements, ten for each pillar', () => {
  const blocks = ['financial', 'intellectual', 'emotional', 'relationships', 'physical'];
  expect(DIAG_Q.map(({ p }) => p)).toEqual(blocks.flatMap((pillar) => Array(10).fill(pillar)));
  expect(new Set(DIAG_Q.map(({ t }) => t)).size).toBe(50);
  expect(DIAG_Q.filter(({ t }) => t.length < 12 || t.length > 96)).toEqual([]);
});

it.each([
  ['all 10', answers(() => 10), 100, 'Thriving'],
  ['all 1', answers(() => 1), 10, 'Needs attention'],
  ['6 and 8 in turn', answers((index) => (index % 2 ? 8 : 6)), 70, 'Strong'],
  ['all 8', answers(() => 8), 80, 'Thriving'],
  ['nothing answered', answers(() => null), 50, 'Developing'],
])('scores %s', (_, given, overall, band) => {
  // Answers of 6 and 8 in turn average 7, a score of 0.7 and 70 overall. With no answers the
  // result is the middle, 50. The last check sends the scores to the backend's form and back.
  const scores = computeScores(given);
  expect([diagOverall(scores), diagBand(diagOverall(scores))]).toEqual([overall, band]);
  expect(toDiagnosticScores(toRealScores(scores))).toEqual(scores);
});

it('keeps the pillars apart', () => {
  // One pillar answered differently must leave the others at 0.3, which fails if answers and
  // statements get out of step.
  const scores = computeScores(DIAG_Q.map(({ p }) => (p === 'physical' ? 9 : 3)));
  expect(scores).toEqual({ ...all(0.3), physical: 0.9 });
});

// The third case is the very first moment of a quarter: it belongs to the quarter it opens, so the
// next is due in July.
it.each([
  [at(2026, 2, 14), new Date(2026, 3, 1)],
  [at(2026, 10, 1), new Date(2027, 0, 1)],
  [new Date(2026, 3, 1).getTime(), new Date(2026, 6, 1)],
])('is due again with the next quarter', (time, due) => expect(nextCheckInAt(time)).toBe(due.getTime()));

describe('the history', () => {
  beforeEach(() => clock.set(at(2026, 2)));
  afterEach(() => clock.reset());

  it('has one check-in a quarter, compared with the last one and with the year before', () => {
    // Both January check-ins fall into Q1 2026, and the newer one stands for it, so four
    // submissions give three entries.
    const history = buildDiagHistory([
      { scores: all(0.7), submittedAt: at(2026, 1, 20), percentile: 60 },
      { scores: all(0.1), submittedAt: at(2026, 1, 3), percentile: 1 },
      { scores: all(0.5), submittedAt: at(2025, 3), percentile: 40 },
      { scores: all(0.4), submittedAt: at(2024, 12) },
    ]);
    expect(history.map(({ q, n }) => [q, n])).toEqual([
      ['Q4 2024', 1],
      ['Q1 2025', 2],
      ['Q1 2026', 3],
    ]);
    // Q4 2024 directly precedes Q1 2025 although the year changes. Q1 2024 has no check-in, so
    // there is nothing from a year ago.
    expect(history[1]).toMatchObject({ prevIsLastQuarter: true, yearAgo: null, series: [40, 50] });
    expect(history[2]).toMatchObject({
      date: '20 Jan 2026',
      prevQ: 'Q1 2025',
      prevIsLastQuarter: false,
      yearAgo: all(0.5),
      yearAgoPercentile: 40,
      percentile: 60,
    });
  });

  it('shows a result that the backend does not list yet', () => {
    const listed = [{ scores: all(0.5), submittedAt: at(2026, 1), percentile: 40 }];
    // A difference of 0.00001 is rounding, so the listed submission is kept along with its
    // percentile.
    expect(buildDiagHistory(listed, all(0.50001))[0].percentile).toBe(40);
    // The new result falls into the same quarter as the listed one and takes its place, so there
    // is still one entry and no previous one.
    expect(buildDiagHistory(listed, all(0.6))).toMatchObject([
      { q: 'Q1 2026', scores: all(0.6), prev: null },
    ]);
    expect(buildDiagHistory([], all(0.6))).toHaveLength(1);
  });
});

it('compares a score with everybody’s', () => {
  const even = Array(20).fill(3);
  // For 37 the place is 7.4 of 20 parts: seven full parts of 3 and 0.4 of the next make 22.2 of
  // 60, or 37%. The ends would give 0 and 100 and are held at 1 and 99.
  expect([0, 37, 100].map((score) => aheadOfPercent(even, score))).toEqual([1, 37, 99]);
  expect(aheadOfPercent([0, 0], 50)).toBeNull();
  // The counts become heights 1, 0, 0 and 0.5. An end has one neighbour and counts itself in place
  // of the other, so the first is (1 + 1 + 0) / 3.
  expect(smoothBuckets([4, 0, 0, 2])).toEqual([2 / 3, 1 / 3, 1 / 6, 1 / 3]);

  const curve = densitySamples([0, 0, 8, 0, 0]);
  expect(curve).toHaveLength(101);
  expect([curve[0], curve[50], curve[100]].map((height) => Number(height.toFixed(6)))).toEqual([
    0, 0.333333, 0,
  ]);
  expect(curve[40]).toBeCloseTo(curve[60]);
  expect(densitySamples([0, 0]).every((height) => height === 0)).toBe(true);
});

it('draws the first corner straight up, and none in the centre', () => {
  // A score of 0 still lies 8 from the centre at a radius of 100. Up is negative y.
  const [top, right] = diagRadarPolygon({ ...all(1), financial: 0 }, 100, 0, 0);
  expect([top.x, top.y].map(Math.round)).toEqual([0, -8]);
  expect(right.x).toBeGreaterThan(90);
});

it.each([
  [1, '1st'],
  [2, '2nd'],
  [3, '3rd'],
  [4, '4th'],
  [11, '11th'],
  [22, '22nd'],
  [101, '101st'],
  [112, '112th'],
])('writes %i as %s', (n, text) => expect(ordinal(n)).toBe(text));
