/*
 * Builds the alert shown before changes are thrown away. The callback hangs on the destructive
 * button alone, so choosing to keep editing calls nothing of the caller's.
 */
import { showAlert } from '@/device/dialogs';

type Question = { title: string; text: string };

export const askToDiscard = ({ title, text }: Question, discard: () => void) =>
  showAlert(title, text, [
    { text: 'Keep Editing', style: 'cancel' },
    { text: 'Discard', style: 'destructive', onPress: discard },
  ]);

/** Before somebody leaves what was changed, but not saved. */
export const askToDiscardChanges = (what: 'post' | 'comment', discard: () => void) =>
  askToDiscard({ title: 'Discard your changes', text: `The ${what} will stay as it was.` }, discard);
