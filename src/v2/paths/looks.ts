/** Colours that carry a state, the same in both schemes. */
export const DONE = '#1FA2F0';
export const MASTERED = '#E0A85A';
