import type { PageKind } from '@/theme/sizeClasses';

/** The tabs by their index: analytics know three of them by older names. */
export const SHELL_TABS: readonly { title: string; analyticsName: string; page: PageKind }[] = [
  { title: 'For you', analyticsName: 'Home', page: 'feed' },
  { title: 'Paths', analyticsName: 'Library', page: 'paths' },
  { title: 'Mentors', analyticsName: 'Experts', page: 'mentors' },
  { title: 'Journal', analyticsName: 'Journal', page: 'journal' },
  { title: 'Network', analyticsName: 'Network', page: 'network' },
];

export const TAB = { forYou: 0, paths: 1, mentors: 2, journal: 3, network: 4 } as const;
