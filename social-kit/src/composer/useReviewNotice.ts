import { showAlert } from '@/device/dialogs';
import { useTerms } from '../configuration/terms';

/** Tells that what was written waits for a moderator, then goes on. */
export function useReviewNotice() {
  const { lower } = useTerms();
  return (goOn: () => void) =>
    showAlert(
      'Post submitted',
      `Your post has been submitted to the pending list. It will be reviewed by ${lower.community} moderator`,
      [{ text: 'OK', onPress: goOn }],
    );
}
