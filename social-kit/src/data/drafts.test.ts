/*
 * Follows drafts through typing, sending, refusal, a change of member and a restart. The drafts
 * live in one store shared by the whole module, so each test uses a target of its own and the
 * store is emptied after each. Sending stays pending until the test accepts or refuses it, which
 * leaves room to type or switch members in between.
 */
import { act, renderHook } from '@testing-library/react-native';
import { SocialError } from 'social-client/SocialError';

import { MEMBER_CHANGED } from '../store/memberChange';
import { changeDraft, editOf, keepDrafts, readDraft, useDraft, type KeptDraft } from './drafts';

const empty = { text: '' };

/** A field, and the cloud that answers by hand. */
function openField(target: string) {
  const { result } = renderHook(() => useDraft(target, empty));
  let answers: { accept: () => void; refuse: (error: Error) => void };
  return {
    text: () => result.current.draft.text,
    type: (text: string) => act(() => result.current.change({ text })),
    discard: () => act(() => result.current.discard()),
    send: () =>
      act(async () => {
        // Keeps the promise's two ends for `accept` and `refuse`. A later send replaces them, so
        // only the latest can be answered.
        const write = () => new Promise<void>((accept, refuse) => (answers = { accept, refuse }));
        // `send` rejects again after a refusal; uncaught, that would surface as an unhandled
        // rejection.
        result.current.send(write).catch(() => {});
      }),
    accept: () => act(async () => answers.accept()),
    refuse: () => act(async () => answers.refuse(new SocialError('offline'))),
  };
}

/**
 * A map in place of lasting storage, which outlives the store's reset.
 */
const keptIn = (kept: Map<string, KeptDraft>) => ({
  all: () => [...kept.values()],
  keep: (draft: KeptDraft) => void kept.set(draft.target, draft),
  forget: (target: string) => void kept.delete(target),
});

// Detaches the keeper and also clears every target held in the store.
afterEach(() => keepDrafts(undefined));

it('keeps a draft under one id until its words change, and for its own member only', () => {
  changeDraft('comment/1', empty, { text: 'Hello' });
  const first = readDraft('comment/1');
  expect(readDraft('comment/1')?.sentId).toBe(first?.sentId);
  changeDraft('comment/1', empty, { text: 'Hello!' });
  expect(readDraft('comment/1')).toMatchObject({ text: 'Hello!' });
  expect(readDraft('comment/1')?.sentId).not.toBe(first?.sentId);

  // With no keeper set, the new member starts with nothing.
  MEMBER_CHANGED.emit();
  expect(readDraft('comment/1')).toBeUndefined();
});

it('gives up what has arrived, and not the words typed meanwhile', async () => {
  const field = openField('comment/2');
  field.type('First');
  await field.send();
  // The field is free at once, so "Second" becomes a separate draft with its own id, and accepting
  // "First" removes only that one.
  expect(field.text()).toBe('');
  field.type('Second');
  await field.accept();
  expect(field.text()).toBe('Second');
});

it('brings refused words back as soon as their field is free', async () => {
  const field = openField('comment/3');
  field.type('First');
  await field.send();
  await field.refuse();
  expect(field.text()).toBe('First');

  await field.send();
  field.type('Second');
  // The refused "First" is put behind "Second", and the field shows the first draft that isn't
  // being sent. Discarding "Second" therefore uncovers "First".
  await field.refuse();
  expect(field.text()).toBe('Second');
  field.discard();
  expect(field.text()).toBe('First');
});

it('leaves the next member nothing of words that were on their way', async () => {
  const field = openField('comment/4');
  field.type('Mine');
  await field.send();
  MEMBER_CHANGED.emit();
  // The change of member has already dropped the draft, so the refusal finds nothing to put back.
  await field.refuse();
  expect(field.text()).toBe('');
});

it('keeps new words beyond the run until they have arrived, but no files, and no changes to what stands', async () => {
  const kept = new Map<string, KeptDraft>();
  keepDrafts(keptIn(kept));
  changeDraft(
    'post/1',
    { text: '', added: [] as object[] },
    {
      text: 'Hello',
      added: [{ fileName: 'a.png', url: 'blob:1' }],
    },
  );
  changeDraft(editOf('post/1', 'today'), empty, { text: 'Changed' });
  const field = openField('post/1');
  await field.send();

  // Imitates a restart: the store is emptied while the map keeps its drafts, and setting the
  // keeper again reads them back.
  act(() => keepDrafts(undefined));
  expect(readDraft('post/1')).toBeUndefined();
  act(() => keepDrafts(keptIn(kept)));
  // The draft was kept while being sent, and returns to the field as unsent, without its picked
  // file.
  expect(readDraft('post/1')).toMatchObject({ text: 'Hello', added: [] });
  expect(readDraft(editOf('post/1', 'today'))).toBeUndefined();
  // The restored draft still has the id it was sent under, so the late answer finds it and the
  // keeper forgets it.
  await field.accept();
  expect(kept.size).toBe(0);
});
