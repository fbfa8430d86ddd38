/** Longer than any transition between two screens. */
const SETTLED_MS = 500;

/** Runs a task once the screen that has just opened stands still. Gives the cancelling. */
export function afterIdle(task: () => void) {
  const timer = setTimeout(task, SETTLED_MS);
  return () => clearTimeout(timer);
}
