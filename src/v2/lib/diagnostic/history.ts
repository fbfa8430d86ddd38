/*
 * Turns a list of submissions into one snapshot per quarter, oldest first, each with what is
 * needed to compare it with the one before and with the same quarter a year earlier. Scores just
 * taken are put in front if they differ from the newest listed ones. The submissions are then
 * grouped by quarter index, and the comparisons are looked up from that grouping.
 */
import { clock } from '@/utils/clock';
import { DIAG_PILLARS, type DiagnosticScores } from './pillars';
import { formatDiagDate, quarterIndex, quarterLabel } from './quarters';
import { diagOverall } from './scores';

type Submission = { scores: DiagnosticScores; submittedAt: number; percentile?: number };

/** The check-in that stands for one quarter. */
export type DiagSnapshot = Submission & {
  /** "Q3 2025" */
  q: string;
  date: string;
  /** 1 for the oldest. */
  n: number;
  prev: DiagnosticScores | null;
  prevQ: string | null;
  /**
   * False when quarters were skipped in between, and for the oldest.
   */
  prevIsLastQuarter: boolean;
  /** The overall scores up to this one, oldest first, and their quarters. */
  series: number[];
  seriesQ: string[];
  yearAgo: DiagnosticScores | null;
  yearAgoQ: string | null;
  prevPercentile: number | null;
  yearAgoPercentile: number | null;
};

/**
 * Allows for small rounding differences, so 0.5 and 0.50001 are the same.
 */
export const sameScores = (one: DiagnosticScores, other: DiagnosticScores) =>
  DIAG_PILLARS.every(({ key }) => Math.abs(one[key] - other[key]) < 0.0001);

/** `submissions` come newest first. `scores` were just taken: the backend's list may not hold them yet. */
export function buildDiagHistory(
  submissions: readonly Submission[],
  scores?: DiagnosticScores | null,
): DiagSnapshot[] {
  // Looks only at the newest submission, the one that the scores would be if the backend already
  // listed them.
  const isNew = scores && (!submissions.length || !sameScores(scores, submissions[0].scores));
  // A result added here has no percentile and is dated now.
  const all = isNew ? [{ scores, submittedAt: clock.now() }, ...submissions] : submissions;
  const byQuarter = new Map<number, Submission>();
  for (const submission of all) {
    const index = quarterIndex(submission.submittedAt);
    // The first one met is the newest of its quarter, so later ones are passed over.
    if (!byQuarter.has(index)) byQuarter.set(index, submission);
  }
  // A Map keeps the order of insertion, here newest first, so reversing it gives the oldest first.
  const quarters = [...byQuarter].reverse();
  const series = quarters.map(([, submission]) => diagOverall(submission.scores));
  const labels = quarters.map(([index]) => quarterLabel(index));

  return quarters.map(([index, submission], at) => {
    const [prevIndex, prev] = quarters[at - 1] ?? [];
    // Four quarters back by index, not four entries back: skipped quarters give null rather than a
    // wrong year.
    const yearAgo = byQuarter.get(index - 4);
    return {
      ...submission,
      q: labels[at],
      date: formatDiagDate(submission.submittedAt),
      n: at + 1,
      prev: prev?.scores ?? null,
      prevQ: prev ? labels[at - 1] : null,
      prevIsLastQuarter: prevIndex === index - 1,
      series: series.slice(0, at + 1),
      seriesQ: labels.slice(0, at + 1),
      yearAgo: yearAgo?.scores ?? null,
      yearAgoQ: yearAgo ? quarterLabel(index - 4) : null,
      prevPercentile: prev?.percentile ?? null,
      yearAgoPercentile: yearAgo?.percentile ?? null,
    };
  });
}
