import { appPresence } from '@/device/appState';

const runs = new Set<() => void>();

/**
 * Runs at intervals, and goes on in the background while something plays: Android stops every timer there, so the
 * player's own reports take over. Returns a function that ends it.
 */
export function repeatWhilePlaying(run: () => void, milliseconds: number) {
  const timer = setInterval(run, milliseconds);
  runs.add(run);
  return () => {
    clearInterval(timer);
    runs.delete(run);
  };
}

/** Called with each of the player's reports. */
export function beat() {
  if (appPresence() === 'background') runs.forEach((run) => run());
}
