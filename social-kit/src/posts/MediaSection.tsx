/*
 * Loads the posts that a post carries and picks one kind to show: a poll comes first, then
 * pictures, then videos. Pictures and videos share a grid and a full-screen viewer, joined by
 * `openAt`, the index of the tile pressed.
 */
import { memo, useState } from 'react';

import { useChildPosts } from '../data/childPosts';
import { getImage } from '../data/files';
import { LoadState } from '../elements/LoadState';
import { EnhancedImageViewing } from '../elements/MediaViewer';
import { MediaGrid } from './MediaGrid';
import { PollSection } from './PollSection';

type Props = {
  /** The posts that the post carries. */
  childrenPosts: readonly string[];
};

/** A post's poll, else its pictures, else its videos. */
export const MediaSection = memo(function MediaSection({ childrenPosts }: Props) {
  const { state, data: children = [], retry } = useChildPosts(childrenPosts);
  // Undefined means closed. The first tile has index 0, so the viewer's visibility can't be
  // decided by truthiness.
  const [openAt, setOpenAt] = useState<number>();

  // The ids alone tell how many tiles to expect, so the grid takes its place before any address is
  // known.
  if (state === 'loading') return <MediaGrid tiles={childrenPosts.map((key) => ({ key }))} />;
  if (state !== 'ready') return <LoadState state={state} retry={retry} what="what belongs to this post" />;

  const poll = children.find(({ dataType }) => dataType === 'poll');
  if (poll?.data.pollId) return <PollSection pollId={poll.data.pollId} />;

  const images = children.filter(({ dataType }) => dataType === 'image');
  const videos = children.filter(({ dataType }) => dataType === 'video');
  // One picture is enough to leave the videos out of the grid: two pictures and a video give two
  // tiles. This is also true when there are neither, but then `media` is empty and nothing is
  // drawn.
  const isVideo = !images.length;
  const media = (isVideo ? videos : images).map(({ postId, data }) => ({
    key: postId,
    fileId: isVideo ? data.thumbnailFileId : data.fileId,
  }));
  if (!media.length) return null;
  return (
    <>
      <MediaGrid
        tiles={media.map(({ key, fileId }) => ({ key, uri: getImage({ fileId }) }))}
        isVideo={isVideo}
        onClickImage={setOpenAt}
      />
      <EnhancedImageViewing
        images={media.map(({ fileId }) => ({ uri: getImage({ fileId, imageSize: 'large' }) }))}
        imageIndex={openAt ?? 0}
        visible={openAt !== undefined}
        onRequestClose={() => setOpenAt(undefined)}
        isVideoButton={isVideo}
        videoPosts={videos.map(({ data }) => data)}
      />
    </>
  );
});
