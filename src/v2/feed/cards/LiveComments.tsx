/*
 * Shows the discussion of a post in one of three views: a message with a retry button, a spinner,
 * or the comments with an input field below them. `useLessonDiscussion` supplies the state, the
 * comments and the paging. Its whole result is passed on to the rows and the field, so they all
 * work on the same discussion.
 */
import { ActivityIndicator, Pressable, ScrollView, Text, View } from 'react-native';

import { FadeMask } from '@/device/fadeMask/FadeMask';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { TextAction } from '@/v2/components/CommentBody';
import { DiscussionField } from '@/v2/components/DiscussionField';
import { useLessonDiscussion } from '@/v2/components/useLessonDiscussion';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCommentStyles } from './commentStyles';
import { LiveCommentRow } from './LiveCommentRow';

/**
 * `visible` hides nothing here; it is only handed to the discussion hook.
 */
type Props = { postId: string; visible: boolean; onRevealInput?: (distance: number) => void };

export function LiveComments({ postId, visible, onRevealInput }: Props) {
  const styles = useCommentStyles();
  const { palette } = useV2Theme();
  const discussion = useLessonDiscussion(postId, visible);
  const { state, comments, hasNextPage, loadMore, retry } = discussion;

  // The hooks above have to run before this first return, since React needs the same hooks in each
  // render. The input field isn't mounted while the state is failed or loading.
  if (state === 'failed')
    return (
      <View style={styles.middle}>
        <LiveText style={styles.line}>{"Couldn't load comments right now."}</LiveText>
        <Pressable role="button" onPress={retry} style={styles.button}>
          <Text style={styles.buttonText}>Try again</Text>
        </Pressable>
      </View>
    );

  // With both early returns passed, an empty `comments` below means a thread without comments, not
  // one that is still loading.
  if (state === 'loading')
    return (
      <View style={styles.middle}>
        <ActivityIndicator aria-label="Loading comments" color={palette.faceCmtTime} />
      </View>
    );

  // The input field stands outside the scroll view, so it stays in place while the comments move.
  // `keyboardShouldPersistTaps="handled"` lets a button in a row take a press while the keyboard
  // is open; otherwise the first tap would only close the keyboard.
  return (
    <>
      <FadeMask top={8} bottom={18} style={styles.list}>
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {comments.map((comment) => (
            <LiveCommentRow
              key={comment.id}
              discussion={discussion}
              comment={comment}
              onRevealInput={onRevealInput}
            />
          ))}
          {comments.length === 0 && (
            <View style={styles.middle}>
              <BalancedText style={styles.line}>
                No comments yet. Be the first to share your thoughts.
              </BalancedText>
            </View>
          )}
          {hasNextPage && (
            <View style={styles.more}>
              <TextAction label="Load more comments" onPress={loadMore} />
            </View>
          )}
        </ScrollView>
      </FadeMask>
      <DiscussionField discussion={discussion} onRevealInput={onRevealInput} />
    </>
  );
}
