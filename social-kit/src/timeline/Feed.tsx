import type { ReactElement } from 'react';
import { PostRepository } from 'social-client/PostRepository';

import { formatPost } from '../data/formatPost';
import { useMany } from '../data/useMany';
import { LiveList } from '../elements/LiveList';
import { RozadPostContentComponent } from '../posts/RozadPostContentComponent';
import { NewsFeedLoadingComponent } from './NewsFeedLoadingComponent';
import { PostGap } from './PostGap';
import type { TimelineList } from './types';

type Props = TimelineList & {
  targetType: 'community' | 'user';
  targetId: string;
  /** The top of the page, which scrolls with the posts. */
  head?: ReactElement;
  empty?: ReactElement;
};

/** The posts of one community, or of one person's own timeline, newest first. It is the page's list. */
export function Feed({ targetType, targetId, head, empty, ...list }: Props) {
  const live = useMany(PostRepository.getPosts, { targetType, targetId, feedType: 'published', limit: 10 });
  return (
    <LiveList
      {...list}
      live={{ ...live, data: live.data?.filter(({ dataType }) => dataType === 'text') }}
      keyOf={({ postId }) => postId}
      row={(post) => (
        <RozadPostContentComponent
          post={formatPost(post)}
          RozadPostContentComponentStyle="feed"
          isFromCommunityFeed
        />
      )}
      what="posts"
      head={head}
      waiting={<NewsFeedLoadingComponent />}
      empty={empty}
      // Cards hold pictures and polls: a few at a time, so that no frame is missed.
      maxToRenderPerBatch={2}
      windowSize={11}
      ItemSeparatorComponent={PostGap}
    />
  );
}
