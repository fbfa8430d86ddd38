/*
 * Draws one post that awaits approval, with its author, time, text and media, and gives a
 * moderator the buttons to answer it. AcceptDecline gets the request to send and a function to
 * call when it is refused. Nothing here takes an answered post off the screen; that is up to
 * whoever draws the list. Thanks to memo, a parent drawing again doesn't redraw a post whose
 * properties are the same.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PostRepository } from 'social-client/PostRepository';

import { useNameOf } from '../configuration/terms';
import { AcceptDecline } from '../elements/AcceptDecline';
import { UserAvatar } from '../elements/UserAvatar';
import { useKitNavigation } from '../navigation/routes';
import { MediaSection } from '../posts/MediaSection';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { useTimeDifference } from '../text/time';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/**
 * Taken off the repository once, when the module loads, and then called without it, so neither
 * function may rely on this.
 */
const { approvePost, declinePost } = PostRepository;

/**
 * Without isModerator the post is shown for reading only.
 */
type Props = { postDetail: FormattedPost; isModerator?: boolean };

/** A post that waits for a moderator's answer. */
export const PendingPostList = memo(function PendingPostList({ postDetail, isModerator = false }: Props) {
  const styles = useStyles();
  const navigation = useKitNavigation();
  const nameOf = useNameOf();
  const { postId, data, createdAt, user, childrenPosts, mentionPosition } = postDetail;
  const time = useTimeDifference(createdAt);

  // The name looks like a link in any case, but a press without a user id goes nowhere. The time
  // is compared as finished text, so just "1 day ago" becomes "Yesterday" and "2 days ago" stays.
  // The double negation matters for title and text: a bare empty string inside a View is an error
  // in React Native, while false draws nothing.
  return (
    <View role="article" aria-label={`Post by ${nameOf(user)}`} style={styles.post}>
      <View style={styles.author}>
        <UserAvatar user={user} />
        <View>
          <Text
            role="link"
            onPress={() => user.userId && navigation.navigate('UserProfile', { userId: user.userId })}
            style={styles.name}
          >
            {nameOf(user)}
          </Text>
          <Text style={styles.time}>{time === '1 day ago' ? 'Yesterday' : time}</Text>
        </View>
      </View>
      {!!data.title && <Text style={styles.title}>{data.title}</Text>}
      {!!data.text && <RenderTextWithMention textPost={data.text} mentionPositionArr={mentionPosition} />}
      {childrenPosts.length > 0 && <MediaSection childrenPosts={childrenPosts} />}
      {isModerator && (
        <View style={styles.answers}>
          <AcceptDecline
            send={(answer) => (answer === 'Accept' ? approvePost(postId) : declinePost(postId))}
            onRefused={(answer) => {
              // The answer is a button's name, so it is turned into the word the sentence needs: a
              // refused "Accept" reads "The post wasn't accepted. Please try again."
              const done = answer === 'Accept' ? 'accepted' : 'declined';
              store.ui.showToastMessage({ toastMessage: `The post wasn't ${done}. Please try again.` });
            }}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The line above the answers belongs to their own style, so a post shown without buttons ends
 * without it.
 */
const useStyles = themed((colors) => ({
  post: { gap: 12, padding: 16, backgroundColor: colors.background },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontFamily: FONTS.semibold, fontSize: 15, lineHeight: 20, color: colors.base },
  time: { fontFamily: FONTS.regular, fontSize: 13, lineHeight: 18, color: colors.quiet },
  title: { fontFamily: FONTS.bold, fontSize: 18, lineHeight: 24, color: colors.base },
  answers: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.line },
}));
