import { useEffect } from 'react';

import { PlayerScreen } from './shellScreens';

/** The feed has its answers and pictures by then. */
const AFTER_MS = 2500;

/** Fetches the player while the feed is looked at: "Play Now" then waits for the sound alone. */
export function usePlayerCode() {
  useEffect(() => {
    // Whatever fails here is fetched again when it is needed.
    const fetch = () => void PlayerScreen.fetch().catch(() => {});
    const timer = setTimeout(() => (globalThis.requestIdleCallback ?? setTimeout)(fetch), AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
}
