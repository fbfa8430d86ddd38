/*
 * Shows a discussion inside the player and takes comments and replies, in two cards built on the
 * same frame, buttons and styles. `RealDiscussionCard` reads the comments of a post and sends new
 * ones through `postComment`, while `MockDiscussionCard` works on comments handed to it and keeps
 * replies in its own state. In both, the card and not the comment holds which one is being
 * answered, so opening one reply field closes another. Every send handler returns whether the text
 * was accepted, and the message field gets that result.
 */
import { use, useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { MessageField } from '@/v2/components/MessageField';
import { firstNameOf, postComment, type RealComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { useRozadPostCommentCount } from '@/v2/lib/useRozadPostCommentCount';
import type { SeedComment } from '@/v2/models';
import { PlayerCard } from '@/v2/player/PlayerCard';
import { useShownLikes } from '@/v2/player/useShownLikes';
import type { OnToast } from '@/v2/screenProps';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { HeartIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** The network tab has the rest. */
const SHOWN = 6;
const LIKED = '#E5566B';

/**
 * Zero takes the plural: "0 comments", "1 comment", "2 comments".
 */
const counted = (count: number, one: string, several: string) => `${count} ${count === 1 ? one : several}`;

/**
 * An undefined `count` leaves the number out of the head, so a count that isn't known doesn't read
 * as 0. A real 0 is shown.
 */
function Frame({ count, children }: { count?: number; children: ReactNode }) {
  const styles = useStyles();
  return (
    <PlayerCard>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          Community discussion
        </Text>
        {count !== undefined && <Text style={styles.count}>{counted(count, 'comment', 'comments')}</Text>}
      </View>
      {children}
    </PlayerCard>
  );
}

function Button({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.buttonText}>{label}</Text>
    </Pressable>
  );
}

type ReplyBoxProps = {
  firstName: string;
  /**
   * True means that the text was accepted. The real card answers with a promise, the mock card at
   * once.
   */
  onSend: (text: string) => Promise<boolean> | boolean;
  onRevealInput: (distance: number) => void;
};

/**
 * Mounted by a tap on Reply, so it takes the focus straight away and the member can type without a
 * second tap.
 */
const PlayerReplyBox = ({ firstName, ...field }: ReplyBoxProps) => (
  <MessageField small autoFocus placeholder={`Reply to ${firstName}…`} {...field} />
);

/**
 * `replyingTo` is the id of the comment whose reply field is open. Calling `onReplyTo` without an
 * id closes it.
 */
type Target = { replyingTo?: string; onReplyTo: (id?: string) => void };

type CommentProps = Target & {
  comment: RealComment;
  postId: string;
  onOpenDiscussion?: (postId?: string) => void;
  onToast?: OnToast;
  onRevealInput: (distance: number) => void;
};

/**
 * One comment with its like button, its reply field and a link to the replies it has. Likes are
 * shown as `useShownLikes` reports them and not read from the comment, so number, colour and label
 * change together on a toggle. The replies themselves aren't listed here; their count leads to the
 * full discussion.
 */
function LiveComment(props: CommentProps) {
  const { comment, postId, replyingTo, onReplyTo, onOpenDiscussion, onToast, onRevealInput } = props;
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { likes, likedByMe, toggle } = useShownLikes(comment, onToast);
  // Compared by id, so the field stays with its comment when a newer one moves it down the list.
  const isReplying = replyingTo === comment.id;
  const likeColor = likedByMe ? LIKED : palette.faceCmtTime;

  async function reply(text: string) {
    // The third argument makes this a reply to the comment; `send` in the card leaves it out for a
    // comment on the post itself.
    const isSent = await postComment(postId, text, comment);
    // The field closes after a success alone. On a failure it stays open under the comment, and
    // the toast tells why nothing appeared.
    if (isSent) onReplyTo(undefined);
    else onToast?.('Could not post your reply. Please try again.');
    return isSent;
  }

  return (
    <View style={styles.comment}>
      <Avatar {...comment} />
      <View style={styles.words}>
        <CommentBody comment={comment}>
          <Pressable
            role="button"
            aria-label={likedByMe ? 'Unlike' : 'Like'}
            hitSlop={8}
            onPress={toggle}
            style={styles.likes}
          >
            <HeartIcon size={13} filled={likedByMe} color={likeColor} />
            <Text style={[styles.likeCount, { color: likeColor }]}>{likes}</Text>
          </Pressable>
          <TextAction label="Reply" onPress={() => onReplyTo(isReplying ? undefined : comment.id)} />
          {comment.replyCount > 0 && (
            <TextAction
              label={counted(comment.replyCount, 'reply', 'replies')}
              onPress={() => onOpenDiscussion?.(postId)}
            />
          )}
        </CommentBody>
        {isReplying && (
          <PlayerReplyBox
            firstName={firstNameOf(comment.name)}
            onSend={reply}
            onRevealInput={onRevealInput}
          />
        )}
      </View>
    </View>
  );
}

type Props = Pick<CommentProps, 'postId' | 'onOpenDiscussion' | 'onToast' | 'onRevealInput'>;

/** The newest comments under a lesson's post. Give every lesson its own card by `key`. */
export function RealDiscussionCard({ postId, ...handlers }: Props) {
  // Taken out for the card's own use, while `handlers` stays whole to be spread into the comments.
  const { onOpenDiscussion, onToast, onRevealInput } = handlers;
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);
  const { comments, isLoading, hasFailed } = useRozadComments(postId, null, isRozadInitialized);
  // Read apart from the comments, because the card shows six at most and the head gives the number
  // for the whole post.
  const count = useRozadPostCommentCount(postId, isRozadInitialized);
  // Not tied to `postId`: if the card were reused for another lesson, an id from the previous one
  // would stay behind here.
  const [replyingTo, setReplyingTo] = useState<string>();

  async function send(text: string) {
    const isSent = await postComment(postId, text);
    // There is no field to close here, as the one for new comments stays at the foot of the card.
    if (!isSent) onToast?.('Could not post your comment. Please try again.');
    return isSent;
  }

  // Has to come before the loading check: a connection that is unavailable may not be initialized
  // either, and would then show the spinner without a way to try again. A failed read gives way to
  // comments already at hand, but an unavailable connection replaces them.
  if (isRozadUnavailable || (hasFailed && !comments.length))
    return (
      <Frame count={count}>
        <Text style={styles.line}>{"Couldn't load comments right now."}</Text>
        <Button label="Try again" onPress={retryRozadConnection} />
      </Frame>
    );
  // Loading again with comments on show leaves them in place; the spinner is for an empty card.
  if (!isRozadInitialized || (isLoading && !comments.length))
    return (
      <Frame count={count}>
        <ActivityIndicator aria-label="Loading comments" color={palette.faceCmtTime} style={styles.wait} />
      </Frame>
    );
  // With nine comments the first six appear, and the button below leads to the others. With none,
  // the invitation stands above the same button and field.
  return (
    <Frame count={count}>
      {comments.length === 0 && <Text style={styles.line}>Be the first to share your thoughts</Text>}
      {comments.slice(0, SHOWN).map((comment) => (
        <LiveComment
          key={comment.id}
          {...handlers}
          comment={comment}
          postId={postId}
          replyingTo={replyingTo}
          onReplyTo={setReplyingTo}
        />
      ))}
      <Button label="Open full discussion" onPress={() => onOpenDiscussion?.(postId)} />
      <MessageField placeholder="Add a comment…" onSend={send} onRevealInput={onRevealInput} />
    </Frame>
  );
}

type MockProps = {
  comments: SeedComment[];
  /**
   * Takes no post id, unlike the real card's handler, since there is no post to open.
   */
  onOpenDiscussion?: () => void;
  onRevealInput: (distance: number) => void;
};

/** Of a card without a lesson: replies stay here. */
export function MockDiscussionCard({ comments, onOpenDiscussion, onRevealInput }: MockProps) {
  // Follows the layout of the real card with two differences: the heart is a plain picture that
  // can't be pressed, and the replies written here are listed under their comment.
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The position in `comments` serves as the id. It names the right comment as long as the list
  // keeps its order, and the same goes for `to` in the replies.
  const [replyingTo, setReplyingTo] = useState<number>();
  // One list for the whole card, filtered by `to` under each comment. It lives as long as the card
  // is mounted.
  const [replies, setReplies] = useState<{ to: number; text: string }[]>([]);
  return (
    <Frame count={comments.length}>
      {comments.slice(0, SHOWN).map((comment, index) => (
        <View key={index} style={styles.comment}>
          <Avatar name={comment.name} color={comment.color} />
          <View style={styles.words}>
            <CommentBody comment={comment}>
              <View style={styles.likes}>
                <HeartIcon size={13} color={palette.faceCmtTime} />
                <Text style={styles.likeCount}>{comment.likes}</Text>
              </View>
              <TextAction
                label="Reply"
                onPress={() => setReplyingTo(replyingTo === index ? undefined : index)}
              />
            </CommentBody>
            {replies
              .filter(({ to }) => to === index)
              .map(({ text }, position) => (
                <View key={position} style={styles.reply}>
                  <Avatar name="You" letters="You" color={COLORS_V2.blue} size={26} />
                  <CommentBody comment={{ name: 'You', time: 'now', text, likes: 0 }} />
                </View>
              ))}
            {replyingTo === index && (
              <PlayerReplyBox
                firstName={firstNameOf(comment.name)}
                onRevealInput={onRevealInput}
                onSend={(text) => {
                  // Appended to a copy, so replies to one comment appear in the order they were
                  // written.
                  setReplies([...replies, { to: index, text }]);
                  // Closes the field, and the reply shows up in its place.
                  setReplyingTo(undefined);
                  return true;
                }}
              />
            )}
          </View>
        </View>
      ))}
      <Button label="Open full discussion" onPress={() => onOpenDiscussion?.()} />
      {/* There is nobody to send it to. */}
      <MessageField placeholder="Add a comment…" onSend={() => false} onRevealInput={onRevealInput} />
    </Frame>
  );
}

/**
 * Shared by both cards and built from the palette, so the colours follow the theme. `likeCount`
 * has the colour of a comment that isn't liked: the mock card leaves it so, while `LiveComment`
 * lays the current like colour over it. `words` takes the width left beside the avatar, and the
 * reply field sits inside it, in line with the text.
 */
const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginBottom: 6 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.playerSheetHeadBold },
  count: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.playerCardEyebrow },
  line: {
    marginVertical: 18,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    textAlign: 'center',
    color: palette.playerDiscussText,
  },
  wait: { marginVertical: 28 },
  comment: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: palette.playerTakeBorder,
  },
  words: { flex: 1, gap: 10 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  likeCount: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: palette.faceCmtTime },
  reply: {
    flexDirection: 'row',
    gap: 10,
    paddingLeft: 12,
    borderLeftWidth: 2,
    borderLeftColor: palette.playerTakeBorder,
  },
  button: {
    height: 46,
    marginVertical: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 23,
    borderColor: palette.playerDiscussBorder,
    backgroundColor: palette.playerDiscussBg,
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: palette.playerDiscussText },
}));
