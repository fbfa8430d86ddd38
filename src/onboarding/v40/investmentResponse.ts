const GAP = ['under_200', '200_1000', '1000_5000'];

/** What a member hears about their yearly spending on themselves, by the answer's code. */
export const investmentResponse = (answer?: string) =>
  answer && GAP.includes(answer) ? 'investment_gap' : 'investment_reinforcement';
