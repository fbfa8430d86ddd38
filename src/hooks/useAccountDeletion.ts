/*
 * Gives a screen one function that leads the member through two alerts to the deletion of the
 * account. Each step hangs on a button of the one before: Continue opens the second alert, and
 * Delete there starts the request. Cancel at either point leaves everything as it was.
 */
import { use } from 'react';

import { deleteUser } from '@/api/account';
import { resetDeepLinkCampaignFromStorage } from '@/api/profile/linkCampaign';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AuthContext } from '@/contexts/AuthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { showAlert } from '@/device/dialogs';

/** Asks twice, deletes the account, and signs out. A failure is told, and the member stays signed in. */
export function useAccountDeletion() {
  const { getUserDetails } = use(ProfileContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { logout } = use(AuthContext);

  async function deleteAccount() {
    // Read at the time of the press, not when the hook was drawn. The request needs the email, so
    // without one it ends here, before the indicator is shown.
    const email = getUserDetails()?.email;
    if (!email) {
      showAlert(
        'Account not deleted',
        'Your account has no email address to confirm the deletion with. Please write to us through Help & support.',
      );
      return;
    }
    setIsLoading(true);
    // The indicator is taken away however the request ends, and before either of the alerts below
    // appears.
    const error = await deleteUser(email).finally(() => setIsLoading(false));
    if (error) {
      showAlert(
        'Account not deleted',
        'We could not delete your account. Check your connection and try again.',
      );
      return;
    }
    // Reached only after a deletion that gave no error. Nothing waits for it, so the alert comes
    // at once.
    void resetDeepLinkCampaignFromStorage();
    showAlert('Account deleted', 'Your account has been successfully deleted. You will be logged out.', [
      { text: 'OK', onPress: () => void logout() },
    ]);
  }

  const confirm = () =>
    showAlert(
      'Delete account confirmation',
      'Are you sure you want to permanently delete your account? This action cannot be undone.',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Delete', style: 'destructive', onPress: () => void deleteAccount() },
      ],
    );

  return () =>
    showAlert(
      'Delete account',
      'Your account will be permanently deleted and you will no longer be able to access your data.',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Continue', onPress: confirm },
      ],
    );
}
