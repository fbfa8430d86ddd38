import { createStore, useStore } from '@/utils/createStore';
import { newId } from '@/utils/newId';
import { MEMBER_CHANGED } from '../store/memberChange';

/** What is typed, with the id by which it is sent: if the same draft is sent again, the cloud makes no second post. */
export type Draft<T extends object> = T & {
  sentId: string;
  /** On its way to the cloud, and no longer in its field. */
  isSent?: boolean;
};

/** `more`: further drafts for the same target, which are being sent or wait until the field is free. */
export type KeptDraft = { target: string; draft: Draft<object>; more?: readonly Draft<object>[] };

/** Where drafts outlive the application's run. */
export type DraftKeeper = {
  all: () => readonly KeptDraft[];
  keep: (kept: KeptDraft) => void;
  forget: (target: string) => void;
};

/** By target, such as `comment/<post>`. The first draft that isn't being sent stands in the field. */
const drafts = createStore<Record<string, readonly Draft<object>[] | undefined>>({});
let keeper: DraftKeeper | undefined;

/** A draft that was being sent when the application ended may not have arrived: it goes back into its field. */
const takenBack = ({ isSent: _, ...draft }: Draft<object>) => draft;

function begin() {
  const kept = keeper?.all().map(({ target, draft, more = [] }) => [target, [draft, ...more].map(takenBack)]);
  drafts.set((held) => ({
    ...Object.fromEntries(Object.keys(held).map((target) => [target, undefined])),
    ...Object.fromEntries(kept ?? []),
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
 * The target for changes to something that exists. A newer version of it has drafts of its own: an old draft would undo
 * what was changed since.
 */
export const editOf = (what: string, version: string) => `${EDIT}${what}/${version}`;

/** Only drafts of something new are kept for the next run. */
const isNew = (target: string) => !target.startsWith(EDIT);

const isFile = (value: unknown) => !!value && typeof value === 'object' && 'fileName' in value;

/** Picked files can't be read again in the next run. */
function withoutFiles(draft: Draft<object>) {
  const fields = Object.entries(draft).filter(([, value]) => !isFile(value));
  return Object.fromEntries(
    fields.map(([name, value]) => [
      name,
      Array.isArray(value) ? value.filter((item) => !isFile(item)) : value,
    ]),
  ) as Draft<object>;
}

const heldFor = (target: string) => drafts.get()[target] ?? [];
const inField = (held: readonly Draft<object>[] = []) => held.find(({ isSent }) => !isSent);

function hold(target: string, held: readonly Draft<object>[]) {
  drafts.set({ [target]: held.length ? held : undefined });
  if (!isNew(target)) return;
  const [draft, ...more] = held.map(withoutFiles);
  if (draft) keeper?.keep({ target, draft, more });
  else keeper?.forget(target);
}

/**
 * Give a function if the change comes after a while, or with others at the same time: it gets the draft as it is by
 * then.
 */
type Change<T> = Partial<T> | ((draft: T) => Partial<T>);

export function changeDraft<T extends object>(target: string, empty: T, change: Change<T>) {
  const held = heldFor(target);
  const before = inField(held);
  const present = { ...empty, ...before };
  const fields = typeof change === 'function' ? change(present) : change;
  // A changed text gets a new id, and so becomes a post of its own if the former text has arrived after all.
  const draft = { ...present, ...fields, sentId: newId() };
  hold(target, before ? held.map((each) => (each === before ? draft : each)) : [...held, draft]);
}

export const readDraft = <T extends object>(target: string) =>
  inField(drafts.get()[target]) as Draft<T> | undefined;

/** Only the draft with this id. What was typed after it is another draft. */
const discardDraft = (target: string, sentId: string) =>
  hold(
    target,
    heldFor(target).filter((each) => each.sentId !== sentId),
  );

/**
 * The draft leaves its field at once, and is given up when the cloud has it. A refusal brings it back: at once, or
 * when the words typed meanwhile are sent or discarded.
 */
async function sendDraft<T extends object, Answer>(
  target: string,
  draft: Draft<T>,
  write: (draft: Draft<T>) => Promise<Answer>,
) {
  const { sentId } = draft;
  const others = () => heldFor(target).filter((each) => each.sentId !== sentId);
  hold(target, [...others(), { ...draft, isSent: true }]);
  try {
    const answer = await write(draft);
    discardDraft(target, sentId);
    return answer;
  } catch (error) {
    // Unless another member has come meanwhile: their drafts don't hold this one.
    if (others().length < heldFor(target).length) hold(target, [...others(), draft]);
    throw error;
  }
}

/**
 * A form's fields, kept by what they are for until they are sent or discarded: whoever leaves the page or the tab
 * finds them again, what is new also after a reload. `empty` is what the form starts with.
 *
 * `const { draft, change, send } = useDraft(`comment/${postId}`, { text: '' });`
 */
export function useDraft<T extends object>(target: string, empty: T) {
  const held = useStore(drafts, (all) => inField(all[target]) as Draft<T> | undefined);
  return {
    draft: (held ?? empty) as T,
    change: (change: Change<T>) => changeDraft(target, empty, change),
    /** Hand its `sentId` on to `create…`. Rejects when the cloud refuses. */
    send: <Answer>(write: (draft: Draft<T>) => Promise<Answer>) =>
      sendDraft(target, held ?? { ...empty, sentId: newId() }, write),
    discard: () => {
      const present = readDraft(target);
      if (present) discardDraft(target, present.sentId);
    },
  };
}
