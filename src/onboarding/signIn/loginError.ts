/*
 * Turns the error of a failed e-mail login into one dialog, chosen by the error's code and by the
 * last method used on the device. The buttons call the functions in `Ways`, so the caller decides
 * where they lead.
 */
import type { SignInMethod } from '@/contexts/AuthContext';
import { showAlert } from '@/device/dialogs';
import type { DialogButton } from '@/device/dialogs/types';
import type { ProjectError } from '@/utils/errors';

type Ways = {
  createAccount: () => void;
  resetPassword: () => void;
  socialLogin: (method: SignInMethod) => void;
};

/** Tells why a sign-in by e-mail failed, and offers what may help. */
export function showLoginError(
  { code, message }: ProjectError,
  lastMethod: SignInMethod | undefined,
  { createAccount, resetPassword, socialLogin }: Ways,
) {
  const ok: DialogButton = { text: 'OK', style: 'cancel' };
  if (code === 'loginUserNotFound') {
    showAlert('Login Error', 'No Kelo account found with this email.', [
      ok,
      { text: 'Create account', onPress: createAccount },
    ]);
    return;
  }
  // Any code without advice of its own shows the error's message and no custom buttons.
  if (code !== 'loginWrongPassword') {
    showAlert('Login Error', message);
    return;
  }
  const buttons = [ok, { text: 'Reset password', onPress: resetPassword }];
  // No other provider is known here, so the text names them all. With "Google" the dialog below
  // adds "Continue with Google" instead.
  if (!lastMethod || lastMethod === 'Email and password') {
    showAlert(
      'Login Error',
      'The email or password is incorrect. If you signed up with Apple, Google or Facebook, use that button instead, or reset your password.',
      buttons,
    );
    return;
  }
  showAlert(
    'Login Error',
    `The email or password is incorrect. Last time you signed in with ${lastMethod} on this device.`,
    [...buttons, { text: `Continue with ${lastMethod}`, onPress: () => socialLogin(lastMethod) }],
  );
}
