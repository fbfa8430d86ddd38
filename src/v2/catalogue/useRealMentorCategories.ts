/*
 * Gathers the author categories from the sections of all tabs into one list without duplicates,
 * skipping entries that lack an id or a name.
 */
import { use } from 'react';

import { TabsDataContext } from '@/contexts/TabsDataContext';

export type MentorCategory = { id: string; name: string };

/** The categories that the tabs name, those of the "experts" tab first. */
export function useRealMentorCategories(): MentorCategory[] {
  const { experts, ...others } = use(TabsDataContext).tabsData.tabs;
  const named = [...(experts ? [experts] : []), ...Object.values(others)]
    .flatMap(({ sections }) => sections)
    .flatMap(({ authorCategories = [] }) => authorCategories)
    .filter(({ id, name }) => id && name);
  // A map keeps the order of insertion, so a repeated id keeps its first place and name.
  const first = new Map<string, MentorCategory>();
  for (const { id, name } of named) if (!first.has(id)) first.set(id, { id, name });
  return [...first.values()];
}
