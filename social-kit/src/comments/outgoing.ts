import { useEffect } from 'react';
import type { Comment } from 'social-client/types';

import { createStore, useStore } from '@/utils/createStore';
import { MEMBER_CHANGED } from '../store/memberChange';

/** A comment on its way to the cloud. Its list shows it until it brings the comment itself. */
type Outgoing = {
  sentId: string;
  text: string;
  /** Once the cloud has it. */
  commentId?: string;
};

/** By the post, or by the comment that they answer. They stay while the member looks at another page. */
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

/** The question behind a post's comments, or behind the replies to one of them. */
export const commentsOf = (referenceId: string, parentId?: string) =>
  ({ referenceType: 'post', referenceId, parentId, limit: parentId ? 5 : 10 }) as const;

const nothing: readonly Outgoing[] = [];

/**
 * What a list doesn't bring yet. Once it has, the words are forgotten: whatever becomes of the comment then, it is not
 * on its way again.
 */
export function useOutgoing(place: string, listedIds: readonly string[]) {
  const held = useStore(outgoing, (all) => all[place]) ?? nothing;
  const rest = held.filter(({ commentId }) => !commentId || !listedIds.includes(commentId));
  useEffect(() => {
    if (rest.length < held.length) change(place, () => rest);
  });
  return rest;
}
