import type { Post } from 'social-client/types';
import { UserRepository } from 'social-client/UserRepository';

import { showAlert } from '@/device/dialogs';
import { useChildPosts } from '../data/childPosts';
import { getImage, videoAddress } from '../data/files';
import { formatPost } from '../data/formatPost';
import { editOf } from '../data/drafts';
import { editPost } from '../data/posts';
import { readOnce } from '../data/readOnce';
import { fileIdsOf, type ComposerMediaItem } from '../data/uploads';
import { useOne } from '../data/useOne';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { findMentions } from '../text/mentionSpans';
import { usePostForm } from './usePostForm';

const failure = 'Failed to edit post';

const readPeople = readOnce(async (ids: string[]) => (await UserRepository.getUserByIds(ids)).data);

function mediaOf({ dataType, data }: Post): ComposerMediaItem[] {
  const fileId = dataType === 'video' ? data.videoFileId?.original : data.fileId;
  if (!fileId || (dataType !== 'image' && dataType !== 'video')) return [];
  const still = getImage({
    fileId: dataType === 'video' ? data.thumbnailFileId : fileId,
    imageSize: 'medium',
  });
  return [
    { kind: dataType, url: videoAddress(fileId) ?? fileId, fileName: fileId, fileId, thumbNail: still },
  ];
}

/** A post says where in its text people are mentioned. Old posts only say who: there we look for the names. */
function useMentions({ data, mentionPosition, mentionees = [] }: FormattedPost) {
  const isOld = !mentionPosition && mentionees.length > 0;
  const people = useOne(readPeople, isOld ? mentionees : undefined);
  return {
    mentions: mentionPosition ?? findMentions(data.text ?? '', people.data ?? []),
    areKnown: !isOld || people.state === 'ready',
  };
}

/**
 * Changes a post. `place` tells the two editors apart, so that each keeps its own draft. Pictures and videos of the
 * post can be taken away once they are read.
 */
export function useEditedPost(post: FormattedPost, place: 'page' | 'modal') {
  const { postId, data, childrenPosts, editedAt } = post;
  const { mentions, areKnown } = useMentions(post);
  const children = useChildPosts(childrenPosts);
  const isLoading = !areKnown || (childrenPosts.length > 0 && children.state === 'loading');
  const form = usePostForm({
    target: editOf(`post/${place}/${postId}`, editedAt),
    stored: { title: data.title ?? '', text: data.text ?? '', mentions },
    storedMedia: children.data?.flatMap(mediaOf),
  });

  /** True once the post is as written. */
  async function save() {
    const { title, body, media, hasRemoved } = form;
    const fileIds = fileIdsOf(media);
    if (!fileIds) return false;
    const edited = await form.send(
      () =>
        editPost(postId, {
          title,
          text: body.text,
          mentioned: body.mentions,
          // The pictures leave with the edit itself. If they were deleted before it and the edit was refused, they
          // would be lost.
          ...(hasRemoved && { media: { type: media[0]?.kind ?? 'image', fileIds } }),
        }),
      () => {
        // A toast would lie below the modal, where nobody sees it.
        if (place === 'modal') showAlert('', failure);
        else store.ui.showToastMessage({ toastMessage: failure });
      },
    );
    if (!edited) return false;
    const postDetail = { ...post, ...formatPost(edited) };
    store.feed.updateByPostId({ postId, postDetail });
    store.globalFeed.updateByPostId({ postId, postDetail });
    store.postDetail.updatePostDetail(postDetail);
    return true;
  }

  return { form, isLoading, save };
}
