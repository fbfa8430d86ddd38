import { memo } from 'react';

import { useCommunity } from '../data/communities';
import type { FormattedPost } from '../store/formattedPost';
import { DetailStyle } from './DetailStyle';
import { FeedStyle } from './FeedStyle';
import type { PostStyle } from './RozadPostContentComponentStyleEnum';

export const RozadPostEngagementActionsSubComponent = { DetailStyle, FeedStyle };

type Props = {
  RozadPostContentComponentStyle?: PostStyle;
  targetType: FormattedPost['targetType'];
  targetId: string;
  postId: string;
  /** The post as its list knows it: its counts are shown until the present ones have come. */
  listed?: FormattedPost;
  pageId?: string;
  componentId?: string;
};

/** The foot of a post's card: likes and comments, as they are now. */
export const RozadPostEngagementActionsComponent = memo(function RozadPostEngagementActionsComponent({
  RozadPostContentComponentStyle: style = 'detail',
  targetType,
  targetId,
  ...post
}: Props) {
  const isDetail = style === 'detail';
  const { community } = useCommunity(isDetail && targetType === 'community' ? targetId : undefined);
  return isDetail ? <DetailStyle {...post} community={community} /> : <FeedStyle {...post} />;
});
