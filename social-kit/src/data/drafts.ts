import { createStore, useStore } from '@/utils/createStore';
import { newId } from '@/utils/newId';
import { MEMBER_CHANGED } from '../store/memberChange';

/** What is typed, with the id that it is sent by: the same words sent again make no second post. */
export type Draft<T extends object> = T & { sentId: string };

export type KeptDraft = { target: string; draft: Draft<object> };

/** Where drafts outlive the application's run. */
export type DraftKeeper = {
  all: () => readonly KeptDraft[];
  keep: (kept: KeptDraft) => void;
  forget: (target: string) => void;
};

const drafts = createStore<Record<string, Draft<object> | undefined>>({});
let keeper: DraftKeeper | undefined;

function begin() {
  const kept = keeper?.all().map(({ target, draft }) => [target, draft]) ?? [];
  drafts.set((held) => ({
    ...Object.fromEntries(Object.keys(held).map((target) => [target, undefined])),
    ...Object.fromEntries(kept),
  }));
}

/** Goes on with the drafts of the keeper's member, or with none. */
export function keepDrafts(next: DraftKeeper | undefined) {
  keeper = next;
  begin();
}

MEMBER_CHANGED.listen(begin);

const EDIT = 'edit/';

/**
 * The target for changes to something that stands. Another version of it has other drafts, so that none puts back
 * what was changed since.
 */
export const editOf = (what: string, version: string) => `${EDIT}${what}/${version}`;

/** Only what is new outlives the run. */
const isNew = (target: string) => !target.startsWith(EDIT);

const isFile = (value: unknown) => !!value && typeof value === 'object' && 'fileName' in value;

/** Picked files can't be read again in another run. */
function withoutFiles(draft: Draft<object>) {
  const fields = Object.entries(draft).filter(([, value]) => !isFile(value));
  return Object.fromEntries(
    fields.map(([name, value]) => [
      name,
      Array.isArray(value) ? value.filter((item) => !isFile(item)) : value,
    ]),
  ) as Draft<object>;
}

export function changeDraft<T extends object>(target: string, empty: T, change: Partial<T>) {
  // Other words are another post, should the first ones have arrived after all.
  const draft = { ...empty, ...drafts.get()[target], ...change, sentId: newId() };
  drafts.set({ [target]: draft });
  if (isNew(target)) keeper?.keep({ target, draft: withoutFiles(draft) });
}

export const readDraft = <T extends object>(target: string) => drafts.get()[target] as Draft<T> | undefined;

export function discardDraft(target: string) {
  drafts.set({ [target]: undefined });
  keeper?.forget(target);
}

/**
 * A form's fields, kept by what they are for until they are sent or discarded: whoever leaves the page or the tab
 * finds them again, what is new also after a reload. `empty` is what the form starts with.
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
