/*
 * Tries createAuth with a backend started once for the suite and client services launched anew for
 * each test. Navigation, dialogs and the link service are replaced before createAuth is loaded,
 * and the account picker is a variable that tests set. Tests call the operations as a screen
 * would, or play the sign-in service by calling a reporter, and then look at the result, the
 * signed-in uid, the last route and the profile handed on. Switches on the backend bring about the
 * failures.
 */
import type { Profile } from '@/api/profile/types';
import type { PendingCredential, SocialSignInResult } from '@/contexts/AuthContext';
import type { ShowDialog } from '@/device/dialogs/types';
import { createDevice, launch } from '@/services/testing/nodeServices';
import { isProjectError } from '@/utils/errors';
import { startBackend } from '../../../backend/startBackend';

type Backend = Awaited<ReturnType<typeof startBackend>>;

let backend: Backend;
let device: ReturnType<typeof createDevice>;
let services: ReturnType<typeof launch>;
let stopSending: () => void;

const resetTo = jest.fn();
const enterShell = jest.fn();
const closeDialog = jest.fn();
/**
 * Opening a dialog returns closeDialog, so a test can see whether the session closed the dialog it
 * had opened.
 */
const showDialog = jest.fn<() => void, Parameters<ShowDialog>>(() => closeDialog);
const setCurrentProfile = jest.fn();
/** Who the next account picker gives. */
let picked: { email: string; given?: string } | 'cancelled';

/**
 * The first address belongs to member-established and the second to member-paths, who has a
 * password. The third has no account until a test makes one.
 */
const nora = 'nora.ellenby@example.com';
const felix = 'felix.amberdon@example.com';
const robin = 'robin.haverley@example.com';

function start() {
  services = launch(backend.url, device);
  stopSending = services.startSendingWrites();
  // doMock is not hoisted and works for modules loaded after it, so these replacements have to
  // come before createAuth is required at the end of the setup.
  jest.doMock('@/api/notes', () => ({ getAllNotesCountForProfileId: async () => 0 }));
  jest.doMock('@/navigation/navigationRef', () => ({ resetTo, enterShell }));
  jest.doMock('@/device/dialogs', () => ({ showDialog }));
  const { recorded } = jest.requireActual<typeof import('@/services/recorder')>('@/services/recorder');
  jest.doMock('@/services/linkService', () => ({
    linkService: recorded('branch', ['setIdentity', 'logOut', 'logEvent']),
  }));
  jest.doMock('@/services/attribution', () => ({ listenForAttributionLinks: () => () => {} }));
  const { createAuth } = jest.requireActual<typeof import('./createAuth')>('./createAuth');
  // Reads `picked` when the picker opens, not when auth is built, so one test can sign in as two
  // people by setting it in between.
  const pick = async () =>
    picked === 'cancelled'
      ? picked
      : {
          accessToken: services.makeUpToken('google', picked.email),
          firstName: picked.given ?? '',
          lastName: '',
          userEmail: picked.email,
        };
  const later = async () => undefined;
  return createAuth({
    google: { login: pick, logout: later },
    apple: { login: pick },
    facebook: { login: async (callback) => callback(await pick()), logout: later },
    facebookEvents: { setFacebookUserIdentity: () => {}, logFacebookCompletedRegistration: () => {} },
    setCurrentProfile,
    refreshProfile: later,
    onUpdateInteractionInfo: later,
    deleteOldProfileData: later,
    identifyUser: later,
    logOutAnalytics: () => {},
    sendEvent: later,
    setUserEmail: () => {},
    setUserFirstLastAndFullName: () => {},
    setUserProperty: () => {},
    setIsLoading: () => {},
    getOnboardingVersionText: () => '4.0',
    getAssignedOnboardingVersion: () => '4.0',
    fetchMemberProviders: async () => {},
  });
}
let auth: ReturnType<typeof start>;

const uid = () => services.auth().currentUser?.uid;
/**
 * Gives a result that is no error back unchanged, so a failed comparison shows what came instead
 * of a code.
 */
const codeOf = (result: unknown) => (isProjectError(result) ? result.code : result);
const lastRoute = () => resetTo.mock.lastCall;

