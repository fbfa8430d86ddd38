/*
 * Looks up a level's requirement in a table and returns plain data for the caller to act on: a
 * tab, a card on the feed or an overlay.
 */
import { TAB } from './tabs';

/**
 * Each variant has a key of its own, so `'tab' in destination` is enough to tell them apart.
 */
export type LevelDestination =
  | { tab: number; openAllPaths?: true }
  | { feedCard: 'today' | 'poll' }
  | { overlay: 'profile' | 'diagnostic' };

/**
 * `path` gives tab 1 with `openAllPaths`, `path1` gives tab 1 alone; a requirement without a row
 * leads to the feed.
 */
const destinations: Record<string, LevelDestination> = {
  psess: { tab: TAB.paths },
  path1: { tab: TAB.paths },
  path: { tab: TAB.paths, openAllPaths: true },
  sess: { feedCard: 'today' },
  time: { feedCard: 'today' },
  sess3: { feedCard: 'today' },
  sess100: { feedCard: 'today' },
  poll: { feedCard: 'poll' },
  missions5: { overlay: 'profile' },
  diag: { overlay: 'diagnostic' },
  prodiag: { overlay: 'diagnostic' },
  bookmark: { tab: TAB.mentors },
  board1: { tab: TAB.mentors },
  journal: { tab: TAB.journal },
  refl: { tab: TAB.journal },
  refl10: { tab: TAB.journal },
  help20: { tab: TAB.network },
  contrib100: { tab: TAB.network },
};

/** Where a member meets a level's requirement. */
export const levelDestination = (requirement: string): LevelDestination =>
  destinations[requirement] ?? { tab: TAB.forYou };
