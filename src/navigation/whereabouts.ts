import { navigationRef } from './navigationRef';

/** The redesigned interface is one route with many places, and says itself which one is open. */
let placeInShell = () => '';

/** Gives the release. */
export function followShell(describe: () => string) {
  placeInShell = describe;
  return () => {
    if (placeInShell === describe) placeInShell = () => '';
  };
}

const whereabouts = () =>
  `${navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : ''} ${placeInShell()}`;

/**
 * For answers that open or close something: the member may have gone elsewhere by then.
 *
 *   const isHere = stay();
 *   const lesson = await getLessonById(id);
 *   if (isHere()) open(lesson);
 */
export function stay() {
  const asked = whereabouts();
  return () => whereabouts() === asked;
}
