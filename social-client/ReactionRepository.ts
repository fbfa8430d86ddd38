/*
 * Opens a live list of the reactions to one post or comment, and adds or removes a single reaction
 * by name. The list reports through its callback until the returned function is called. The two
 * writes resolve to true once they are answered.
 */
import { done } from './core/ask';
import { openMany } from './core/queries';
import { toReaction } from './core/records';
import type { Many, Reaction } from './types';

type ReferenceType = 'post' | 'comment';

export const ReactionRepository = {
  /** Gives all reactions at once, not in pages. */
  getReactions: (args: { referenceType: ReferenceType; referenceId: string }, callback: Many<Reaction>) =>
    openMany('getReactions', args, toReaction, callback),
  addReaction: (referenceType: ReferenceType, referenceId: string, reactionName: string) =>
    done('addReaction', { referenceType, referenceId, reactionName }),
  removeReaction: (referenceType: ReferenceType, referenceId: string, reactionName: string) =>
    done('removeReaction', { referenceType, referenceId, reactionName }),
};
