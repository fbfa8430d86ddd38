import { clock } from '@/utils/clock';

export const REPORT_EVERY_MS = 60_000;
/** The most that one report may carry. */
const MOST_SECONDS = 300;
/** After a longer stretch without a report the device has slept, and nobody was there. */
const LONGEST_STRETCH_MS = 2 * REPORT_EVERY_MS;

type Report = (seconds: number) => Promise<number | undefined>;

/** Counts the time in the foreground and reports it in whole seconds. What failed to be reported stays counted. */
export function createAppTime(isActive: boolean, report: Report) {
  let activeSince = isActive ? clock.now() : undefined;
  let pendingSeconds = 0;
  let isReporting = false;

  function collect() {
    if (activeSince === undefined) return;
    const now = clock.now();
    const stretch = now - activeSince;
    if (stretch <= LONGEST_STRETCH_MS) pendingSeconds += stretch / 1000;
    activeSince = now;
  }

  async function flush() {
    collect();
    const seconds = Math.min(MOST_SECONDS, Math.floor(pendingSeconds));
    if (seconds <= 0 || isReporting) return;
    isReporting = true;
    const credited = await report(seconds).catch(() => undefined);
    isReporting = false;
    if (credited !== undefined) pendingSeconds = Math.max(0, pendingSeconds - seconds);
  }

  return {
    flush,
    enter: () => {
      activeSince = clock.now();
    },
    leave: () => {
      collect();
      activeSince = undefined;
      void flush();
    },
  };
}
