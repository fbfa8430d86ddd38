/*
 * Tries the back button on an imitation of a tab, with fake timers that bring delayed jumps on
 * demand. `openTab` keeps the entries and a place among them; a jump moves the place and calls the
 * `popstate` listener. Layers and screens reach the history only after a timer, so the tests let
 * time pass before they press or look.
 */
import { createBrowserBack, type Layer } from './browserBack';

/** A tab's history: entries with a place in them, and jumps that arrive later, as in a browser. */
function openTab(state: unknown = null) {
  const entries = [state];
  let at = 0;
  let heard = () => {};
  const jump = (by: number) => {
    // A jump to where no entry is does nothing and tells nobody. The first entry is let through by
    // its place, as its state may be null.
    if (!entries[at + by] && at + by !== 0) return;
    at += by;
    heard();
  };
  return {
    tab: {
      addEventListener: (_: string, listener: () => void) => (heard = listener),
      setTimeout: (run: () => void, ms: number) => setTimeout(run, ms),
      history: {
        get state() {
          return entries[at];
        },
        // A new entry drops all that lay ahead of the current one.
        pushState: (next: unknown) => entries.splice(++at, Infinity, next),
        replaceState: (next: unknown) => (entries[at] = next),
        go: (by: number) => setTimeout(() => jump(by), 5),
      },
    } as unknown as Parameters<typeof createBrowserBack>[0],
    pressBack: () => {
      jump(-1);
      jest.advanceTimersByTime(20);
    },
    place: () => at,
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = () => jest.advanceTimersByTime(20);

const noScreens = { depth: () => 0, goBack: () => {}, subscribe: () => () => {}, writeAddress: () => {} };

function openBack(tab: Parameters<typeof createBrowserBack>[0], screens = noScreens) {
  const back = createBrowserBack(tab);
  back.follow(screens);
  return back;
}

function sheet(back: ReturnType<typeof createBrowserBack>, more: Partial<Layer> = {}) {
  // Closing takes the layer off, as a real sheet would. If it stayed, its entry would be added
  // again after the press.
  const close = jest.fn(() => release());
  const release = back.add({ close, inFront: () => true, closable: true, ...more });
  return { close, release };
}

it('closes the last thing opened, one with each press, and then leaves the page to the browser', () => {
  const { tab, pressBack, place } = openTab();
  const back = openBack(tab);
  const player = sheet(back);
  const list = sheet(back);
  settle();
  expect(place()).toBe(2);
  pressBack();
  expect(list.close).toHaveBeenCalledTimes(1);
  expect(player.close).not.toHaveBeenCalled();
  pressBack();
  expect(player.close).toHaveBeenCalledTimes(1);
  expect(place()).toBe(0);
});

it('drops the entry of a thing that was closed on screen', () => {
  const { tab, place } = openTab();
  const back = openBack(tab);
  const { close, release } = sheet(back);
  settle();
  release();
  settle();
  // The jump back also calls the listener, but it is the code's own, so it must not close
  // anything.
  expect(place()).toBe(0);
  expect(close).not.toHaveBeenCalled();
});

it('closes the covering screen before a sheet of the covered one', () => {
  const { tab, pressBack } = openTab();
  const back = createBrowserBack(tab);
  let depth = 1;
  // Sheet and screen make two entries. The first press finds the sheet covered and goes back a
  // screen; that brings the depth to 0 and the sheet to the front for the second.
  const covered = sheet(back, { inFront: () => depth === 0 });
  back.follow({
    depth: () => depth,
    goBack: () => (depth -= 1),
    subscribe: () => () => {},
    writeAddress: () => {},
  });
  settle();
  pressBack();
  expect(depth).toBe(0);
  expect(covered.close).not.toHaveBeenCalled();
  pressBack();
  expect(covered.close).toHaveBeenCalled();
});

it('keeps a screen that refuses to be left, and the way back beneath it', () => {
  const { tab, pressBack, place } = openTab();
  const back = createBrowserBack(tab);
  const goBack = jest.fn();
  back.follow({ depth: () => 1, goBack, subscribe: () => () => {}, writeAddress: () => {} });
  back.add({ close: () => {}, inFront: () => true, closable: false });
  settle();
  pressBack();
  expect(goBack).not.toHaveBeenCalled();
  // The press took the screen's entry away. The layer is asked to close and does nothing, so one
  // entry is still wanted and is added again.
  expect(place()).toBe(1);
});

it('leaves a reloaded page on its entry until its screens are there', () => {
  const { tab, place } = openTab({ depth: 1 });
  const back = createBrowserBack(tab);
  sheet(back);
  settle();
  expect(tab.history.state).toEqual({ depth: 1 });
  // Now two are wanted, the screen and the sheet, and the entry says 1, so one is added.
  back.follow({ ...noScreens, depth: () => 1 });
  settle();
  expect(place()).toBe(1);
});

it('gets over a jump that no entry answers', () => {
  const { tab } = openTab({ depth: 3 });
  openBack(tab);
  // Nothing is open, so a jump of -3 is asked for, which this tab ignores. Only after the limit of
  // 500 ms is the entry renumbered to 0.
  jest.advanceTimersByTime(600);
  expect(tab.history.state).toEqual({ depth: 0 });
});
