const messages: Record<number, string> = {
  10: 'That’s the first pillar down. Keep the honesty coming.',
  17: 'You’re a third of the way. Most people never even start.',
  25: 'Halfway there. This is exactly where people quit. Not you.',
  35: '70% done. The most honest part is behind you.',
  45: 'Final stretch. Finish strong. Your map is almost ready.',
};

/** A word of encouragement at a few places of the survey. */
export const momentumMessageFor = (answered: number): string | undefined => messages[answered];
