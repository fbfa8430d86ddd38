/*
 * Checks how `createSocialLogin` treats each kind of result, with the dialogs replaced by a mock.
 * `setUp` makes every provider give the same prepared answer, and the tests then read the latest
 * dialog with `lastAlert` and go on through it with `press`. What counts is which callback ran and
 * what became of the pending credential.
 */
import type { Profile } from '@/api/profile/types';
import type { AccountLinkRequest, SignInMethod, SocialSignInResult } from '@/contexts/AuthContext';
import { showAlert } from '@/device/dialogs';
import type { DialogButton } from '@/device/dialogs/types';
import { getProjectErrorForCode } from '@/utils/errors';
import { createSocialLogin } from './createSocialLogin';

// Jest hoists this above the imports, so `createSocialLogin` gets the mocked `showAlert` as well.
jest.mock('@/device/dialogs', () => ({ showAlert: jest.fn() }));

const alerts = jest.mocked(showAlert);
const lastAlert = () => {
  // Throws when no dialog was shown. The default covers alerts that have only a title and a text.
  const [title, text, buttons = []] = alerts.mock.calls.at(-1)!;
  return { title, text, names: buttons.map((button: DialogButton) => button.text), buttons };
};
/**
 * A name that is not among the buttons does nothing here, so the mistake shows only in the
 * expectation that follows.
 */
const press = (name: string) =>
  lastAlert()
    .buttons.find(({ text }) => text === name)
    ?.onPress?.();

const credential = { credential: {}, providerId: 'facebook.com', email: 'felix.amberdon@example.com' };
const request = (...providers: SignInMethod[]): AccountLinkRequest => ({
  providers,
  credential,
  email: 'felix.amberdon@example.com',
});

/**
 * Google and Apple answer with a promise, Facebook through a callback, as the code under test
 * expects of them.
 */
function setUp(answer: SocialSignInResult) {
  const means = {
    connectWithGoogle: jest.fn(async () => answer),
    connectWithApple: jest.fn(async () => answer),
    connectWithFacebook: jest.fn((callback?: (result: SocialSignInResult) => void) => callback?.(answer)),
    setPendingCredential: jest.fn(),
    setIsLoading: jest.fn(),
  };
  const callbacks = {
    onLinkSocialWithEmail: jest.fn(),
    onCreateSocialAccount: jest.fn(),
    onSuccess: jest.fn(),
  };
  return { ...means, ...callbacks, socialLogin: createSocialLogin(means, callbacks) };
}

// The dialog mock is shared by all tests, whereas `setUp` makes the other mocks afresh.
beforeEach(() => alerts.mockClear());

it('goes on as the result says, and always takes the overlay away', async () => {
  const profile = { id: 'nora' } as Profile;
  const signedIn = setUp(profile);
  await signedIn.socialLogin('Google');
  expect(signedIn.onSuccess).toHaveBeenCalledWith(profile);
  expect(signedIn.setIsLoading.mock.calls).toEqual([[true], [false]]);

  // With `userId` but no `id`, the result is taken for a first sign-in and not for a profile.
  const payload = { firstName: 'Sami', lastName: '', userId: 'u', userEmail: 'sami.vesterholt@example.com' };
  const first = setUp(payload);
  await first.socialLogin('Facebook');
  expect(first.onCreateSocialAccount).toHaveBeenCalledWith(payload, 'Facebook');

  // Has to stay before the error case: that one shows a dialog, and the mock is cleared only
  // between tests.
  const cancelled = setUp('cancelled');
  await cancelled.socialLogin('Apple');
  expect(alerts).not.toHaveBeenCalled();

  await setUp(getProjectErrorForCode('genericTryAgain')).socialLogin('Google');
  expect(lastAlert()).toMatchObject({
    title: 'Sign In Error',
    text: 'Something went wrong. Please try again.',
  });
});

it('links to an account with one other method after a confirmation', async () => {
  const login = setUp(request('Email and password'));
  await login.socialLogin('Google');
  expect(lastAlert().text).toBe(
    'Email is already in use, on an account signed in with Email and password. Do you want to link accounts?',
  );
  // With a single known method, the credential is kept only once the person agrees.
  expect(login.setPendingCredential).not.toHaveBeenCalled();
  press('Continue');
  expect(login.setPendingCredential).toHaveBeenCalledWith(credential);
  expect(login.onLinkSocialWithEmail).toHaveBeenCalledWith('felix.amberdon@example.com');
});

it('lets a person with several methods choose, and forgets the credential when they cancel', async () => {
  const login = setUp(request('Google', 'Apple'));
  await login.socialLogin('Facebook');
  expect(lastAlert().text).toContain('signed in with Google,Apple.');
  // Opens a second dialog, which `lastAlert` reads from here on.
  press('Continue');
  expect(lastAlert()).toMatchObject({ title: 'Continue Sign In', names: ['Cancel', 'Google', 'Apple'] });
  press('Cancel');
  // The credential was already set when the choice appeared, so it is the last call that matters.
  expect(login.setPendingCredential).toHaveBeenLastCalledWith(undefined);
});

it('offers the usual methods but the new one when the service names none', async () => {
  const login = setUp(request());
  await login.socialLogin('Facebook');
  // Facebook is missing because the credential's `providerId` is 'facebook.com'.
  expect(lastAlert()).toMatchObject({
    title: 'Account already exists',
    names: ['Cancel', 'Email and password', 'Google'],
  });
  expect(lastAlert().text).toMatch(/the way you did before and we'll link Facebook to it\.$/);
  press('Google');
  expect(login.connectWithGoogle).toHaveBeenCalled();
});
