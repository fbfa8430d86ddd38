/*
 * Loads a post and shows it as the head of its own comment list, with the comment box at the foot.
 * `useCommentBox` holds the draft: the list starts a reply through `box.reply`, and the box below
 * shows and sends it. The menu opens the editor and reports a removal in progress, which replaces
 * list and box with a loading state.
 */
import { useRef, useState } from 'react';
import { View, type FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PostRepository } from 'social-client/PostRepository';
import type { Comment } from 'social-client/types';

import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { RozadPostCommentComponent } from '../comments/RozadPostCommentComponent';
import { PageID } from '../configuration/ids';
import { useRozadPage } from '../configuration/useRozadElement';
import { idIfPrivate, useCommunity } from '../data/communities';
import { formatPost } from '../data/formatPost';
import { useOne } from '../data/useOne';
import { LoadState } from '../elements/LoadState';
import { PostMenu } from '../posts/PostMenu';
import { RozadPostContentComponent } from '../posts/RozadPostContentComponent';
import type { FormattedPost } from '../store/formattedPost';
import { themed } from '../theme/themed';
import { CommentBox } from './CommentBox';
import { EditPostModal } from './EditPostModal';
import { PostPageHeader } from './PostPageHeader';
import { useCommentBox } from './useCommentBox';

const pageId = PageID.post_detail_page;
/** When the member's new comment is scrolled into view, so much of the post above it stays in sight. */
const REST = 120;

/** One post in full, what is said about it, and a place to join in. */
export function RozadPostDetailPage({ postId }: { postId: string }) {
  const { isExcluded, accessibilityId, themeStyles } = useRozadPage({ pageId });
  const styles = useStyles(themeStyles.colors);
  const { top } = useSafeAreaInsets();
  const { state, data, retry } = useOne(PostRepository.getPost, postId);
  const post = data && formatPost(data);
  // The community is looked up just for posts that have one; for a post on a person's timeline the
  // id is undefined.
  const { community } = useCommunity(post?.targetType === 'community' ? post.targetId : undefined);
  const privateCommunityId = idIfPrivate(community);
  // `=== false` counts as not joined only what is known to be so. With no community, or one still
  // loading, `isJoined` is undefined and the argument is false.
  const box = useCommentBox(postId, community?.isJoined === false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  // Holds the post as it was when the editor opened, so later updates do not change it under the
  // member's hands. The wrapping object is new at each opening, which lets `onClose` below tell
  // two openings of the same post apart.
  const [editor, setEditor] = useState<{ post: FormattedPost }>();
  const list = useRef<FlatList<Comment>>(null);
  // Measured when the head is laid out, and needed to find where the comments begin.
  const [headHeight, setHeadHeight] = useState(0);

  // Given to `CommentBox` after the spread of `box`, or `box.send` would win and the list would
  // not scroll. With a head of 500 the list goes to 500 - 120 = 380; a head of 90 would give -30
  // and is held at 0. A reply leaves the list where it is.
  function send() {
    box.send();
    // New comments stand first, right under the post.
    if (!box.draft.replyTo) list.current?.scrollToOffset({ offset: Math.max(headHeight - REST, 0) });
  }

  if (isExcluded) return null;
  // Loading and failure are shown inside the list's head, so comments and box are there before the
  // post is; 'notFound' takes the place of both. `PostMenu` stands outside that choice and stays
  // mounted during a removal, so it can still call `setRemoving`.
  return (
    <KeyboardRoom testID={accessibilityId} style={[styles.page, { paddingTop: top }]}>
      <PostPageHeader onOpenMenu={post && (() => setMenuOpen(true))} />
      {isRemoving || state === 'notFound' ? (
        <LoadState state={isRemoving ? 'loading' : state} retry={retry} what="the post" />
      ) : (
        <>
          <RozadPostCommentComponent
            ref={list}
            postId={postId}
            onReply={box.reply}
            ListHeaderComponent={
              <View onLayout={({ nativeEvent: { layout } }) => setHeadHeight(layout.height)}>
                {post ? (
                  <RozadPostContentComponent post={post} pageId={pageId} />
                ) : (
                  <LoadState state={state} retry={retry} what="the post" />
                )}
              </View>
            }
          />
          <CommentBox {...box} privateCommunityId={privateCommunityId} send={send} />
        </>
      )}
      {post && (
        <PostMenu
          post={post}
          isOpen={isMenuOpen}
          onClose={() => setMenuOpen(false)}
          onEdit={() => setEditor({ post })}
          onRemove={setRemoving}
        />
      )}
      {editor && (
        <EditPostModal
          visible
          postDetail={editor.post}
          privateCommunityId={privateCommunityId}
          // A slow save closes its editor when it is through. By then the member may have opened another one, which
          // stays.
          onClose={() => setEditor((held) => (held === editor ? undefined : held))}
        />
      )}
    </KeyboardRoom>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
