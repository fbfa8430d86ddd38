/** The calls of the sign-in service, with its codes turned into the application's errors. None of them throws. */
import {
  createAccount,
  linkToCurrentUser,
  sendPasswordReset,
  signInWithEmail,
  signInWithSocialCredential,
  signOut,
  type AuthCredential,
  type SignedInUser,
} from '@/services/auth';
import { writesSettled } from '@/services/documents';
import type { Failure } from '@/services/failure';
import type { ProjectErrorCode } from '@/utils/errorMessages';
import { getProjectErrorForCode, getProjectErrorFromRawError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

type Answer = Promise<SignedInUser | undefined | ProjectError>;

/** For each code of Firebase, ours and a line for the log. */
type Codes = Record<string, [code: ProjectErrorCode, line?: string]>;

const EXISTS: Codes = {
  'auth/account-exists-with-different-credential': [
    'authExistingAccount',
    'An account already exists with the same email address but different sign-in credentials.',
  ],
};
const INVALID: Codes = { 'auth/invalid-email': ['signupInvalidEmail', 'That email address is invalid!'] };

function asProjectError(error: unknown, codes: Codes): ProjectError {
  const known = codes[(error as Failure).code ?? ''];
  if (!known) return getProjectErrorFromRawError(error);
  if (known[1]) log(known[1]);
  return getProjectErrorForCode(known[0]);
}

export async function signupWithEmail(email: string, password: string): Answer {
  if (!email || !password) return getProjectErrorForCode('invalidSignUpCredentials', 'signupWithEmail');
  try {
    return await createAccount(email, password);
  } catch (error) {
    return asProjectError(error, {
      'auth/email-already-in-use': ['signupEmailInUse', 'That email address is already in use!'],
      ...EXISTS,
      ...INVALID,
    });
  }
}

export async function loginWithEmail(email: string, password: string): Answer {
  if (!email || !password) return getProjectErrorForCode('invalidLoginCredentials');
  try {
    return await signInWithEmail(email, password);
  } catch (error) {
    const codes: Codes = {
      ...INVALID,
      ...EXISTS,
      'auth/user-not-found': ['loginUserNotFound', 'User not found!'],
      'auth/wrong-password': ['loginWrongPassword', 'Wrong password!'],
      'auth/invalid-credential': ['loginWrongPassword', 'Invalid credentials!'],
    };
    const { code = '', message } = error as Failure;
    if (!codes[code]) log('[AUTH] loginWithEmail unhandled error — code:', code, 'message:', message);
    return asProjectError(error, codes);
  }
}

/** Makes the account when the credential is new. */
export async function socialSignIn(credential: AuthCredential): Answer {
  try {
    return await signInWithSocialCredential(credential);
  } catch (error) {
    return asProjectError(error, {
      'auth/account-exists-with-different-credential': ['authExistingAccount'],
    });
  }
}

/** False without a credential; an error when it can't be linked to whoever is signed in. */
export async function socialAccountLinking(credential?: AuthCredential): Promise<boolean | ProjectError> {
  if (!credential) return false;
  try {
    return (await linkToCurrentUser(credential)) || getProjectErrorForCode('authInvalidLinkCredential');
  } catch (error) {
    return asProjectError(error, {
      'auth/invalid-credential': ['authInvalidCredential'],
      'auth/credential-already-in-use': ['authCredentialInUse'],
    });
  }
}

/**
 * Known and unknown addresses get the same answer, nothing. An error only says that the request did not reach
 * the service.
 */
export async function sendPasswordRecoverEmail(email: string): Promise<ProjectError | undefined> {
  try {
    await sendPasswordReset(email);
  } catch (error) {
    const { kind, code } = error as Failure;
    if (kind === 'offline') return getProjectErrorFromRawError(error);
    if (kind !== 'refused') return getProjectErrorForCode('genericTryAgain', code ?? kind);
  }
  return undefined;
}

/** Writes still under way go out first; those that can't stay on the device for the same member. */
export async function firebaseLogout(): Promise<void> {
  try {
    await signOut(writesSettled(1000));
  } catch (error) {
    log('[firebaseLogout] Error:', error);
  }
}
