/*
 * Asks for the reactions to one post or comment while its screen is in focus, and sorts them by
 * name.
 */
import { useIsFocused } from '@react-navigation/native';
import { ReactionRepository } from 'social-client/ReactionRepository';

import { useMany } from './useMany';

type Reference = { referenceId?: string; referenceType: 'post' | 'comment' };

/** Who reacted to a post or a comment. The lists are null until they are known. */
export function useReaction({ referenceId, referenceType }: Reference) {
  const isFocused = useIsFocused();
  // A failure over held data leaves `state` at 'ready', so `hasError` means that there is nothing
  // to show.
  const { state, data, retry } = useMany(
    ReactionRepository.getReactions,
    referenceId && isFocused ? { referenceId, referenceType } : undefined,
  );
  // Null means not known yet, an empty list that nobody reacted so.
  const named = (name: string) => data?.filter(({ reactionName }) => reactionName === name) ?? null;
  return {
    loading: state === 'loading',
    allReactionList: data ?? null,
    likeReactionList: named('like'),
    loveReactionList: named('love'),
    hasError: state === 'failed' || state === 'notFound',
    retry,
  };
}
