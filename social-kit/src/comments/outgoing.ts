import { useEffect } from 'react';
import type { Comment } from 'social-client/types';

import { createStore, useStore } from '@/utils/createStore';
import { MEMBER_CHANGED } from '../store/memberChange';

/** A comment that the member has sent. It is shown in its list until the cloud's own list brings it. */
type Outgoing = {
  sentId: string;
  text: string;
  /** Known once the cloud has the comment. */
  commentId?: string;
};

/** By the id of the post, or of the comment that is answered. They stay while the member looks at another page. */
const outgoing = createStore<Record<string, readonly Outgoing[] | undefined>>({});

MEMBER_CHANGED.listen(() =>
  outgoing.set((all) => Object.fromEntries(Object.keys(all).map((place) => [place, undefined]))),
);

const change = (place: string, next: (held: readonly Outgoing[]) => readonly Outgoing[]) =>
  outgoing.set((all) => ({ [place]: next(all[place] ?? []) }));

/** Shows the words under their post, or under the comment that they answer, while `sending` is on its way. */
export async function showOutgoing(
  place: string,
  words: Outgoing,
  sending: Promise<Pick<Comment, 'commentId'>>,
) {
  change(place, (held) => [...held, words]);
  try {
    const { commentId } = await sending;
    change(place, (held) =>
      held.map((each) => (each.sentId === words.sentId ? { ...words, commentId } : each)),
    );
  } catch (error) {
    change(place, (held) => held.filter(({ sentId }) => sentId !== words.sentId));
    throw error;
  }
}

/** The arguments by which a post's comments, or the replies to one of them, are asked for. */
export const commentsOf = (referenceId: string, parentId?: string) =>
  ({ referenceType: 'post', referenceId, parentId, limit: parentId ? 5 : 10 }) as const;

const nothing: readonly Outgoing[] = [];

/**
 * Sent comments that the list doesn't bring yet. Once it brings one, that is forgotten here: if the comment is deleted
 * later, it must not look as if it were on its way again.
 */
export function useOutgoing(place: string, listedIds: readonly string[]) {
  const held = useStore(outgoing, (all) => all[place]) ?? nothing;
  const rest = held.filter(({ commentId }) => !commentId || !listedIds.includes(commentId));
  useEffect(() => {
    if (rest.length < held.length) change(place, () => rest);
  });
  return rest;
}