beforeAll(async () => {
  backend = await startBackend({ mailPassword: 'a-long-password' });
});
beforeEach(() => {
  // The backend is emptied of the last test's changes before the services start, and the new
  // device has no stored texts, such as a consumed hand-off token, from an earlier test.
  backend.reset({});
  jest.clearAllMocks();
  device = createDevice();
  auth = start();
});
afterEach(async () => {
  stopSending();
  await services.auth().signOut();
});
afterAll(() => backend.close());

// Goes once round the whole path. The sign-up ends in onboarding with version 4.0 from the helper,
// logging out leads to the login screen, and three refused logins show that a wrong password, an
// unknown address and an empty password have codes of their own.
it('signs up, out and in again by e-mail', async () => {
  const profile = await auth.operations.signup(robin, 'password-1', 'Robin', 'Haverley');
  expect(profile).toMatchObject({ id: uid(), firstName: 'Robin', shouldOnboard: '4.0' });
  expect(lastRoute()).toEqual([
    'Onboarding',
    { shouldOnboard: true, shouldOnboardValue: '4.0', currentStep: undefined },
  ]);
  await auth.operations.logout();
  expect(uid()).toBeUndefined();
  expect(lastRoute()).toEqual(['Onboarding', expect.objectContaining({ screen: 'Login' })]);

  expect(codeOf(await auth.operations.login(robin, 'password-2'))).toBe('loginWrongPassword');
  expect(codeOf(await auth.operations.login('nobody@example.com', 'password-1'))).toBe('loginUserNotFound');
  expect(codeOf(await auth.operations.login(robin, ''))).toBe('invalidLoginCredentials');
  expect(await auth.operations.login(robin, 'password-1')).toMatchObject({ firstName: 'Robin' });
  expect(device.texts.get('LAST_LOGIN_METHOD')).toBe('Email and password');
});

describe('a sign-up with an e-mail that has an account', () => {
  const signup = (email: string, password: string) =>
    auth.operations.signup(email, password, 'Robin', 'Haverley');

  it('goes on when the account is left from a try whose answer was lost', async () => {
    // Makes the account directly with the sign-in service, so it exists without a profile. The
    // sign-up with password-2 can't open it and is refused; with password-1 it opens, its profile
    // is not found, and the sign-up makes one.
    const { createUserWithEmailAndPassword } = services;
    await createUserWithEmailAndPassword(services.auth(), robin, 'password-1');
    await services.auth().signOut();
    expect(codeOf(await signup(robin, 'password-2'))).toBe('signupEmailInUse');
    expect(await signup(robin, 'password-1')).toMatchObject({ firstName: 'Robin', shouldOnboard: '4.0' });
  });

  it('is refused for a member, who keeps their names, and leaves the form with what was typed', async () => {
    // The reporter first says that nobody is signed in. The right password then opens the member's
    // account for a moment while the sign-up looks for a profile, so the second report of nobody
    // must not move the screen away from the form.
    const report = auth.session.createReporter();
    report();
    expect(codeOf(await signup(felix, 'a-long-password'))).toBe('signupEmailInUse');
    expect(uid()).toBeUndefined();
    report();
    expect(resetTo).not.toHaveBeenCalled();
    expect(backend.store.get('profiles/member-paths')).toMatchObject({ firstName: 'Felix' });
  });

  it('can be tried again when the profile could not be made', async () => {
    // With profile reads refused, the sign-up fails after the step that makes the account. The
    // failed try must leave no one signed in and no route changed, and the same form has to
    // succeed once reads work again.
    backend.switches.set('refuse-reads:profiles', true);
    expect(isProjectError(await signup(robin, 'password-1'))).toBeTruthy();
    expect([uid(), resetTo.mock.calls.length]).toEqual([undefined, 0]);
    backend.switches.set('refuse-reads:profiles', false);
    expect(await signup(robin, 'password-1')).toMatchObject({ firstName: 'Robin' });
  });
});

it('lets a known Google account in, and asks an unknown one for its names', async () => {
  picked = { email: nora };
  expect(await auth.operations.connectWithGoogle()).toMatchObject({ id: 'member-established' });
  expect(enterShell).toHaveBeenCalled();
  await auth.operations.logout();

  // An account without a profile yields its names and uid instead of an error, so nothing is
  // undone and the person stays signed in. finishSocialSignup needs that uid to make the profile
  // with the completed names.
  picked = { email: robin, given: 'Robin' };
  const result = await auth.operations.connectWithGoogle();
  expect(result).toEqual({ firstName: 'Robin', lastName: '', userId: uid(), userEmail: robin });
  const named = { firstName: 'Robin', lastName: 'Haverley', userId: uid() ?? '', userEmail: robin };
  expect(await auth.operations.finishSocialSignup(named, 'Google')).toMatchObject({ lastName: 'Haverley' });
});

