/*
 * Loads the list for the current profile and converts each item, leaving out those that
 * toRealReflection gives nothing for. Without a profile the list is empty and isLoading is false.
 */
import { use } from 'react';

import { getReflectionList } from '@/api/journal';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { toRealReflection } from '@/v2/lib/realReflection';

/** The reflections offered beyond the day's own. */
export function useReflectionList() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { data, state, retry } = useLoad(memberId, getReflectionList);
  return {
    reflections: data?.flatMap((item) => toRealReflection(item) ?? []) ?? [],
    isLoading: !!memberId && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
