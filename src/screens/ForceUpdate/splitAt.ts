/** Cuts a text around the first place where a phrase occurs. Without one the whole text comes before it. */
export function splitAt(text: string, phrase: string): [before: string, phrase: string, after: string] {
  const start = phrase ? text.indexOf(phrase) : -1;
  return start < 0 ? [text, '', ''] : [text.slice(0, start), phrase, text.slice(start + phrase.length)];
}
