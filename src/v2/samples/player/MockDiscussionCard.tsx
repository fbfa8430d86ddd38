/*
 * Shows the first few comments with their likes and lets the reader answer each of them in place.
 * Pressing Reply opens one reply box beneath that comment; sending adds the text to local state
 * and closes the box, after which the reply is drawn under its comment as written by "You".
 * Comments, the open box and the replies are all tied together by the comment's index, so the list
 * must keep its order while the card is mounted.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { HeartIcon } from '@/theme/icons/LineIcons';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { MessageField } from '@/v2/components/MessageField';
import { firstNameOf } from '@/v2/lib/rozadComments';
import type { SeedComment } from '@/v2/lib/sessionCards';
import { DiscussionFrame } from '@/v2/player/DiscussionFrame';
import { useDiscussionStyles } from '@/v2/player/discussionStyles';
import { PlayerReplyBox } from '@/v2/player/PlayerReplyBox';
import { SHOWN_COMMENTS } from '@/v2/player/RealDiscussionCard';
import { COLORS_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  comments: SeedComment[];
  onOpenDiscussion?: () => void;
  onRevealInput: (distance: number) => void;
};

/** Of a card without a lesson: replies stay here. */
export function MockDiscussionCard({ comments, onOpenDiscussion, onRevealInput }: Props) {
  const styles = useDiscussionStyles();
  const { palette } = useV2Theme();
  // The index of the comment whose box is open, or undefined for none. Index 0 is a real value, so
  // it has to be compared with `===` and not tested for truth. A single number also means that
  // opening one box closes another.
  const [replyingTo, setReplyingTo] = useState<number>();
  // One flat list for all comments, in the order of sending; each comment filters out its own by
  // `to`.
  const [replies, setReplies] = useState<{ to: number; text: string }[]>([]);

  // Takes the comment's index first and returns the handler for its box, so the box needs to know
  // only the text.
  const replyTo = (to: number) => (text: string) => {
    setReplies([...replies, { to, text }]);
    setReplyingTo(undefined);
    // Reports the text as taken, unlike the field at the foot, whose handler answers false.
    return true;
  };

  return (
    <DiscussionFrame
      count={comments.length}
      action={{ label: 'Open full discussion', onPress: () => onOpenDiscussion?.() }}
      // There is nobody to send it to.
      foot={<MessageField placeholder="Add a comment…" onSend={() => false} onRevealInput={onRevealInput} />}
    >
      {comments.slice(0, SHOWN_COMMENTS).map((comment, index) => (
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
                  <CommentBody comment={{ name: 'You', time: 'now', text }} />
                </View>
              ))}
            {replyingTo === index && (
              <PlayerReplyBox
                firstName={firstNameOf(comment.name)}
                onSend={replyTo(index)}
                onRevealInput={onRevealInput}
              />
            )}
          </View>
        </View>
      ))}
    </DiscussionFrame>
  );
}
