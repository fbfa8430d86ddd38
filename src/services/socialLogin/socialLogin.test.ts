/*
 * Checks what the three login hooks make of whatever the providers' clients give or throw. The
 * clients are mocks: a test queues an answer on one of them, calls `login` and compares the
 * result, mostly by its error code. Answers queued with a `Once` method are used up in order, so
 * each has to be followed by its own call. The Android test leaves `Platform.OS` changed, so a
 * test that needs another platform belongs above it.
 */
import { Platform } from 'react-native';

import { isProjectError } from '@/utils/errors';
import { useAppleLogin, useFacebookLogin, useGoogleLogin, type SocialLoginResult } from '.';
import { loginClients } from './clients';
import { LoginError, type LoginProblem } from './types';

jest.mock('./clients', () => ({
  loginClients: {
    google: { signOut: jest.fn(), signIn: jest.fn() },
    apple: { signIn: jest.fn() },
    facebook: { logOut: jest.fn(async () => undefined), logIn: jest.fn(), me: jest.fn() },
  },
}));

/**
 * The name has to begin with `mock`: Jest lifts `jest.mock` above the imports, and lets its
 * factory use outer variables only under such names.
 */
const mockOpenPage = jest.fn();
jest.mock('@invertase/react-native-apple-authentication', () => ({
  appleAuthAndroid: { configure: () => {}, signIn: mockOpenPage, ResponseType: {}, Scope: {}, Error: {} },
}));

const google = jest.mocked(loginClients.google.signIn);
const apple = jest.mocked(loginClients.apple.signIn);
const { logIn, me } = jest.mocked(loginClients.facebook);

/**
 * Gives a failure as its bare code, while 'cancelled' and a successful result pass through
 * unchanged, so that one `toBe` serves both.
 */
const outcome = (result?: SocialLoginResult) => (isProjectError(result) ? result.code : result);
/**
 * Only the middle part carries claims; the signature after the last dot is empty.
 */
const token = (claims: object) => `e30.${btoa(JSON.stringify(claims))}.`;
/**
 * Facebook's `login` hands its result to a callback, so this turns it into a promise the tests can
 * await.
 */
const facebook = () => new Promise<SocialLoginResult>((resolve) => void useFacebookLogin().login(resolve));

it.each<[LoginProblem, string]>([
  ['cancelled', 'cancelled'],
  ['inProgress', 'googleAuthInProgress'],
  ['noPlayServices', 'googlePlayServicesUnavailable'],
  ['blocked', 'googlePopupBlocked'],
  ['noAnswer', 'googleNoAnswer'],
  ['failed', 'googlePlayServicesGeneric'],
])('Google: %s gives %s', async (problem, code) => {
  google.mockRejectedValueOnce(new LoginError(problem));
  expect(outcome(await useGoogleLogin().login())).toBe(code);
});

it('Google: needs an e-mail and a token', async () => {
  google.mockResolvedValueOnce({ email: 'a@b.c' });
  expect(outcome(await useGoogleLogin().login())).toBe('googleInvalidEmailAndToken');
  // No family name is given, and an empty string is expected in its place.
  google.mockResolvedValueOnce({ email: 'a@b.c', token: { idToken: 't' }, givenName: 'Ana' });
  expect(await useGoogleLogin().login()).toEqual({
    idToken: 't',
    firstName: 'Ana',
    lastName: '',
    userEmail: 'a@b.c',
  });
});

// The first answer has an e-mail in its token but no nonce, and that alone is enough for
// 'appleInvalidToken'.
it.each([
  [{ identityToken: token({ email: 'zoë@b.c' }) }, 'appleInvalidToken'],
  [{ identityToken: token({}), nonce: 'n' }, 'appleInvalidEmail'],
  [{ identityToken: 'no token', nonce: 'n' }, 'appleMalformedToken'],
])('Apple: %j gives %s', async (answer, code) => {
  apple.mockResolvedValueOnce(answer);
  expect(outcome(await useAppleLogin().login())).toBe(code);
});

it('Apple: takes the e-mail out of the token', async () => {
  apple.mockResolvedValueOnce({ identityToken: token({ email: 'a@b.c' }), nonce: 'n' });
  expect(await useAppleLogin().login()).toMatchObject({ userEmail: 'a@b.c', firstName: '', nonce: 'n' });
  apple.mockRejectedValueOnce(new LoginError('unexplained'));
  expect(outcome(await useAppleLogin().login())).toBe('appleTwoFactorAuthentication');
});

it('Apple: opens no page on Android that has no way back', async () => {
  Object.defineProperty(Platform, 'OS', { value: 'android' });
  // Loaded after the platform is set, so that code which reads `Platform.OS` while loading sees
  // 'android' too. The real client still gets the mocked Apple library, which is how an opened
  // page would be noticed.
  const real = jest.requireActual<typeof import('./clients')>('./clients');
  apple.mockImplementationOnce(real.loginClients.apple.signIn);
  expect(outcome(await useAppleLogin().login())).toBe('appleAndroidNotConfigured');
  expect(mockOpenPage).not.toHaveBeenCalled();
});

it('Facebook: answers once, whatever happens', async () => {
  // Stays the answer whenever nothing is queued: the first, third and fourth logins below use it,
  // the second and fifth bring their own.
  logIn.mockResolvedValue({ token: { accessToken: 't' } });
  me.mockResolvedValueOnce({ email: 'a@b.c' });
  expect(await facebook()).toEqual({
    accessToken: 't',
    firstName: 'User',
    lastName: 'Kelo',
    userEmail: 'a@b.c',
  });
  logIn.mockResolvedValueOnce({ token: { idToken: 'statement' }, nonce: 'n' });
  me.mockResolvedValueOnce({ email: 'a@b.c' });
  expect(await facebook()).toMatchObject({ idToken: 'statement', nonce: 'n' });
  me.mockResolvedValueOnce({ first_name: 'Ana' });
  expect(outcome(await facebook())).toBe('facebookInvalidEmail');
  // A plain `Error`, not a `LoginError`, comes out under the general code 'custom'.
  me.mockRejectedValueOnce(new Error('Graph is down'));
  expect(outcome(await facebook())).toBe('custom');
  logIn.mockResolvedValueOnce({});
  expect(outcome(await facebook())).toBe('facebookInvalidAccessToken');
});
