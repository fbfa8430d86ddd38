/** Lets a few calls run at a time. The second line is served only when nobody stands in the first. */
export type Line = 'first' | 'second';
type Waiter = { proceed: () => void; timer: ReturnType<typeof setTimeout> };

export function createSlots(count: number, longestWait: number) {
  const lines: Record<Line, Waiter[]> = { first: [], second: [] };
  let inFlight = 0;

  return {
    /** True once there is a slot, false when the wait took too long. */
    take(line: Line): Promise<boolean> {
      if (inFlight < count) {
        inFlight += 1;
        return Promise.resolve(true);
      }
      return new Promise((resolve) => {
        const waiter: Waiter = {
          proceed: () => resolve(true),
          timer: setTimeout(() => {
            lines[line] = lines[line].filter((each) => each !== waiter);
            resolve(false);
          }, longestWait),
        };
        lines[line].push(waiter);
      });
    },
    release() {
      const next = lines.first.shift() ?? lines.second.shift();
      if (!next) {
        inFlight -= 1;
        return;
      }
      // The slot passes on without ever being free, so that nobody overtakes.
      clearTimeout(next.timer);
      next.proceed();
    },
  };
}
