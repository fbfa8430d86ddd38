/*
 * Draws a scrolling list of given comments, lets the member answer them in place, and keeps those
 * answers in component state. Comments and replies are tied together by the comment's index: the
 * Reply action stores it, the field below that comment sends with it, and the list picks its
 * replies by it. The given comments must therefore keep their order while the component is
 * mounted. Unmounting discards the replies.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { FadeMask } from '@/device/fadeMask/FadeMask';
import { HeartIcon } from '@/theme/icons/LineIcons';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { MessageField } from '@/v2/components/MessageField';
import { firstNameOf } from '@/v2/lib/rozadComments';
import type { SeedComment } from '@/v2/lib/sessionCards';
import { COLORS_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCommentStyles } from '@/v2/feed/cards/commentStyles';

/**
 * Both message fields, the one for a reply and the one at the bottom, get the same onRevealInput.
 */
type Props = { comments: SeedComment[]; onRevealInput?: (distance: number) => void };

/** The comments of a card without a lesson. Nothing of it leaves the screen. */
export function SeedComments({ comments, onRevealInput }: Props) {
  const styles = useCommentStyles();
  const { palette } = useV2Theme();
  // One flat list for all comments, where "to" is the index of the comment answered. Replies are
  // only ever appended, so their position below a comment is a stable key and they stand in the
  // order they were sent.
  const [replies, setReplies] = useState<{ to: number; text: string }[]>([]);
  // Holds one index, so at most one reply field is open. Compare it with ===, since 0 is the first
  // comment and undefined means closed; pressing Reply on the open one closes it.
  const [replyingTo, setReplyingTo] = useState<number>();

  return (
    <>
      <FadeMask top={8} bottom={18} style={styles.list}>
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {comments.length === 0 && (
            <View style={styles.middle}>
              <Text style={styles.line}>No comments yet. Be the first to share your thoughts.</Text>
            </View>
          )}
          {comments.map((comment, index) => (
            <View key={index} style={styles.box}>
              <View style={styles.comment}>
                <Avatar {...comment} />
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
              </View>
              {replies
                .filter(({ to }) => to === index)
                .map(({ text }, position) => (
                  <View key={position} style={[styles.comment, styles.below]}>
                    <Avatar name="You" letters="You" color={COLORS_V2.blue} size={26} />
                    <CommentBody comment={{ name: 'You', time: 'now', text }} />
                  </View>
                ))}
              {replyingTo === index && (
                <View style={styles.replyBox}>
                  <MessageField
                    small
                    autoFocus
                    placeholder={`Reply to ${firstNameOf(comment.name)}…`}
                    onSend={(text) => {
                      // Copies the list, as React would skip the render if the same array were set
                      // again.
                      setReplies([...replies, { to: index, text }]);
                      // Takes the reply field off the screen, so the new reply stands where the
                      // field was.
                      setReplyingTo(undefined);
                      return true;
                    }}
                    onRevealInput={onRevealInput}
                  />
                </View>
              )}
            </View>
          ))}
        </ScrollView>
      </FadeMask>
      {/* There is nobody to send it to. */}
      <MessageField placeholder="Add a comment…" onSend={() => false} onRevealInput={onRevealInput} />
    </>
  );
}
