/*
 * Runs the comment box hook against a mocked `createComment` and checks what the member is told
 * and what stays in the draft. The first test refuses a comment twice, changing only `isOutside`,
 * so the difference in the toast comes from that flag alone. The second closes and reopens the box
 * for one post, which works because drafts outlive the hook. The tests use different post ids, so
 * no draft of one shows up in the other.
 */
import { act, renderHook } from '@testing-library/react-native';
import { SocialError } from 'social-client/SocialError';
import type { Comment } from 'social-client/types';

import { createComment } from '../data/comments';
import { store } from '../store/store';
import { useCommentBox } from './useCommentBox';

jest.mock('../data/comments', () => ({ createComment: jest.fn(), createReplyComment: jest.fn() }));

it.each([
  { why: 'a block', isOutside: false, told: "You can't comment on this post." },
  { why: 'not having joined', isOutside: true, told: 'Join network to interact with all posts' },
])('a comment refused for $why says so, and keeps its words', async ({ isOutside, told }) => {
  // The toast is replaced as well as watched, so the store's own method doesn't run.
  const say = jest.spyOn(store.ui, 'showToastMessage').mockImplementation(() => {});
  jest.mocked(createComment).mockRejectedValue(new SocialError('forbidden'));
  const { result } = renderHook(() => useCommentBox('post', isOutside));
  act(() => result.current.change({ text: 'Well said', mentions: [] }));
  // `send` returns nothing to wait for, so the async `act` lets the rejection reach the hook's
  // `catch` before the checks.
  await act(async () => result.current.send());
  expect(say).toHaveBeenLastCalledWith({ toastMessage: told });
  expect(result.current.draft.text).toBe('Well said');
});

it('answers the same comment after a return only if something was written', () => {
  const open = () => renderHook(() => useCommentBox('answered', false));
  const first = open();
  // Only the fields that `reply` reads are filled in, hence the cast.
  const answered = { commentId: 'one', userId: 'ann', creator: { displayName: 'Ann' } } as Comment;
  act(() => first.result.current.reply(answered));
  expect(first.result.current.draft.replyTo?.displayName).toBe('Ann');
  first.unmount();

  const second = open();
  // The stored draft still names Ann, but it has no text and is the very one found on opening, so
  // the hook hides the target.
  expect(second.result.current.draft.replyTo).toBeUndefined();
  act(() => second.result.current.reply(answered));
  act(() => second.result.current.change({ text: 'Well', mentions: [] }));
  second.unmount();
  // Now the stored draft has text, so the third opening keeps Ann as the one answered.
  expect(open().result.current.draft).toMatchObject({ text: 'Well', replyTo: { displayName: 'Ann' } });
});
