/*
 * Holds two fixed tables, the activity screen's filter chips and a starting set of bookmarks, and
 * derives the filter type from the first.
 */
import type { PillarColor } from '@/v2/theme/pillarColors';

/** The filter chips of the activity screen, in their order. */
export const AC_FILTERS = [
  { key: 'all', label: 'All' },
  { key: 'journal', label: 'Journal' },
  { key: 'reflection', label: 'Reflections' },
  { key: 'note', label: 'Notes' },
  { key: 'session', label: 'Sessions' },
] as const;

/**
 * Taken from the table, so a new chip widens the type by itself. It is a union of the five keys
 * only because of `as const`; without that it would be `string`.
 */
export type ActivityFilter = (typeof AC_FILTERS)[number]['key'];

/** What the shell's bookmarks start with, by title. */
export const MY_LIST: readonly { title: string; color: PillarColor; meta: string }[] = [
  { title: "Why Effort Isn't Rewarded Fairly", color: 'blue', meta: 'Session · 7 min' },
  { title: 'The Comfortable Lie', color: 'red', meta: 'Session · 8 min' },
  { title: 'Built to Scale', color: 'blue', meta: 'Path · 8 lessons' },
  { title: 'Run It Like a Founder', color: 'blue', meta: 'Session · 7 min' },
  { title: 'You Are Not Self-Made', color: 'green', meta: 'Session · 8 min' },
  { title: 'The Squeeze', color: 'yellow', meta: 'Session · 6 min' },
  { title: 'Taste Is the New Scarcity', color: 'pink', meta: 'Session · 7 min' },
];
