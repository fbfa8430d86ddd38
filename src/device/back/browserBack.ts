import type { Screens } from './types';

/*
 * The browser's back button, made to work like a phone's.
 *
 * The tab's history holds one entry for each thing that can be closed: a screen above the first, a sheet, a
 * dialog. Entries are alike and carry only their number, so nothing has to be matched: after every change their
 * count is brought in line with what is open, and when the button takes one away, the topmost thing is closed.
 * With nothing open there is no entry of ours left, and the button leaves the page as it would anywhere.
 * What the address bar says is written in place by the navigation and adds no entry.
 */

export type Layer = {
  close: () => void;
  /** False while another screen covers the one that this layer belongs to. */
  inFront: () => boolean;
  /** False for a screen that merely refuses to be left: it is nothing that could be closed. */
  closable: boolean;
};

type Entry = { depth?: number } | null;
type Tab = Pick<Window, 'addEventListener' | 'setTimeout'> & {
  history: Pick<History, 'state' | 'pushState' | 'replaceState' | 'go'>;
};

/** A browser makes a jump within the tab's own history within milliseconds. After this time there was no such entry. */
const JUMP_LIMIT_MS = 500;

export function createBrowserBack(tab: Tab) {
  const layers: Layer[] = [];
  let screens: Screens | undefined;
  let planned = false;
  let jump = 0;
  let jumping = false;

  const depth = () => (tab.history.state as Entry)?.depth ?? 0;
  const wanted = () => layers.filter(({ closable }) => closable).length + (screens?.depth() ?? 0);

  function closeTopmost() {
    const layer = layers.filter(({ inFront }) => inFront()).pop();
    if (layer) layer.close();
    else if (screens?.depth()) screens.goBack();
  }

  function settle() {
    planned = false;
    // After a reload the tab still has its old entries. They are left alone until the navigation has opened the screen
    // that the address names.
    if (jumping || !screens) return;
    const missing = wanted() - depth();
    for (let added = 0; added < missing; added += 1) tab.history.pushState({ depth: depth() + 1 }, '');
    if (missing >= 0) return;
    jumping = true;
    const number = ++jump;
    tab.history.go(missing);
    tab.setTimeout(() => {
      if (!jumping || number !== jump) return;
      jumping = false;
      tab.history.replaceState({ depth: wanted() }, '');
    }, JUMP_LIMIT_MS);
  }

  // Waits a moment: when one sheet takes another's place, the number of open things stays the same, and so does the
  // history.
  function changed() {
    if (planned) return;
    planned = true;
    tab.setTimeout(settle, 0);
  }

  tab.addEventListener('popstate', () => {
    if (!screens) return;
    if (jumping) jumping = false;
    else for (let gone = wanted() - depth(); gone > 0; gone -= 1) closeTopmost();
    screens.writeAddress();
    changed();
  });

  return {
    closeTopmost,
    add: (layer: Layer) => {
      layers.push(layer);
      changed();
      return () => {
        layers.splice(layers.indexOf(layer), 1);
        changed();
      };
    },
    follow: (followed: Screens) => {
      screens = followed;
      const release = followed.subscribe(changed);
      changed();
      return () => {
        release();
        if (screens === followed) screens = undefined;
      };
    },
  };
}
