import { useState } from 'react';
import { Modal, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Comment } from 'social-client/types';

import { useSystemBack } from '@/device/back';
import { showAlert } from '@/device/dialogs';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { isBlockedWord } from '../data/blockedWord';
import { editComment } from '../data/comments';
import { useDraft } from '../data/drafts';
import { CloseIcon } from '../elements/icons';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = { visible: boolean; onClose: () => void; commentDetail: Comment };

/** Changes a comment's text. What was typed stays for the next time, also when the page is closed. */
export function EditCommentModal({ visible, onClose, commentDetail }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  const { top } = useSafeAreaInsets();
  const { commentId, data, metadata } = commentDetail;
  const stored = { text: data.text, mentions: metadata.mentioned ?? [] };
  const { draft, change, discard } = useDraft(`editComment/${commentId}`, stored);
  const [isSaving, setSaving] = useState(false);
  const canSave = !!draft.text && draft.text !== data.text && !isSaving;
  useSystemBack(onClose, visible);

  async function save() {
    setSaving(true);
    try {
      await editComment(commentId, draft.text, draft.mentions);
      discard();
      onClose();
    } catch (error) {
      if (!isBlockedWord(error)) showAlert('', "Your comment wasn't saved. Please try again.");
    }
    setSaving(false);
  }

  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose} aria-label="Edit Comment">
      <KeyboardRoom style={[styles.page, { paddingTop: Math.max(top, 12) }]}>
        <View style={styles.head}>
          <Pressable role="button" aria-label="Close" hitSlop={8} onPress={onClose} style={styles.side}>
            <CloseIcon color={base} width={17} height={17} />
          </Pressable>
          <Text role="heading" aria-level={1} style={styles.title}>
            Edit Comment
          </Text>
          <Pressable
            role="button"
            disabled={!canSave}
            hitSlop={8}
            onPress={() => void save()}
            style={styles.side}
          >
            <Text style={[styles.save, !canSave && styles.disabled]}>Save</Text>
          </Pressable>
        </View>
        <RozadMentionInput
          autoFocus
          multiline
          isBottomMentionSuggestionsRender
          value={draft}
          onChange={change}
          placeholder="What's going on..."
          containerStyle={styles.frame}
        />
      </KeyboardRoom>
    </Modal>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8, paddingHorizontal: 8 },
  side: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontFamily: FONTS.semibold, fontSize: 17, textAlign: 'center', color: colors.base },
  save: { fontFamily: FONTS.semibold, fontSize: 17, color: colors.primary },
  disabled: { color: colors.baseShade2 },
  frame: { borderWidth: 0 },
}));
