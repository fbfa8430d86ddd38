/*
 * Shows the posts of one community that still wait for approval, under a warning that declining
 * deletes them. The posts come from useWaitingPosts and are narrowed here before LiveList draws
 * them: a moderator keeps the whole list, anyone else keeps the posts whose creator is the
 * signed-in user. The moderator flag arrives with the route and is handed on to each row.
 */
import { Text } from 'react-native';

import { formatPost } from '../data/formatPost';
import { LiveList } from '../elements/LiveList';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { PostGap } from '../timeline/PostGap';
import { PendingPostList } from './PendingPostList';
import { useWaitingPosts } from './useWaitingPosts';

/** What waits for a moderator's yes. Other members find their own posts here. */
export default function PendingPosts({ route }: KitScreenProps<'PendingPosts'>) {
  const styles = useStyles();
  const { communityId, isModerator } = route.params;
  const { client } = useAuth();
  const live = useWaitingPosts(communityId);
  // Without a user id nothing counts as one's own. The check keeps an undefined id from matching a
  // post whose author id is missing too.
  const isForMember = (authorId: string) => !!client.userId && authorId === client.userId;
  return (
    <LiveList
      live={{ ...live, data: live.data?.filter((post) => isModerator || isForMember(post.creator.userId)) }}
      keyOf={({ postId }) => postId}
      row={(post) => <PendingPostList postDetail={formatPost(post)} isModerator={isModerator} />}
      what="the posts"
      head={
        <Text style={styles.warning}>
          Decline pending post will permanently delete the selected post from community.
        </Text>
      }
      ItemSeparatorComponent={PostGap}
      contentContainerStyle={styles.content}
    />
  );
}

const useStyles = themed((colors) => ({
  content: { paddingBottom: 40 },
  warning: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    fontFamily: FONTS.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.quiet,
    backgroundColor: colors.baseShade4,
  },
}));
