import { use } from 'react';

import { getReflectionList } from '@/api/journal';
import type { ReflectionListItem } from '@/api/journal/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { createShared } from '@/hooks/createShared';
import { getStartOfToday } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { toRealReflection } from '@/v2/lib/realReflection';

/** By member. `day` is the one on which the list was asked for. */
const list = createShared<{ day: number; items: ReflectionListItem[] }>({
  async read() {
    const day = getStartOfToday();
    const items = await getReflectionList.orError();
    return isProjectError(items) ? items : { data: { day, items } };
  },
  isEmpty: ({ items }) => !items.length,
  freshFor: ({ day }) => (day === getStartOfToday() ? Infinity : 0),
});

/** The reflections offered beyond the day's own: read once a day, and the same on every screen. */
export function useReflectionList() {
  const { data, ...load } = list.useShared(use(ProfileContext).currentProfile?.id);
  return { ...load, reflections: data?.items.flatMap((item) => toRealReflection(item) ?? []) ?? [] };
}
