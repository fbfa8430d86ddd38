import type { OnboardTutorial } from '@/api/profile/types';

/** The first things to do on the feed. A step's place is its bit in a mask. */
export const ONBOARD_STEPS = [
  'Swipe down to see the next session',
  'Answer the community poll',
  'Read the Key Takeaways',
] as const;

export const STEP = { scroll: 0, poll: 1, takeaways: 2 } as const;

export const ONBOARD_ALL_DONE_MASK = (1 << ONBOARD_STEPS.length) - 1;

export const hasStep = (mask: number, step: number) => (mask & (1 << step)) !== 0;

export const countOnboardSteps = (mask: number) =>
  ONBOARD_STEPS.filter((_, step) => hasStep(mask, step)).length;

/** −1 when there is none. */
export const firstStepIn = (mask: number) => ONBOARD_STEPS.findIndex((_, step) => hasStep(mask, step));
export const firstUndoneStep = (mask: number) => firstStepIn(~mask);

/** Older profiles only know how many steps were done: those were the first ones. */
export function storedMask({ doneMask, doneSteps = 0 }: OnboardTutorial = {}) {
  const mask = doneMask ?? (1 << Math.min(doneSteps, ONBOARD_STEPS.length)) - 1;
  return mask & ONBOARD_ALL_DONE_MASK;
}
