import { act, renderHook } from '@testing-library/react-native';
import { SocialError } from 'social-client/SocialError';

import { createComment } from '../data/comments';
import { store } from '../store/store';
import { useCommentBox } from './useCommentBox';

jest.mock('../data/comments', () => ({ createComment: jest.fn(), createReplyComment: jest.fn() }));

it.each([
  { why: 'a block', isOutside: false, told: "You can't comment on this post." },
  { why: 'not having joined', isOutside: true, told: 'Join network to interact with all posts' },
])('a comment refused for $why says so, and keeps its words', async ({ isOutside, told }) => {
  const say = jest.spyOn(store.ui, 'showToastMessage').mockImplementation(() => {});
  jest.mocked(createComment).mockRejectedValue(new SocialError('forbidden'));
  const { result } = renderHook(() => useCommentBox('post', isOutside));
  act(() => result.current.change({ text: 'Well said', mentions: [] }));
  await act(async () => result.current.send());
  expect(say).toHaveBeenLastCalledWith({ toastMessage: told });
  expect(result.current.draft.text).toBe('Well said');
});
