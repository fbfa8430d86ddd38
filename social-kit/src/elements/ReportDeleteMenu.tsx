/*
 * Offers edit, report and delete for a post or comment in a bottom sheet, with the rows chosen by
 * `isOwn` and `canDelete`. Reporting is handled here, down to the message about its outcome, while
 * editing and deleting are handed to the caller. Each action closes the sheet before anything else
 * is shown, and deleting asks for a yes first.
 */
import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/device/dialogs';
import { Shimmer } from '@/device/shimmer/Shimmer';
import { reportTargetById, unReportTargetById, useIsReported } from '../data/reports';
import { sayRefused } from '../data/sayRefused';
import { store } from '../store/store';
import { Sheet } from './Sheet';
import { SheetRow } from './SheetRow';

/**
 * The keys are also the `type` passed to the report functions and `useIsReported`, so a new key
 * has to be one that those accept.
 */
const words = {
  post: {
    name: 'Post',
    question: 'Delete this post',
    warning: "This post will be permanently deleted. You'll no longer see and find this post",
  },
  comment: {
    name: 'Comment',
    question: 'Delete this comment',
    warning: 'This comment will be permanently deleted.',
  },
} as const;

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /** What the menu belongs to. A reply is a comment. */
  type: keyof typeof words;
  id: string;
  /** Its author edits it; everybody else may report it. */
  isOwn: boolean;
  /** Besides the author: whoever moderates the community. */
  canDelete?: boolean;
  onEdit: () => void;
  /** After the member has said yes. */
  onDelete: () => void;
};

/** The menu of a post, a comment or a reply. */
export function ReportDeleteMenu({ isOpen, onClose, type, id, isOwn, canDelete, onEdit, onDelete }: Props) {
  // The id is given only while the menu is open on somebody else's record; a list with many closed
  // menus thus has nothing to look up.
  const { state, data: isReported } = useIsReported(type, isOpen && !isOwn ? id : undefined);
  const { name, question, warning } = words[type];

  // A rejection becomes false, so a thrown error and a plain refusal both end in `sayRefused`.
  async function changeReport() {
    const change = isReported ? unReportTargetById : reportTargetById;
    const hasDone = await change(type, id).catch(() => false);
    // The menu closes first: a message would lie dimmed behind it.
    onClose();
    // `isReported` is still the value from the render in which the row was pressed, so the words
    // fit the change that was made: true ran `unReportTargetById` and gives "Post unreported",
    // even if the hook has updated since.
    const toastMessage = `${name} ${isReported ? 'unreported' : 'reported'}`;
    if (hasDone) store.ui.showToastMessage({ toastMessage, isSuccessToast: true });
    else sayRefused();
  }

  // `onDelete` hangs on the Delete button alone; Cancel leaves the record as it is, with the menu
  // already closed.
  function askToDelete() {
    onClose();
    showAlert(question, warning, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Delete', style: 'destructive', onPress: onDelete },
    ]);
  }

  return (
    <Sheet isOpen={isOpen} onClose={onClose} label={`${name} menu`}>
      {isOwn && (
        <SheetRow
          icon="editIcon"
          label={` Edit ${name}`}
          onPress={() => {
            // Closes first, so that whatever `onEdit` opens doesn't come up under the sheet.
            onClose();
            onEdit();
          }}
        />
      )}
      {!isOwn && state === 'loading' && (
        <View style={styles.waiting}>
          <Shimmer style={styles.bar} />
        </View>
      )}
      {!isOwn && state !== 'loading' && (
        <SheetRow
          icon="reportOutLine"
          label={`${isReported ? 'Unreport' : 'Report'} ${name.toLowerCase()}`}
          onPress={() => void changeReport()}
        />
      )}
      {(isOwn || canDelete) && (
        <SheetRow icon="deleteIcon" label={` Delete ${name}`} isDanger onPress={askToDelete} />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 20 },
  bar: { height: 20 },
});
