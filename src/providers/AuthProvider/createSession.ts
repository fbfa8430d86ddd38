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
    /** Loads the code of the providers that the members' screens stand in. */
    fetchMemberProviders: () => Promise<void>;
    setIsLoading: (isLoading: boolean) => void;
  };

/** Short, because the start has waited for the profile before. */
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
  /** Closes the dialog that says that Kelo can't be reached. */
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
    // `currentStep` is passed although it is undefined: otherwise React Navigation would keep the step of the former
    // member.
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
    // Another person may have signed in than the one whose credential was kept.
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
    // Only somebody who is signed in can be signed out, and Firebase reports it then. Without a report this mark would
    // stay, and the next sign-out, by another page, would be taken for our own.
    isOwnSignOut = !!currentUser();
    await firebaseLogout();
  }

  async function logout() {
    SIGNING_OUT_EVENT.emit();
    await onLogout();
    navigateOnLogout();
    await leaveQuietly();
  }

  /** Somebody is signed in, but their profile is neither on the device nor to be had from the backend for now. */
  function tellUnreachable(userId: string) {
    // The profile is here by now, and only the code of the members' screens is still being loaded.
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
      // Somebody is signed in, but their profile did not come in time at the start.
      const userId = currentUser()?.uid;
      if (userId) await withLimit(PATIENCE_MS, takeSession(userId)).catch(() => tellUnreachable(userId));
      return;
    }
    let fresh: Promise<Profile | undefined> | undefined;
    // The first screens don't wait until Firebase is sure who is signed in. If it is somebody else, the reporter below
    // sees to that.
    if (initialUser && initialUser.id === currentUser()?.uid) {
      setMember(initialUser);
      await signInKnown();
      if (memberId !== initialUser.id) return;
      fresh = helpers.refreshProfile('resumeSession');
    }
    const userId = currentUser()?.uid;
    // When the whole interface has failed and was built anew, somebody else may be signed in than at the start.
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

  /** Takes up a session that did not begin with a sign-in here, unless somebody has signed in or out meanwhile. */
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

  /** Called by Firebase with whoever is signed in now. The first report mostly says what the start knew already. */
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
      // This is the member's own sign-in, which is handled above. Only another tab of this browser can put another
      // member in their place.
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
