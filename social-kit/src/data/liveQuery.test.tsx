import { act, renderHook } from '@testing-library/react-native';
import { SocialError, type SocialErrorKind } from 'social-client/SocialError';
import type { Many } from 'social-client/types';

import { MEMBER_CHANGED } from '../store/memberChange';
import { changeDraft, discardDraft, editOf, keepDrafts, readDraft, type KeptDraft } from './drafts';
import { useMany } from './useMany';

type Row = { id: string; text: string };

/** A list of the cloud, answered by hand. */
function createCloud() {
  const open = new Set<Many<Row>>();
  const getRows = jest.fn((_args: { of: string }, callback: Many<Row>) => {
    open.add(callback);
    return () => void open.delete(callback);
  });
  const tell = (delivery: { data?: Row[]; loading?: boolean; error?: SocialError }) =>
    act(() =>
      open.forEach((callback) =>
        callback({ loading: false, hasNextPage: false, onNextPage: () => {}, ...delivery }),
      ),
    );
  const fail = (kind: SocialErrorKind) => tell({ error: new SocialError(kind) });
  return { getRows, open, tell, fail };
}
const rows = (...texts: string[]) => texts.map((text) => ({ id: text[0], text }));

it('asks once for all who ask the same, and shows the last answer again on the way back', () => {
  const { getRows, open, tell } = createCloud();
  const show = () => renderHook(() => useMany(getRows, { of: 'post' }));
  const [first, second] = [show(), show()];
  expect(getRows).toHaveBeenCalledTimes(1);
  expect(first.result.current.state).toBe('loading');
  tell({ data: rows('a', 'b') });
  expect(second.result.current).toMatchObject({ state: 'ready', data: rows('a', 'b') });

  const [unchanged] = first.result.current.data ?? [];
  tell({ data: rows('a', 'b2', 'c') });
  expect(first.result.current.data?.[0]).toBe(unchanged);
  expect(first.result.current.data).toHaveLength(3);

  first.unmount();
  second.unmount();
  expect(open.size).toBe(0);
  expect(show().result.current.data).toHaveLength(3);
  expect(open.size).toBe(1);
});

it('shows the next member nothing that was answered to the former one', () => {
  const { getRows, tell } = createCloud();
  const show = () => renderHook(() => useMany(getRows, { of: 'mine' }));
  const first = show();
  tell({ data: rows('a') });
  expect(first.result.current.data).toHaveLength(1);
  first.unmount();
  MEMBER_CHANGED.emit();
  expect(show().result.current).toMatchObject({ state: 'loading', data: undefined });
});

it('keeps what it shows through a failure, offers a new try without it, and says what is gone', () => {
  const { getRows, tell, fail } = createCloud();
  const { result } = renderHook(() => useMany(getRows, { of: 'post' }));
  fail('notSignedIn');
  expect(result.current.state).toBe('loading');
  fail('offline');
  expect(result.current.state).toBe('failed');
  act(() => result.current.retry());
  expect(result.current.state).toBe('loading');
  expect(getRows).toHaveBeenCalledTimes(2);
  tell({ data: rows('a') });
  fail('failed');
  expect(result.current).toMatchObject({ state: 'ready', data: rows('a') });
  fail('notFound');
  expect(result.current).toMatchObject({ state: 'notFound', data: undefined });
});

it('keeps a draft under one id until its words change, and for its own member only', () => {
  const empty = { text: '' };
  changeDraft('comment/1', empty, { text: 'Hello' });
  const first = readDraft('comment/1');
  expect(readDraft('comment/1')?.sentId).toBe(first?.sentId);
  changeDraft('comment/1', empty, { text: 'Hello!' });
  expect(readDraft('comment/1')).toMatchObject({ text: 'Hello!' });
  expect(readDraft('comment/1')?.sentId).not.toBe(first?.sentId);
  discardDraft('comment/1');
  expect(readDraft('comment/1')).toBeUndefined();

  changeDraft('comment/2', empty, { text: 'Mine' });
  MEMBER_CHANGED.emit();
  expect(readDraft('comment/2')).toBeUndefined();
});

it('keeps new words beyond the run, but no files, and no changes to what stands', () => {
  const kept = new Map<string, KeptDraft>();
  const keeper = {
    all: () => [...kept.values()],
    keep: (draft: KeptDraft) => void kept.set(draft.target, draft),
    forget: (target: string) => void kept.delete(target),
  };
  const empty = { text: '', added: [] as object[] };
  keepDrafts(keeper);
  changeDraft('post/1', empty, { text: 'Hello', added: [{ fileName: 'a.png', url: 'blob:1' }] });
  changeDraft(editOf('post/1', 'today'), empty, { text: 'Changed' });
  const { sentId } = readDraft('post/1')!;

  keepDrafts(undefined);
  expect(readDraft('post/1')).toBeUndefined();
  keepDrafts(keeper);
  expect(readDraft('post/1')).toEqual({ text: 'Hello', added: [], sentId });
  expect(readDraft(editOf('post/1', 'today'))).toBeUndefined();
  discardDraft('post/1');
  expect(kept.size).toBe(0);
  keepDrafts(undefined);
});
