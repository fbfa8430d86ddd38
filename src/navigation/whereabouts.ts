import type { NavigationState, PartialState } from '@react-navigation/native';

import { navigationRef } from './navigationRef';

/** The redesigned interface is one route with many places, and says itself which one is open. */
let placeInShell = () => '';

/** The redesigned shell calls this when it is drawn. Returns a function that ends it. */
export function followShell(describe: () => string) {
  placeInShell = describe;
  return () => {
    if (placeInShell === describe) placeInShell = () => '';
  };
}

type State = NavigationState | PartialState<NavigationState>;

/** From the root's screen to the innermost. */
function screensOf(state?: State): (string | undefined)[] {
  const screen = state?.routes[state.index ?? 0];
  return screen ? [screen.key, ...screensOf(screen.state)] : [];
}
const openScreens = () => (navigationRef.isReady() ? screensOf(navigationRef.getRootState()) : []);

/**
 * For answers that open or close something: the member may have gone elsewhere by then.
 *
 *   const isHere = stay();
 *   const lesson = await getLessonById(id);
 *   if (isHere()) open(lesson);
 */
export function stay() {
  const asked = openScreens();
  const place = placeInShell();
  return () => {
    const now = openScreens();
    // There may be more open screens than before: a navigator that was just opened names its first screen a moment
    // later.
    return place === placeInShell() && asked.every((key, at) => key === now[at]);
  };
}
