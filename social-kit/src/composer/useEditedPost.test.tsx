/*
 * Runs the hook that edits a post against a mocked `PostRepository`, and checks what an edit sends
 * and what remains after a refused one. `openEditor` mounts the hook and waits until the child
 * posts have been read, so the tests start with the pictures in place. Each test names its own
 * post, because the name is part of the key its draft is kept under.
 */
import { act, renderHook } from '@testing-library/react-native';
import { PostRepository } from 'social-client/PostRepository';
import { SocialError } from 'social-client/SocialError';
import type { MentionPosition, Post } from 'social-client/types';

import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { useEditedPost } from './useEditedPost';

const ann: MentionPosition = { type: 'user', index: 3, length: 4, userId: 'ann', displayName: 'Ann' };
const picture = (id: string) => ({ postId: id, dataType: 'image', data: { fileId: `file-${id}` } }) as Post;

/** Opens the editor of a post with these pictures; those that `lost` names can't be read. */
async function openEditor(name: string, childrenPosts: string[], lost: string[] = []) {
  // The answer comes in a later microtask, so the hook first goes through its loading state, as it
  // would with a real read.
  jest.spyOn(PostRepository, 'getPost').mockImplementation((id, hear) => {
    void Promise.resolve().then(() =>
      hear(
        lost.includes(id)
          ? { loading: false, error: new SocialError('failed') }
          : { loading: false, data: picture(id) },
      ),
    );
    return () => {};
  });
  const post = {
    postId: name,
    data: { title: 'A walk', text: 'Hi @Ann' },
    mentionPosition: [ann],
    childrenPosts,
  } as FormattedPost;
  const { result } = await renderHook(() => useEditedPost(post, 'page'));
  // An empty step that lets the pending reads answer and the hook render again before the result
  // is handed out.
  await act(async () => {});
  return result;
}

const editPost = jest.spyOn(PostRepository, 'editPost');
const edited = { creator: {}, mentionees: [], children: [] } as unknown as Post;

// The reset also forgets earlier calls, which lets a test look at `mock.calls[0]` as its own first
// edit.
beforeEach(() => editPost.mockReset().mockResolvedValue({ data: edited }));

it('takes one picture away in the same step that changes the text, and nothing while that is refused', async () => {
  const editor = await openEditor('walk', ['a', 'b', 'c']);
  const deletePost = jest.spyOn(PostRepository, 'deletePost');
  expect(editor.current.form).toMatchObject({ isWhole: true, isChanged: false });

  await act(async () => editor.current.form.remove(editor.current.form.media[1]));
  // 'So, ' puts four characters before the mention, which moves its index from 3 to 7.
  await act(async () =>
    editor.current.form.setBody({ text: 'So, hi @Ann', mentions: [{ ...ann, index: 7 }] }),
  );
  // Refuses one call only; the second `save` gets the answer set in `beforeEach`.
  editPost.mockRejectedValueOnce(new SocialError('offline'));
  await act(async () => expect(await editor.current.save()).toBe(false));
  expect(store.ui.get().toastMessage).toBe('Failed to edit post');
  expect(editor.current.form).toMatchObject({ body: { text: 'So, hi @Ann' }, isSending: false });

  await act(async () => expect(await editor.current.save()).toBe(true));
  // Nothing was entered again after the refusal, so the new text and the removal of 'b' must have
  // outlived it.
  expect(editPost).toHaveBeenLastCalledWith('walk', {
    data: { title: 'A walk', text: 'So, hi @Ann' },
    metadata: { mentioned: [{ ...ann, index: 7 }] },
    attachments: [
      { type: 'image', fileId: 'file-a' },
      { type: 'image', fileId: 'file-c' },
    ],
  });
  expect(deletePost).not.toHaveBeenCalled();
});

it('leaves the pictures alone when they could not be read', async () => {
  const editor = await openEditor('lost', ['d', 'e'], ['e']);
  await act(async () => editor.current.form.setBody({ text: 'Hello', mentions: [] }));
  await act(async () => expect(await editor.current.save()).toBe(true));
  // The key has to be missing altogether: a list with only the readable 'd' would drop 'e' from
  // the post.
  expect(editPost.mock.calls[0][1]).not.toHaveProperty('attachments');
});
