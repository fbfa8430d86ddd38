import { firebaseLogout, socialAccountLinking } from '@/api/auth';
import { checkIfShouldOnboard, parseProviderToName, saveLastLoginMethod } from '@/api/auth/signInMethods';
import { getProfileByUserId } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { LinkedAccountResult, PendingCredential, SignInMethod } from '@/contexts/AuthContext';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import { showDialog } from '@/device/dialogs';
import { arrival, setOut } from '@/device/waiting/arrival';
import { enterShell, resetTo } from '@/navigation/navigationRef';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { currentUser, signInKnown, type AuthCredential, type SignedInUser } from '@/services/auth';
import { withLimit } from '@/services/failure';
import { linkService } from '@/services/linkService';
import type { FacebookEventCalls } from '@/services/socialLogin';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { deviceEvent } from '@/utils/deviceEvent';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { updateAnalyticsProfileAttributes } from './tellAnalytics';

export type SessionHelpers = Pick<
  ProfileContextValue,
  'setCurrentProfile' | 'refreshProfile' | 'onUpdateInteractionInfo' | 'deleteOldProfileData'
> &
  Pick<
    AnalyticsContextValue,
    | 'identifyUser'
    | 'logOutAnalytics'
    | 'sendEvent'
    | 'setUserEmail'
    | 'setUserFirstLastAndFullName'
    | 'setUserProperty'
  > & {
    getOnboardingVersionText: () => string;
    facebookEvents: FacebookEventCalls;
    /** Gets what the members' screens need around them. */
    fetchMemberProviders: () => Promise<void>;
    setIsLoading: (isLoading: boolean) => void;
  };

/** Start-up has waited for a while already. */
const PATIENCE_MS = 3000;

/** The member is about to sign out: the last moment to write something for them. */
export const SIGNING_OUT_EVENT = deviceEvent('signing_out');

const ignored = () => undefined;
/** Starts work that nobody waits for. */
const inBackground = (work: Promise<unknown>) => void work.catch(ignored);

const sameEmail = (one?: string, other?: string) => one?.toLowerCase() === other?.toLowerCase();

