import { realPillarType, type DiagnosticScores, type DiagPillar, type DiagPillarKey } from './pillars';
import { diagEntries, diagOverall } from './scores';

type Entry = { p: DiagPillar; v: number };

// Of equal ones the first counts.
const pick = (entries: Entry[], isBetter: (one: number, other: number) => boolean) =>
  entries.reduce((best, entry) => (isBetter(entry.v, best.v) ? entry : best));

export const strongestOf = (scores: DiagnosticScores) =>
  pick(diagEntries(scores), (one, other) => one > other);
export const lowestOf = (scores: DiagnosticScores) => pick(diagEntries(scores), (one, other) => one < other);

/** What the lowest pillar can reach next, from 0 to 10, and the overall score by then. */
export function nextTarget(scores: DiagnosticScores) {
  const { p, v } = lowestOf(scores);
  const now = v * 10;
  const target = Math.min(10, Math.round((now + 1.6) * 2) / 2);
  return target > now ? { target, overall: diagOverall({ ...scores, [p.key]: target / 10 }) } : undefined;
}

type Path = { pillarType?: string; contentGroupId: string };

/** The member's own paths come first. */
export function pathForPillar<T extends Path>(key: DiagPillarKey, picked: readonly T[], all: readonly T[]) {
  const isOfPillar = ({ pillarType }: T) => pillarType === realPillarType(key);
  return picked.find(isOfPillar) ?? all.find(isOfPillar);
}

type Expert = {
  coursePillarType?: string;
  courseTitle?: string;
  isFeatured?: boolean;
  totalPlays?: number;
};

/** The pillar's best-known mentor who has a course. */
export function mentorForPillar<T extends Expert>(key: DiagPillarKey, mentors: readonly T[]): T | undefined {
  return mentors
    .filter(({ coursePillarType, courseTitle }) => coursePillarType === realPillarType(key) && courseTitle)
    .sort(
      (one, other) =>
        Number(!!other.isFeatured) - Number(!!one.isFeatured) ||
        (other.totalPlays ?? 0) - (one.totalPlays ?? 0),
    )[0];
}
