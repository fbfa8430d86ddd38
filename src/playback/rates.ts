/** The speeds of the older players, in the order of their button. */
export const playerRateValues = [0.5, 1, 1.25, 1.5, 1.75, 2];

/** The speeds of the redesigned players. */
export const V2_PLAYER_RATES = [1, 1.25, 1.5];

/** The next speed; from the last one, or one that isn't in the list, the first. */
export const rateAfter = (rates: readonly number[], rate: number) =>
  rates[rates.indexOf(rate) + 1] ?? rates[0];