/** The signed-in state: how it begins, is resumed and ends, whichever way the member came. */
export function createSession(helpers: SessionHelpers) {
  const store = createStore<{ didLogin?: string; didLogout?: string }>({});
  const pendingCredentialRef: { current?: PendingCredential } = {};
  let isOwnSignOut = false;
  let memberId: string | undefined;
  /** Takes the message away that nothing of the member could be read. */
  let closeUnreachable: (() => void) | undefined;

  function setMember(profile?: Profile) {
    memberId = profile?.id;
    if (profile) {
      closeUnreachable?.();
      closeUnreachable = undefined;
    }
    helpers.setCurrentProfile(profile);
  }

  const now = () => clock.date().toISOString();

  /** `fresh` is the profile as it is being read anew: streaks may have ended since the kept one was read. */
  async function tellTraits(profile: Profile, fresh?: Promise<Profile | undefined>) {
    const newest = (await fresh) ?? profile;
    if (memberId === newest.id)
      await updateAnalyticsProfileAttributes(newest, helpers, helpers.getOnboardingVersionText());
  }

  /** Everything that follows a sign-in and that no screen waits for. */
  function tellServices(
    profile: Profile,
    occasion: 'onLogin' | 'resumeSession',
    fresh?: Promise<Profile | undefined>,
  ) {
    inBackground(helpers.onUpdateInteractionInfo(profile, occasion));
    inBackground(helpers.deleteOldProfileData(profile));
    const email = currentUser()?.email;
    inBackground(linkService.setIdentity(profile.id));
    if (email) helpers.setUserEmail(email);
    helpers.facebookEvents.setFacebookUserIdentity(profile.id, email);
    inBackground(helpers.sendEvent(EVENTS.did_open_app()));
    inBackground(tellTraits(profile, fresh));
  }

  function navigateOnLogin(profile: Profile) {
    setOut();
    if (!checkIfShouldOnboard(profile)) return enterShell();
    // The step is named although it is none: the route would fall back on the one that the former member left.
    return resetTo('Onboarding', {
      shouldOnboard: true,
      shouldOnboardValue: profile.shouldOnboard ?? undefined,
      currentStep: undefined,
    });
  }

  const navigateOnLogout = () =>
    resetTo('Onboarding', {
      screen: 'Login',
      shouldOnboard: undefined,
      shouldOnboardValue: undefined,
      currentStep: undefined,
    });

  async function onLogin(profile: Profile) {
    await Promise.all([helpers.identifyUser(profile.id), helpers.fetchMemberProviders()]);
    store.set({ didLogin: now() });
    navigateOnLogin(profile);
    tellServices(profile, 'onLogin');
    log('[AUTH]', 'User just logged in');
  }

  async function linkPendingCredential(
    method: SignInMethod,
  ): Promise<LinkedAccountResult | ProjectError | undefined> {
    const pending = pendingCredentialRef.current;
    pendingCredentialRef.current = undefined;
    if (!pending) return undefined;
    // Whoever signed in may be somebody else than the person whose credential was held.
    if (pending.email && !sameEmail(pending.email, currentUser()?.email)) return undefined;
    const linked = await socialAccountLinking(pending.credential as AuthCredential);
    if (isProjectError(linked)) return linked;
    return { provider: parseProviderToName(pending.providerId) ?? method, name: method };
  }

  /** Completes a sign-in with a profile, and links the credential that waited for it. */
  async function finish(profile: Profile, method: SignInMethod) {
    setMember(profile);
    inBackground(saveLastLoginMethod(method));
    const link = await linkPendingCredential(method);
    await onLogin(profile);
    return link ?? profile;
  }

  async function onLogout() {
    inBackground(linkService.logOut());
    helpers.logOutAnalytics();
    setMember(undefined);
    pendingCredentialRef.current = undefined;
    store.set({ didLogout: now() });
    log('[AUTH] User just logged out');
  }

  /** Signs out an account that never became the member. The screen stays, with what was typed. */
  async function leaveQuietly() {
    // Without a user no report follows, and the mark would swallow one that somebody else causes.
    isOwnSignOut = !!currentUser();
    await firebaseLogout();
  }

  async function logout() {
    SIGNING_OUT_EVENT.emit();
    await onLogout();
    navigateOnLogout();
    await leaveQuietly();
  }

  /** Somebody is signed in, but nothing is known of them: neither here nor, for now, from the backend. */
  function tellUnreachable(userId: string) {
    // A member was found: only their screens are still on their way.
    if (closeUnreachable || memberId) return;
    const tryAgain = async () => {
      closeUnreachable = undefined;
      helpers.setIsLoading(true);
      try {
        await takeSession(userId);
        await arrival();
      } finally {
        helpers.setIsLoading(false);
      }
    };
    closeUnreachable = showDialog({
      title: 'Kelo can’t be reached',
      text: getProjectErrorFromRawError({ kind: 'offline' }).message,
      buttons: [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Try again', onPress: () => inBackground(tryAgain()) },
      ],
    });
  }

  /** Takes up the session that start-up found. The root navigator has chosen its first route already. */
  async function resume(initialUser?: Profile | null) {
    if (initialUser === undefined) {
      // Somebody is signed in, and start-up waited for their profile in vain.
      const userId = currentUser()?.uid;
      if (userId) await withLimit(PATIENCE_MS, takeSession(userId)).catch(() => tellUnreachable(userId));
      return;
    }
    let fresh: Promise<Profile | undefined> | undefined;
    // The first screens don't wait for the sign-in service. What it says is the reporter's concern.
    if (initialUser && initialUser.id === currentUser()?.uid) {
      setMember(initialUser);
      await signInKnown();
      if (memberId !== initialUser.id) return;
      fresh = helpers.refreshProfile('resumeSession');
    }
    const userId = currentUser()?.uid;
    // After a crash of the whole interface somebody else may be signed in than at the start.
    const isSame = initialUser?.id === userId;
    const found = initialUser && userId && !isSame ? await getProfileByUserId(userId) : initialUser;
    if (!found || !userId || isProjectError(found)) {
      log('[Auth]', 'No cached session to resume.');
      return;
    }
    if (memberId !== found.id) setMember(found);
    store.set({ didLogin: now() });
    await helpers.identifyUser(found.userId);
    tellServices(found, 'resumeSession', fresh);
  }

  /** Takes up a session that began without this provider, unless somebody signed in or out meanwhile. */
  async function takeSession(userId: string) {
    const profile = await getProfileByUserId(userId);
    if (memberId || currentUser()?.uid !== userId) return;
    if (isProjectError(profile)) {
      if (profile.kind && profile.kind !== 'refused') tellUnreachable(userId);
      return;
    }
    setMember(profile);
    await onLogin(profile);
  }

  /** Hears what the sign-in service reports. The first report mostly repeats what start-up knew. */
  function createReporter() {
    let isFirst = true;
    return (user?: SignedInUser) => {
      if (isFirst && !memberId) {
        isFirst = false;
        // The sign-in service answered only after the first screen was chosen.
        if (user) inBackground(takeSession(user.uid));
        return;
      }
      isFirst = false;
      // An own sign-in. Only another page of this browser can put somebody else in the place of a member.
      if (user && (!memberId || memberId === user.uid)) return;
      setMember(undefined);
      pendingCredentialRef.current = undefined;
      if (!isOwnSignOut) navigateOnLogout();
      isOwnSignOut = false;
      if (user) inBackground(takeSession(user.uid));
    };
  }

  return {
    store,
    pendingCredentialRef,
    setMember,
    finish,
    onLogin,
    logout,
    leaveQuietly,
    resume,
    createReporter,
  };
}

export type Session = ReturnType<typeof createSession>;
