/** A word with what stands in front of it. */
type Word = { gap: string; word: string };

const wordsIn = (text: string): Word[] =>
  [...text.trimEnd().matchAll(/((?:\s|\/(?=\s))*)(\S+)/g)].map(([, gap, word]) => ({ gap, word }));
const textOf = (words: readonly Word[]) =>
  words.map(({ gap, word }, at) => (at ? gap || ' ' : '') + word).join('');

/** Words that two texts share from these places on, and those before them. */
type Shared = { at: number; atOther: number; length: number; before?: Shared };

/** With more changes than this a text counts as new: to compare it further would take too long. */
const MOST_CHANGES = 1000;

/**
 * Finds the longest row of words that both texts have in the same order. For each of these words it gives the places in
 * the first and in the second text.
 *
 * It asks how far both texts can be read with no change, with one, with two, and so on (Myers' algorithm). So the time
 * depends on how much was changed, and hardly on how long the texts are.
 */
function sharedWords(first: readonly Word[], second: readonly Word[]) {
  /** How far one gets in the first text, by how many words further that is than in the second. */
  const reached = new Map<number, { at: number; shared?: Shared }>([[1, { at: 0 }]]);
  const places = new Map<number, number>();
  for (let changes = 0; changes <= MOST_CHANGES; changes += 1)
    for (let ahead = -changes; ahead <= changes; ahead += 2) {
      const [added, dropped] = [reached.get(ahead + 1), reached.get(ahead - 1)];
      const isAdded = !dropped || (added && added.at > dropped.at);
      let { at, shared } = isAdded ? added! : { ...dropped, at: dropped.at + 1 };
      const from = at;
      while (at < first.length && first[at].word === second[at - ahead]?.word) at += 1;
      if (at > from) shared = { at: from, atOther: from - ahead, length: at - from, before: shared };
      reached.set(ahead, { at, shared });
      if (at < first.length || at - ahead < second.length) continue;
      const runs: Shared[] = [];
      for (let run = shared; run; run = run.before) runs.unshift(run);
      for (const run of runs)
        for (let next = 0; next < run.length; next += 1) places.set(run.at + next, run.atOther + next);
      return places;
    }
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
