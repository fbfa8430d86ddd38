/*
 * Joins the sign-in services, the profile API and the session into the operations that screens
 * call. A sign-in first gets a user from the sign-in service, then looks up or makes the profile,
 * and then lets the session finish. Expected failures travel as returned project errors, so
 * callers test results with isProjectError instead of catching. A way in that fails after the user
 * was signed in has to sign them out again: login and hand-off call logout, social sign-in goes
 * through undo, and signup leaves quietly. A credential waiting to be linked is shared with the
 * session through its ref.
 */
import {
  markAppHandoffTokenConsumed,
  redeemAppHandoffToken,
  wasAppHandoffTokenConsumed,
} from '@/api/appHandoff';
import { loginWithEmail, sendPasswordRecoverEmail, signupWithEmail, socialSignIn } from '@/api/auth';
import { fetchLoginProvidersNames, saveLastLoginMethod } from '@/api/auth/signInMethods';
import { getOrCreateProfile, getProfileByUserId } from '@/api/profile';
import type { AuthContextValue, SignInMethod, SocialSignInResult } from '@/contexts/AuthContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { currentUser, signInWithToken, socialCredential } from '@/services/auth';
import { linkService } from '@/services/linkService';
import type { SocialLoginData, SocialLoginResult, SocialLogins } from '@/services/socialLogin';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { createSession, type SessionHelpers } from './createSession';

export type AuthHelpers = SessionHelpers & SocialLogins & { getAssignedOnboardingVersion: () => string };

/**
 * The keys double as the names that fetchLoginProvidersNames is compared with, and SocialMethod is
 * derived from them, so renaming one changes which accounts count as known.
 */
const CREDENTIALS = {
  Google: (data: SocialLoginData) => socialCredential.google(data),
  Facebook: (data: SocialLoginData) => socialCredential.facebook(data, data.nonce),
  Apple: (data: SocialLoginData) => socialCredential.apple(data, data.nonce),
};
type SocialMethod = keyof typeof CREDENTIALS;

const EMAIL: SignInMethod = 'Email and password';
/**
 * For work that must neither hold up nor fail a sign-in. The empty catch keeps a rejection from
 * going unhandled.
 */
const inBackground = (work: Promise<unknown>) => void work.catch(() => undefined);

