import { use, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text, View } from 'react-native';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { ToastContext } from '@/contexts/ToastContext';
import { FadeMask } from '@/device/fadeMask/FadeMask';
import { useKeptTexts } from '@/hooks/useKeptTexts';
import { TextAction } from '@/v2/components/CommentBody';
import { MessageField } from '@/v2/components/MessageField';
import { postComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCommentStyles } from './commentStyles';
import { LiveCommentRow } from './LiveCommentRow';

type Props = { postId: string; visible: boolean; onRevealInput?: (distance: number) => void };

export function LiveComments({ postId, visible, onRevealInput }: Props) {
  const styles = useCommentStyles();
  const { palette } = useV2Theme();
  const { showToast } = use(ToastContext);
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);
  const { comments, isLoading, hasFailed, hasNextPage, loadMore } = useRozadComments(
    postId,
    null,
    visible && isRozadInitialized,
  );
  const kept = useKeptTexts();
  const field = `comment/${postId}`;
  const [begun] = useState(() => kept.read(field));

  async function send(text: string) {
    const isSent = await postComment(postId, text);
    if (isSent) kept.taken(field, text);
    else showToast('Could not post your comment. Please try again.');
    return isSent;
  }

  if (isRozadUnavailable || (hasFailed && comments.length === 0))
    return (
      <View style={styles.middle}>
        <Text style={styles.line}>{"Couldn't load comments right now."}</Text>
        <Pressable role="button" onPress={retryRozadConnection} style={styles.button}>
          <Text style={styles.buttonText}>Try again</Text>
        </Pressable>
      </View>
    );

  if (!isRozadInitialized || isLoading)
    return (
      <View style={styles.middle}>
        <ActivityIndicator aria-label="Loading comments" color={palette.faceCmtTime} />
      </View>
    );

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
              postId={postId}
              comment={comment}
              onRevealInput={onRevealInput}
            />
          ))}
          {comments.length === 0 && (
            <View style={styles.middle}>
              <Text style={styles.line}>No comments yet. Be the first to share your thoughts.</Text>
            </View>
          )}
          {hasNextPage && (
            <View style={styles.more}>
              <TextAction label="Load more comments" onPress={loadMore} />
            </View>
          )}
        </ScrollView>
      </FadeMask>
      <MessageField
        placeholder="Add a comment…"
        initialText={begun}
        onSend={send}
        onType={(typed) => kept.keep(field, typed)}
        onRevealInput={onRevealInput}
      />
    </>
  );
}
