/*
 * Edits the text and mentions of an existing comment on a page of its own. `useForm` holds the
 * draft under a key made from the comment's id and `editedAt`, beginning with the stored words.
 * The header's button, the system's back and the modal's own request all go through `close`, which
 * asks before changes are lost, while `save` closes the page only after success.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Comment } from 'social-client/types';

import { useSystemBack } from '@/device/back';
import { showAlert } from '@/device/dialogs';
import { Modal } from '@/device/modal/Modal';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { isBlockedWord } from '../data/blockedWord';
import { editComment } from '../data/comments';
import { idIfPrivate, useCommunity } from '../data/communities';
import { editOf } from '../data/drafts';
import { useForm } from '../data/useForm';
import { askToDiscardChanges } from '../elements/askToDiscard';
import { FormHeader } from '../elements/FormHeader';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { themed } from '../theme/themed';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** As it was when the editor was opened. */
  commentDetail: Comment;
};

/** Changes a comment's text. What was typed stays until it is saved or discarded, also when the page is closed. */
export function EditCommentModal({ visible, onClose, commentDetail }: Props) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { commentId, data, metadata, editedAt, targetType, targetId } = commentDetail;
  // Needed only for the mention input, which is given the community's id if that is private. A
  // comment elsewhere asks for no community.
  const { community } = useCommunity(targetType === 'community' ? targetId : undefined);
  const stored = { text: data.text, mentions: metadata.mentioned ?? [] };
  const { draft, change, isSending, send, discard } = useForm(
    editOf(`comment/${commentId}`, editedAt),
    stored,
  );
  // Only the words count: as long as they equal the stored ones, Save is disabled and closing asks
  // nothing.
  const isChanged = draft.text !== data.text;

  // The draft has to be discarded as well as the page closed, or the abandoned words would still
  // be there at the next opening.
  function leave() {
    discard();
    onClose();
  }
  // While a save is on its way, closing neither asks nor discards: the request runs on, and the
  // draft isn't thrown away from here should it fail.
  const close = isChanged && !isSending ? () => askToDiscardChanges('comment', leave) : onClose;
  useSystemBack(close, visible);

  // A result that is unset means failure and leaves the page open with the draft in it. An error
  // for a blocked word raises no alert here; others do.
  async function save() {
    const edited = await send(
      ({ text, mentions }) => editComment(commentId, text, mentions),
      (error) => {
        if (!isBlockedWord(error)) showAlert('', "Your comment wasn't saved. Please try again.");
      },
    );
    if (edited) onClose();
  }

  return (
    <Modal visible={visible} animationType="slide" onRequestClose={close} aria-label="Edit Comment">
      <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
        <FormHeader
          title="Edit Comment"
          onClose={close}
          action={{
            label: 'Save',
            onPress: () => void save(),
            disabled: !draft.text || !isChanged,
            isBusy: isSending,
          }}
        />
        <RozadMentionInput
          autoFocus
          multiline
          isBottomMentionSuggestionsRender
          minHeight={120}
          privateCommunityId={idIfPrivate(community)}
          value={draft}
          onChange={change}
          editable={!isSending}
          placeholder="What's going on..."
          containerStyle={styles.frame}
        />
      </KeyboardRoom>
    </Modal>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  frame: { borderWidth: 0 },
}));
