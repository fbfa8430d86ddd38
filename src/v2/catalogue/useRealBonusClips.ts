/*
 * Offers the bonus clips of one mentor to a screen; without an author it never reports that it is
 * loading.
 */
import { getMentorBonusClips } from '@/api/homeFeed';
import { useLoad } from '@/hooks/useLoad';

/** A mentor's short videos, in their order. */
export function useRealBonusClips(authorId?: string) {
  const { state, data, retry } = useLoad(authorId || undefined, getMentorBonusClips, authorId ?? '');
  return {
    clips: data ?? [],
    isLoading: !!authorId && state === 'loading',
    hasFailed: state === 'failed',
    retry,
  };
}
