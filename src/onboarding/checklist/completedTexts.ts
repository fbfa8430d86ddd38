/*
 * Holds the words of praise for finished checklist items and works out how far a member has come.
 * Both are plain functions of their arguments.
 */
import type { OnboardingChecklist } from '@/api/profile/types';

type Item = keyof OnboardingChecklist;

/** What is said of an item that was just done, and of what comes next. */
export const completedTexts = (
  firstName: string,
): Partial<Record<Item, { title: string; description: string; button: string }>> => ({
  expertVideoViewed: {
    title: 'Mentorship, Unlocked!',
    description: 'You’ve just tapped into real advice from one of your expert mentors.',
    button: 'Explore more',
  },
  jurnalEntry: {
    title: 'Clarity starts here',
    description: 'You’re not just learning—you’re applying. That puts you ahead.',
    button: 'Next Step',
  },
  dailySessionViewed: {
    title: `Nice Move, ${firstName}!`,
    description: '10 minutes of powerful insight, just like that. That’s how daily progress becomes a habit.',
    button: 'Keep Going',
  },
});

/** The order of the checklist's rows. */
const ITEMS: readonly Item[] = ['goalSet', 'dailySessionViewed', 'expertVideoViewed', 'jurnalEntry'];

/**
 * Only the items in `ITEMS` count, and their order decides what comes next. With `goalSet` and
 * `expertVideoViewed` done the result is `done` 2, `total` 4 and `next` `'dailySessionViewed'`.
 * Once all are done, `next` is `undefined`, which callers take as the sign of a finished
 * checklist.
 */
export function checklistProgress(checklist: OnboardingChecklist) {
  const done = ITEMS.filter((item) => checklist[item]).length;
  return { done, total: ITEMS.length, next: ITEMS.find((item) => !checklist[item]) };
}
