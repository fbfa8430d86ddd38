import { clock } from '@/utils/clock';

/** The most that one report may carry. */
const MOST_SECONDS = 300;

type Report = (seconds: number) => Promise<number | undefined>;

/** Counts the time in the foreground and reports it in whole seconds. What failed to be reported stays counted. */
export function createAppTime(isActive: boolean, report: Report) {
  let activeSince = isActive ? clock.now() : undefined;
  let pendingSeconds = 0;
  let isReporting = false;

  function collect() {
    if (activeSince === undefined) return;
    const now = clock.now();
    pendingSeconds += (now - activeSince) / 1000;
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