/** Every way into the signed-in state, and out of it. */
export function createAuth(helpers: AuthHelpers) {
  const session = createSession(helpers);
  const { google, apple, facebook, facebookEvents } = helpers;

  /**
   * After a failed sign-in nobody may stay signed in by half. If nobody was signed in yet, the screen stays as it is.
   */
  function undo<T>(result: T): T {
    // The result goes back without waiting for the logout, so the user can still be signed in for
    // a moment after an error is returned.
    if (isProjectError(result) && currentUser()) inBackground(session.logout());
    return result;
  }

  const login: AuthContextValue['login'] = async (email, password) => {
    log('[LOGIN] Step 1: calling loginWithEmail...');
    const user = await loginWithEmail(email, password);
    if (isProjectError(user)) {
      log('[LOGIN] Step 1 FAILED — credential error:', user.code, user.message);
      return user;
    }
    log('[LOGIN] Step 1 OK — Firebase auth succeeded');
    if (!user?.uid) {
      await session.logout();
      return getProjectErrorForCode('authInvalidUserId');
    }
    log('[LOGIN] Step 2: fetching profile for uid:', user.uid);
    // A login form has no names, so none are passed. An account that has no profile yet gets one
    // here instead of failing.
    const profile = await getOrCreateProfile(
      user.uid,
      undefined,
      undefined,
      helpers.getAssignedOnboardingVersion(),
    );
    if (isProjectError(profile)) {
      log('[LOGIN] Step 2 FAILED — profile error:', profile.code, profile.message);
      await session.logout();
      return profile;
    }
    log('[LOGIN] Step 2 OK — profile fetched');
    log('[LOGIN] Step 3: finishAuthAndHandleLinking...');
    // Gives the profile, or, when a credential was waiting, the two linked ways, such as Google
    // and Email and password.
    const result = await session.finish(profile, EMAIL);
    log('[LOGIN] Step 3 OK');
    return result;
  };

  /** Makes the profile of a new member and lets them in. */
  async function welcome(userId: string, firstName: string, lastName: string, method?: SignInMethod) {
    const profile = await getOrCreateProfile(
      userId,
      firstName,
      lastName,
      helpers.getAssignedOnboardingVersion(),
    );
    if (isProjectError(profile)) return profile;
    session.setMember(profile);
    await session.onLogin(profile);
    // From here on the member is in. Saving the method and sending the events are side work, and
    // their failure doesn't change the returned profile.
    if (method) inBackground(saveLastLoginMethod(method));
    inBackground(helpers.sendEvent(EVENTS.did_signup()));
    inBackground(linkService.logEvent('ACCOUNT_CREATION'));
    return profile;
  }

  /**
   * The e-mail is taken. The account may be this person's own, from an earlier try whose answer was lost: then it has
   * no profile yet, and the sign-up goes on. Somebody who has a profile is a member already and has to sign in.
   */
  async function takeUpAccount(email: string, password: string, refusal: ProjectError) {
    // The password decides whose account it is. A wrong one is a refusal, so the caller gets back
    // signupEmailInUse and not loginWrongPassword. A right one leaves the account signed in, and
    // signup has to leave it again if the person is refused.
    const user = await loginWithEmail(email, password);
    // The account could not be asked, so we don't know whose it is. The member may send the same form again.
    if (isProjectError(user)) return user.kind && user.kind !== 'refused' ? user : refusal;
    if (!user?.uid) return refusal;
    const profile = await getProfileByUserId(user.uid);
    if (!isProjectError(profile)) return refusal;
    // Only profileNotFound shows that the sign-up was cut short. With another error a profile may
    // exist, so that error is returned and no profile is made.
    return profile.code === 'profileNotFound' ? user : profile;
  }

  async function makeMember(email: string, password: string, firstName: string, lastName: string) {
    const made = await signupWithEmail(email, password);
    // Just the taken address gets a second look. Other errors from signupWithEmail pass through
    // and are returned below.
    const isInUse = isProjectError(made) && made.code === 'signupEmailInUse';
    const user = isInUse ? await takeUpAccount(email, password, made) : made;
    if (isProjectError(user)) return user;
    if (!user?.uid) return getProjectErrorForCode('authInvalidUserId');
    return welcome(user.uid, firstName, lastName, EMAIL);
  }

  const signup: AuthContextValue['signup'] = async (email, password, firstName, lastName) => {
    const profile = await makeMember(email, password, firstName, lastName);
    // The form stays, with what was typed, for another try.
    if (isProjectError(profile)) await session.leaveQuietly();
    else facebookEvents.logFacebookCompletedRegistration('email');
    return profile;
  };

  const finishSocialSignup: AuthContextValue['finishSocialSignup'] = async (payload, method) => {
    const profile = undo(await welcome(payload.userId, payload.firstName, payload.lastName, method));
    // An e-mail sign-up is reported by signup itself, so it is left out here and not counted
    // twice.
    if (!isProjectError(profile) && method && method !== EMAIL)
      facebookEvents.logFacebookCompletedRegistration(method);
    return profile;
  };

  async function signInWithAccount(data: SocialLoginData, method: SocialMethod): Promise<SocialSignInResult> {
    const { userEmail: email, firstName, lastName } = data;
    const credential = CREDENTIALS[method](data);
    // What a screen can hand to setPendingCredential, so that the next sign-in to the existing
    // account can link it.
    const held = { credential, providerId: credential.providerId, email };
    const providers = await fetchLoginProvidersNames(email);
    // Asked before signing in. For Google with providers of just Email and password, the person is
    // sent to the password first; an empty list, or one that includes Google, goes on.
    if (providers.length && !providers.includes(method)) return { providers, credential: held, email };

    const user = await socialSignIn(credential);
    if (isProjectError(user))
      return user.code === 'authExistingAccount' ? { providers: [], credential: held, email } : user;
    if (!user?.uid) return getProjectErrorForCode('authInvalidUserId');
    const profile = await getProfileByUserId(user.uid);
    if (!isProjectError(profile)) return session.finish(profile, method);
    // Any other failure says nothing about whether this is a new member.
    if (profile.code !== 'profileNotFound') return profile;
    // The new member stays signed in while the names are completed, and userId is what
    // finishSocialSignup makes the profile for. As this is no error, undo leaves it alone.
    return { firstName, lastName, userId: user.uid, userEmail: email };
  }

  const connect = async (account: SocialLoginResult, method: SocialMethod): Promise<SocialSignInResult> => {
    // Returned before undo, since closing the picker signed nobody in and changes nothing.
    if (account === 'cancelled') return account;
    return undo(isProjectError(account) ? account : await signInWithAccount(account, method));
  };

  async function redeem(token: string): Promise<string | undefined> {
    const redemption = await redeemAppHandoffToken(token);
    if (!isProjectError(redemption)) {
      // Stored before the sign-in is tried, so a redeemed token isn't sent again even if the steps
      // after it fail.
      await markAppHandoffTokenConsumed(token);
      return redemption.customToken;
    }
    log('[APP HANDOFF] Redemption failed:', redemption.code, redemption.message);
    // The backend was not reached: the link stays good for another try.
    if (redemption.code !== 'cloudFunction') await markAppHandoffTokenConsumed(token);
    return undefined;
  }

  async function signInWithHandoffToken(token: string) {
    // A signed-in user keeps their place, and the token isn't marked, so it can still be used
    // after they log out.
    if (currentUser() || (await wasAppHandoffTokenConsumed(token))) return;
    const customToken = await redeem(token);
    if (!customToken) return;
    // signInWithToken can throw instead of returning a project error. The caller doesn't wait for
    // this function, so the failure is logged here.
    try {
      const user = await signInWithToken(customToken);
      if (!user?.uid) return;
      const version = helpers.getAssignedOnboardingVersion();
      const profile = await getOrCreateProfile(user.uid, undefined, undefined, version);
      if (isProjectError(profile)) {
        log('[APP HANDOFF] Profile fetch failed:', profile.code, profile.message);
        await session.logout();
        return;
      }
      await session.finish(profile, EMAIL);
      log('[APP HANDOFF] Signed in from web funnel handoff');
    } catch (error) {
      log('[APP HANDOFF] signInWithCustomToken failed:', error);
    }
  }

  const operations: Omit<AuthContextValue, 'didLogin' | 'didLogout'> = {
    pendingCredentialRef: session.pendingCredentialRef,
    login,
    signup,
    recoverPassword: (email): Promise<ProjectError | undefined> => sendPasswordRecoverEmail(email),
    // The Facebook helper hands over its account by callback, so the result leaves the same way
    // instead of as a returned promise.
    connectWithFacebook: (callback) =>
      void facebook.login(async (account) => callback?.(await connect(account, 'Facebook'), 'Facebook')),
    connectWithGoogle: async () => connect(await google.login(), 'Google'),
    connectWithApple: async () => connect(await apple.login(), 'Apple'),
    finishSocialSignup,
    getPendingCredential: () => session.pendingCredentialRef.current,
    setPendingCredential: (credential) => {
      session.pendingCredentialRef.current = credential;
    },
    logout: session.logout,
  };

  // AuthProvider puts the operations into the context with didLogin and didLogout; the session and
  // the hand-off stay with its effect.
  return { session, operations, signInWithHandoffToken };
}
