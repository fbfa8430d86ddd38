import { createStore, useStore } from '@/utils/createStore';
import { newId } from '@/utils/newId';
import { MEMBER_CHANGED } from '../store/memberChange';

/** What is typed, with the id that it is sent by: the same words sent again make no second post. */
export type Draft<T extends object> = T & { sentId: string };

const drafts = createStore<Record<string, Draft<object> | undefined>>({});

MEMBER_CHANGED.listen(() =>
  drafts.set((held) => Object.fromEntries(Object.keys(held).map((target) => [target, undefined]))),
);

export function changeDraft<T extends object>(target: string, empty: T, change: Partial<T>) {
  // Other words are another post, should the first ones have arrived after all.
  drafts.set((held) => ({ [target]: { ...empty, ...held[target], ...change, sentId: newId() } }));
}

export const readDraft = <T extends object>(target: string) => drafts.get()[target] as Draft<T> | undefined;

export const discardDraft = (target: string) => drafts.set({ [target]: undefined });

/**
 * A form's fields, kept by what they are for until they are sent or discarded: whoever leaves the page or the tab
 * finds them again. `empty` is what the form starts with.
 *
 * `const { draft, change, discard } = useDraft(`comment/${postId}`, { text: '' });`
 */
export function useDraft<T extends object>(target: string, empty: T) {
  const held = useStore(drafts, (all) => all[target] as Draft<T> | undefined);
  return {
    draft: (held ?? empty) as T,
    /** Something was typed and not sent. */
    isStarted: !!held,
    change: (fields: Partial<T>) => changeDraft(target, empty, fields),
    /** For `create…`: read it when sending. */
    sentId: held?.sentId,
    discard: () => discardDraft(target),
  };
}
