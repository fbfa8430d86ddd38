/** The application's one clock. Tests set it; everything else asks it. */
let offset = 0;

export const clock = {
  now: () => Date.now() + offset,
  date: () => new Date(clock.now()),
  /** Moves the clock to a moment, from which it runs on. */
  set: (time: number) => {
    offset = time - Date.now();
  },
  reset: () => {
    offset = 0;
  },
};
