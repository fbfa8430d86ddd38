/** How to turn back the cards that somebody has turned over, the latest last. */
const turned: (() => void)[] = [];

/** Returns a function that ends it. */
export function noteTurned(back: () => void) {
  turned.push(back);
  return () => void turned.splice(turned.indexOf(back), 1);
}

export const hasTurnedCard = () => turned.length > 0;

/** False: no card is turned over. */
export function turnLastBack() {
  const back = turned.at(-1);
  back?.();
  return !!back;
}
