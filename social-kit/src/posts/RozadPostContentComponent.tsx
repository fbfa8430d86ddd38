import { memo } from 'react';
import { Text, View } from 'react-native';

import { AvatarElement } from '../elements/AvatarElement';
import type { FormattedPost } from '../store/formattedPost';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { TimeStampElement } from '../text/TimeStampElement';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import type { PostStyle } from './RozadPostContentComponentStyleEnum';

type Props = {
  post: FormattedPost;
  RozadPostContentComponentStyle?: PostStyle;
  pageId?: string;
  /** It stands in a community's or a person's timeline. */
  isFromCommunityFeed?: boolean;
};

/** One post of the network. */
export const RozadPostContentComponent = memo(function RozadPostContentComponent({
  post: { user, data, createdAt, mentionPosition },
  RozadPostContentComponentStyle: style = 'detail',
}: Props) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <AvatarElement
          avatarId={user.avatarFileId}
          targetType="user"
          userId={user.userId}
          displayName={user.displayName}
          style={styles.avatar}
        />
        <View>
          <Text style={styles.name}>{user.displayName}</Text>
          <TimeStampElement componentID="post_content" createdAt={createdAt} style={styles.time} />
        </View>
      </View>
      {!!data.title && <Text style={styles.title}>{data.title}</Text>}
      {!!data.text && (
        <RenderTextWithMention
          textPost={data.text}
          mentionPositionArr={mentionPosition}
          numberOfLines={style === 'feed' ? 3 : undefined}
        />
      )}
    </View>
  );
});

const useStyles = themed((colors) => ({
  card: { gap: 12, padding: 16, backgroundColor: colors.background },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 46 },
  name: { fontFamily: FONTS.bold, fontSize: 15, color: colors.base },
  time: { fontFamily: FONTS.regular, fontSize: 13, color: colors.baseShade1 },
  title: { fontFamily: FONTS.bold, fontSize: 18, color: colors.base },
}));
