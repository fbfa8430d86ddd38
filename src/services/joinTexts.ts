/** A word with what stands in front of it. */
type Word = { gap: string; word: string };

const wordsIn = (text: string): Word[] =>
  [...text.trimEnd().matchAll(/((?:\s|\/(?=\s))*)(\S+)/g)].map(([, gap, word]) => ({ gap, word }));
const textOf = (words: readonly Word[]) =>
  words.map(({ gap, word }, at) => (at ? gap || ' ' : '') + word).join('');

/**
 * Finds the longest row of words that both texts have in the same order. For each of these words it gives the places in
 * the first and in the second text.
 */
function sharedWords(first: readonly Word[], second: readonly Word[]) {
  const places = new Map<number, number>();
  let start = 0;
  // Words that are the same at the beginning are skipped here: mostly somebody has added something at the end of a long
  // text.
  while (start < first.length && first[start].word === second[start]?.word) places.set(start, start++);
  const [one, other] = [first.slice(start), second.slice(start)];
  /** How many they share from here on. */
  const counts = Array.from({ length: one.length + 1 }, () => new Uint16Array(other.length + 1));
  for (let i = one.length - 1; i >= 0; i -= 1)
    for (let j = other.length - 1; j >= 0; j -= 1)
      counts[i][j] =
        one[i].word === other[j].word
          ? counts[i + 1][j + 1] + 1
          : Math.max(counts[i + 1][j], counts[i][j + 1]);
  for (let i = 0, j = 0; i < one.length && j < other.length;)
    if (one[i].word === other[j].word) places.set(start + i++, start + j++);
    else if (counts[i + 1][j] >= counts[i][j + 1]) i += 1;
    else j += 1;
  return places;
}

const find = (words: readonly Word[], run: readonly Word[]) =>
  run.length
    ? words.findIndex((_, at) => run.every(({ word }, next) => words[at + next]?.word === word))
    : -1;

/** One place of a text: the words that stood there before, the own ones, and those that are stored by now. */
function joinPlace(before: Word[], own: Word[], held: Word[], between: string): Word[] {
  const isUntouched = before.length === own.length && before.every(({ word }, at) => own[at].word === word);
  // The own words may be stored already, because a write can be sent again.
  if (isUntouched || find(held, own) >= 0) return held;
  const at = find(held, before);
  if (at >= 0) return [...held.slice(0, at), ...own, ...held.slice(at + before.length)];
  if (!own.length || !held.length) return [...held, ...own];
  const beginsLine = ({ gap }: Word) => gap.includes(between.trim() || between);
  if (beginsLine(held[0]) && !beginsLine(own[0])) return [...own, ...held];
  return [...held, { ...own[0], gap: between }, ...own.slice(1)];
}

/**
 * A text that was changed here and elsewhere. Whatever was added on either side stays, and what was taken away goes.
 * What both have changed in one place stands there twice, with `between` in between.
 */
export function joinTexts(before: string, own: string, held: string, between: string): string {
  const [old, mine, theirs] = [before, own, held].map(wordsIn);
  const [inMine, inTheirs] = [sharedWords(old, mine), sharedWords(old, theirs)];
  const joined: Word[] = [];
  let [from, fromMine, fromTheirs] = [0, 0, 0];
  function joinUpTo(to: number, toMine: number, toTheirs: number) {
    const [then, here, there] = [
      old.slice(from, to),
      mine.slice(fromMine, toMine),
      theirs.slice(fromTheirs, toTheirs),
    ];
    joined.push(...joinPlace(then, here, there, between));
  }
  // If hardly a word of the old text is left on either side, both texts are new. They share words by chance then.
  const areNew = [inMine, inTheirs].every(({ size }) => size * 3 < old.length);
  for (const [at, atMine] of inMine) {
    const atTheirs = inTheirs.get(at);
    if (areNew || atTheirs === undefined) continue;
    joinUpTo(at, atMine, atTheirs);
    const [{ gap }, here, there] = [old[at], mine[atMine], theirs[atTheirs]];
    joined.push({ ...there, gap: (here.gap === gap ? there.gap : here.gap) || there.gap || here.gap });
    [from, fromMine, fromTheirs] = [at + 1, atMine + 1, atTheirs + 1];
  }
  joinUpTo(old.length, mine.length, theirs.length);
  return textOf(joined);
}
