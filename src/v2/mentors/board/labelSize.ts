/**
 * How wide letters are, in shares of the font's size and rather too wide. Phones can measure a text only once it is
 * drawn, so we estimate.
 */
const LETTERS: readonly [RegExp, number][] = [
  [/[ijlI'’.,]/, 0.26],
  [/[frt]/, 0.38],
  [/[mwMW]/, 0.85],
  [/[A-Z]/, 0.7],
];
const OTHERS = 0.56;
const SPACE = 0.24;

const LINES = 2;
const LEAST_SCALE = 0.75;
const STEP = 0.05;

const wordWidth = (word: string) =>
  [...word].reduce(
    (width, letter) => width + (LETTERS.find(([kind]) => kind.test(letter))?.[1] ?? OTHERS),
    0,
  );

function fits(text: string, lineWidth: number) {
  let lines = 1;
  let used = -SPACE;
  for (const word of text.split(/\s+/)) {
    const width = wordWidth(word);
    if (width > lineWidth) return false;
    used += SPACE + width;
    if (used > lineWidth) {
      lines += 1;
      used = width;
    }
  }
  return lines <= LINES;
}

/** One size for the labels of a card: the one that the longest needs. */
export function labelSize(labels: readonly string[], width: number, largest: number) {
  let scale = 1;
  while (scale > LEAST_SCALE && !labels.every((label) => fits(label, width / (largest * scale))))
    scale = Math.max(LEAST_SCALE, scale - STEP);
  return { fontSize: largest * scale, lineHeight: largest * scale * 1.18, leastScale: LEAST_SCALE / scale };
}
