import { useEffect } from 'react';

import { useStore } from '@/utils/createStore';
import type { ShellPlayer } from './createShellPlayer';
import { PlayerScreen } from './shellScreens';

/** The first cards have their pictures by then. */
const AFTER_MS = 500;
/** A slow device may have no quiet moment for long. */
const AT_LATEST = { timeout: 500 };

/** Fetches the player while the feed is looked at: "Play Now" then waits for the sound alone. */
export function usePlayerCode({ store }: ShellPlayer) {
  const hasCards = useStore(store, ({ feedLessons }) => feedLessons.length > 0);
  useEffect(() => {
    if (!hasCards) return undefined;
    // Whatever fails here is fetched again when it is needed.
    const fetch = () => void PlayerScreen.fetch().catch(() => {});
    const timer = setTimeout(() => {
      if (!globalThis.requestIdleCallback?.(fetch, AT_LATEST)) fetch();
    }, AFTER_MS);
    return () => clearTimeout(timer);
  }, [hasCards]);
}
