import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { PostRepository } from 'social-client/PostRepository';

import { AvatarElement } from '../elements/AvatarElement';
import { KitButton } from '../elements/KitButton';
import { useKitNavigation } from '../navigation/routes';
import { MediaSection } from '../posts/MediaSection';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { timeDifference } from '../text/time';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = { postDetail: FormattedPost; isModerator?: boolean };

const answers = {
  Accept: { send: PostRepository.approvePost, done: 'accepted' },
  Decline: { send: PostRepository.declinePost, done: 'declined' },
} as const;

type Answer = keyof typeof answers;

/** A post that waits. It leaves its list once the cloud has taken the answer. */
export const PendingPostList = memo(function PendingPostList({ postDetail, isModerator = false }: Props) {
  const styles = useStyles();
  const navigation = useKitNavigation();
  const { postId, data, createdAt, user, childrenPosts, mentionPosition } = postDetail;
  const [answer, setAnswer] = useState<Answer>();
  const time = timeDifference(createdAt);

  async function send(chosen: Answer) {
    setAnswer(chosen);
    try {
      await answers[chosen].send(postId);
    } catch {
      setAnswer(undefined);
      const toastMessage = `The post wasn't ${answers[chosen].done}. Please try again.`;
      store.ui.showToastMessage({ toastMessage });
    }
  }

  return (
    <View role="article" aria-label={`Post by ${user.displayName}`} style={styles.post}>
      <View style={styles.author}>
        <AvatarElement
          avatarId={user.avatarFileId}
          targetType="user"
          userId={user.userId}
          displayName={user.displayName}
        />
        <View>
          <Text
            role="link"
            onPress={() => user.userId && navigation.navigate('UserProfile', { userId: user.userId })}
            style={styles.name}
          >
            {user.displayName}
          </Text>
          <Text style={styles.time}>{time === '1 day ago' ? 'Yesterday' : time}</Text>
        </View>
      </View>
      {!!data.title && <Text style={styles.title}>{data.title}</Text>}
      {!!data.text && <RenderTextWithMention textPost={data.text} mentionPositionArr={mentionPosition} />}
      {childrenPosts.length > 0 && <MediaSection childrenPosts={childrenPosts} />}
      {isModerator && (
        <View style={styles.answers}>
          {(['Accept', 'Decline'] as const).map((label) => (
            <KitButton
              key={label}
              label={label}
              isOutlined={label === 'Decline'}
              disabled={!!answer}
              isBusy={answer === label}
              onPress={() => void send(label)}
              style={styles.answer}
            />
          ))}
        </View>
      )}
    </View>
  );
});

const useStyles = themed((colors) => ({
  post: { gap: 12, padding: 16, backgroundColor: colors.background },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontFamily: FONTS.semibold, fontSize: 15, lineHeight: 20, color: colors.base },
  time: { fontFamily: FONTS.regular, fontSize: 13, lineHeight: 18, color: colors.baseShade1 },
  title: { fontFamily: FONTS.bold, fontSize: 18, lineHeight: 24, color: colors.base },
  answers: {
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  answer: { flex: 1 },
}));
