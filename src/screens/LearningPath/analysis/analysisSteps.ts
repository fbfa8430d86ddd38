/** The counter and the ring get so far by themselves. They go to the end once the backend has made the path. */
const COUNTS_TO = 99;
const RING_TO = 97;
/** Of a tenth of a second each. */
const RING_TICKS = 120;
const LAST_TICKS = 10;

const captions = (creates: boolean): Record<number, string> => ({
  34: `Calculating your ${creates ? 'starting point' : 'progress'} across the 5 pillars`,
  67: 'Selecting targeted lessons and\nexperts',
  99: 'Applying finishing touches...',
});

/** The counter runs ahead of the ring around it. */
export type Analysis = { progress: number; ring: number; caption: string };

export const firstStep = (creates: boolean): Analysis => ({
  progress: 0,
  ring: 0,
  caption: `Analysing your ${creates ? 'goals' : 'answers'}`,
});

export function nextStep({ progress, ring, caption }: Analysis, creates: boolean, isDone: boolean): Analysis {
  if (isDone) return { progress: 100, ring: Math.min(100, ring + 100 / LAST_TICKS), caption: '' };
  const next = Math.min(COUNTS_TO, progress + 1);
  return {
    progress: next,
    ring: Math.min(RING_TO, ring + RING_TO / RING_TICKS),
    caption: progress < next ? (captions(creates)[next] ?? caption) : caption,
  };
}
