/*
 * Edits a post in a modal: the text can be changed and attached media removed, but not added.
 * `useEditedPost` holds the form and saves it; this component decides when the modal may close.
 * The header's button, the modal's own close request and the system's back all use the same
 * `close`, so unsaved changes are treated alike on each way out.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { MediaTiles } from '../composer/MediaTiles';
import { useEditedPost } from '../composer/useEditedPost';
import { askToDiscardChanges } from '../elements/askToDiscard';
import { FormHeader } from '../elements/FormHeader';
import type { FormattedPost } from '../store/formattedPost';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { themed } from '../theme/themed';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** As it was when the editor was opened. */
  postDetail: FormattedPost;
  /** The post's community, when it is private. */
  privateCommunityId?: string;
};

/** Changes a post's text from its own page, and takes away what it carries. */
export function EditPostModal({ visible, onClose, postDetail, privateCommunityId }: Props) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { form, isLoading, save } = useEditedPost(postDetail, 'modal');
  const { body, media, isWhole, isSending } = form;

  // Runs once the member agrees to lose the changes. The form is discarded before `onClose`, after
  // which the parent may unmount the editor.
  function leave() {
    form.discard();
    onClose();
  }
  // Asks just when there is something to lose. An unchanged form closes at once, and so does one
  // that is being sent: the save is already under way, and `discard` is not called on it.
  const close = form.isChanged && !isSending ? () => askToDiscardChanges('post', leave) : onClose;
  // `visible` goes along so that the handler can depend on the modal being shown.
  useSystemBack(close, visible);

  // Closes after a save that succeeded. Otherwise the modal stays open with the member's text,
  // ready for another try.
  async function submit() {
    if (await save()) onClose();
  }
  // Saving needs the post loaded and the form whole. While it is being sent, the text cannot be
  // edited nor media removed, so what is on screen does not drift from what was sent.
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={close} aria-label="Edit Post">
      <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
        <FormHeader
          title="Edit Post"
          onClose={close}
          action={{
            label: 'Save',
            onPress: () => void submit(),
            disabled: isLoading || !isWhole,
            isBusy: isSending,
          }}
        />
        <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
          <RozadMentionInput
            multiline
            isBottomMentionSuggestionsRender
            minHeight={120}
            privateCommunityId={privateCommunityId}
            value={body}
            onChange={form.setBody}
            editable={!isSending}
            placeholder="What's going on...?"
            containerStyle={styles.field}
          />
          <MediaTiles items={media} canRemove={!isSending} onRemove={form.remove} />
        </KeyboardScroll>
      </KeyboardRoom>
    </Modal>
  );
}

/**
 * The negative margin takes back most of the form's padding: 16 less 14 leaves the field 2 from
 * the form's edge.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  form: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16 },
  field: { marginHorizontal: -14, borderWidth: 0 },
}));
