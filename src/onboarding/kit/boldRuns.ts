export type TextPart = { text: string; bold: boolean };

/** Cuts a text into its normal and `<bold>` runs. A marker without its partner on the same line stays as written. */
export const getTextPartsAndBoldStatus = (text: string): TextPart[] =>
  // What the pattern's group caught stands at the odd places.
  text.split(/<bold>(.*?)<\/bold>/).map((part, index) => ({ text: part, bold: index % 2 === 1 }));
