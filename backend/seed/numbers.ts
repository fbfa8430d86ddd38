import { createRandom } from '../pictures/random';

/** A whole number between the two, always the same one for a text. */
export function between(text: string, least: number, most: number) {
  const random = createRandom(text);
  random();
  return Math.floor(least + random() * (most - least + 1));
}

/** Shares out a total, each part different and none empty. */
export function shares(text: string, total: number, parts: number) {
  const random = createRandom(text);
  const weights = Array.from({ length: parts }, () => 0.35 + random());
  const sum = weights.reduce((all, weight) => all + weight, 0);
  const counts = weights.map((weight) => Math.floor((weight / sum) * total));
  counts[0] += total - counts.reduce((all, count) => all + count, 0);
  return counts;
}