it('takes a slow database for no missing profile, and leaves nobody half signed in', async () => {
  // A refused read is an error other than profileNotFound, so it must not lead to the form for new
  // members.
  backend.switches.set('refuse-reads:profiles', true);
  picked = { email: nora };
  expect(isProjectError(await auth.operations.connectWithGoogle())).toBeTruthy();
  // The logout after a failed social sign-in runs in the background, after the result has been
  // returned. The loop gives it up to 100 waits of 20 ms, about two seconds, before the check.
  for (let tries = 0; tries < 100 && uid(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(uid()).toBeUndefined();
});

/**
 * The cast picks the branch of the result that carries a credential; on another result this gives
 * undefined.
 */
const credentialOf = (result: SocialSignInResult) => (result as { credential: PendingCredential }).credential;

it('links a Google account to the password account with its e-mail, and opens both ways', async () => {
  picked = { email: felix };
  // The address is known with a password but not with Google, so the attempt ends before any
  // sign-in and returns the credential to keep.
  const result = await auth.operations.connectWithGoogle();
  expect(result).toMatchObject({ providers: ['Email and password'], email: felix });
  expect(uid()).toBeUndefined();

  auth.operations.setPendingCredential(credentialOf(result));
  // With a credential waiting, login reports the linked way and the way used instead of a profile.
  // Signing in with Google afterwards must reach the same member.
  expect(await auth.operations.login(felix, 'a-long-password')).toEqual({
    provider: 'Google',
    name: 'Email and password',
  });
  await auth.operations.logout();
  expect(await auth.operations.connectWithGoogle()).toMatchObject({ id: 'member-paths' });
});

it('ties no waiting credential to somebody else', async () => {
  // The credential kept here belongs to the first address. Signing in as somebody else must drop
  // it, or a later login could link it to the wrong member.
  picked = { email: felix };
  auth.operations.setPendingCredential(credentialOf(await auth.operations.connectWithGoogle()));
  picked = { email: nora };
  expect(await auth.operations.connectWithGoogle()).toMatchObject({ id: 'member-established' });
  expect(auth.operations.getPendingCredential()).toBeUndefined();
});

it('leaves everything as it was when the picker is closed', async () => {
  picked = 'cancelled';
  expect(await auth.operations.connectWithGoogle()).toBe('cancelled');
  expect(resetTo).not.toHaveBeenCalled();
});

it('promises a recovery mail to known and unknown alike, but only when it was asked for', async () => {
  // An unknown address gives the same undefined as a known one, so the answer doesn't tell who has
  // an account. Only a request that didn't get through gives an error.
  expect(await auth.operations.recoverPassword(felix)).toBeUndefined();
  expect(await auth.operations.recoverPassword('nobody@example.com')).toBeUndefined();
  backend.switches.set('auth-off', true);
  expect(await auth.operations.recoverPassword(felix)).toMatchObject({ kind: 'offline' });
});

it('signs in by a hand-off link once, in nobody’s place, and lets it wait for a connection', async () => {
  // Somebody is signed in already, so the token is passed over without being redeemed; the same
  // token still works further down.
  await signInElsewhere(nora);
  await auth.signInWithHandoffToken('handoff-fresh');
  expect(uid()).toBe('member-established');
  await services.auth().signOut();

  backend.switches.set('offline', true);
  // Being offline must not use the token up: nothing is stored as consumed, and the next try signs
  // in member-new.
  await auth.signInWithHandoffToken('handoff-fresh');
  expect(device.texts.get('APP_HANDOFF_TOKEN_CONSUMED')).toBeUndefined();
  backend.switches.set('offline', false);
  await auth.signInWithHandoffToken('handoff-fresh');
  expect(uid()).toBe('member-new');

  await auth.operations.logout();
  // The backend refuses this token for good, so it is stored as consumed although nobody was
  // signed in by it.
  await auth.signInWithHandoffToken('handoff-used');
  expect(uid()).toBeUndefined();
  expect(device.texts.get('APP_HANDOFF_TOKEN_CONSUMED')).toBe('handoff-used');
});

it('returns to the sign-in when the account is revoked, also after a failed sign-up', async () => {
  // This address has an account with another password, so the sign-up fails and leaves quietly.
  // That quiet must not last: when a later report says that nobody is signed in, the profile has
  // to be cleared and the login screen shown.
  await auth.operations.signup(nora, 'password-1', 'Nora', 'Ellenby');
  const report = auth.session.createReporter();
  report();
  picked = { email: nora };
  await auth.operations.connectWithGoogle();
  jest.clearAllMocks();
  report();
  expect(setCurrentProfile).toHaveBeenCalledWith(undefined);
  expect(lastRoute()).toEqual(['Onboarding', expect.objectContaining({ screen: 'Login' })]);
});

/**
 * Signs in past createAuth, straight with the sign-in service, so the session learns of the user
 * from a report or from resume.
 */
async function signInElsewhere(email: string) {
  const { GoogleAuthProvider, signInWithCredential, makeUpToken } = services;
  await signInWithCredential(services.auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
}

it('takes up a session that the sign-in service reported too late for the start', async () => {
  const report = auth.session.createReporter();
  await signInElsewhere(nora);
  report({ uid: 'member-established' });
  // The report returns before the member is loaded, so the test waits until enterShell is called.
  // If that doesn't happen, the promise stays open and the test times out.
  await new Promise((resolve) => enterShell.mockImplementationOnce(() => resolve(undefined)));
  expect(setCurrentProfile).toHaveBeenCalledWith(expect.objectContaining({ id: 'member-established' }));
});

it('says that a silent backend can’t be reached, and lets a member in once it can', async () => {
  await signInElsewhere(nora);
  backend.switches.set('offline', true);
  await auth.session.resume(undefined);
  const [{ title, buttons = [] }] = showDialog.mock.lastCall!;
  expect(title).toBe('Kelo can’t be reached');
  backend.switches.set('offline', false);
  // The last button of the dialog is the one that tries again; pressing it must let the member in
  // without another call to resume.
  buttons.at(-1)?.onPress?.();
  await new Promise((resolve) => enterShell.mockImplementationOnce(() => resolve(undefined)));
});

it('takes back that it can’t be reached when the member is let in after all', async () => {
  await signInElsewhere(nora);
  backend.switches.set('offline', true);
  await auth.session.resume(undefined);
  backend.switches.set('offline', false);
  expect(closeDialog).not.toHaveBeenCalled();
  // This time the way in is a report instead of the button, so the session itself has to close the
  // open dialog, and just once.
  auth.session.createReporter()({ uid: 'member-established' });
  await new Promise((resolve) => enterShell.mockImplementationOnce(() => resolve(undefined)));
  expect(closeDialog).toHaveBeenCalledTimes(1);
});

it('follows another page of the browser, where somebody else signed in', async () => {
  const report = auth.session.createReporter();
  report();
  picked = { email: nora };
  await auth.operations.connectWithGoogle();
  // Reports the user whom the session has just let in, which sets the starting point for the
  // change of user below.
  report({ uid: 'member-established' });
  jest.clearAllMocks();
  await signInElsewhere('iris.tavenor@example.com');
  report({ uid: 'member-new' });
  // Checked without waiting: the old member's profile has to be gone as soon as the report
  // returns, before the new one is loaded.
  expect(setCurrentProfile).toHaveBeenLastCalledWith(undefined);
  await new Promise((resolve) => enterShell.mockImplementationOnce(() => resolve(undefined)));
  expect(setCurrentProfile).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'member-new' }));
});

it('resumes whoever is signed in now, not who was at the start', async () => {
  await signInElsewhere(nora);
  // The profile passed in is member-new, but member-established is signed in and has to win. With
  // nobody signed in, the passed profile must not be set at all.
  await auth.session.resume({ id: 'member-new' } as Profile);
  expect(setCurrentProfile).toHaveBeenCalledWith(expect.objectContaining({ id: 'member-established' }));
  await services.auth().signOut();
  jest.clearAllMocks();
  await auth.session.resume({ id: 'member-new' } as Profile);
  expect(setCurrentProfile).not.toHaveBeenCalled();
});
