/*
 * Builds the sign-in logic once for a mounted provider and hands it to the tree through
 * AuthContext. Callbacks from the profile, analytics, remote config and activity contexts are
 * gathered with the social login hooks, and createAuth turns them into a session and its
 * operations. An effect then connects the session to reports about the signed-in user and to
 * hand-off tokens, and resumes the start-up user. The session's store brings didLogin and
 * didLogout back into rendering.
 */
import { use, useEffect, useEffectEvent, useState, type PropsWithChildren } from 'react';

import { subscribeToAppHandoffToken } from '@/api/appHandoff';
import type { Profile } from '@/api/profile/types';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { AuthContext } from '@/contexts/AuthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { useStable } from '@/hooks/useStable';
import { fetchMemberProviders } from '@/providers/MemberProviders/fetchMemberProviders';
import { watchUser } from '@/services/auth';
import { useAppleLogin, useFacebookEvents, useFacebookLogin, useGoogleLogin } from '@/services/socialLogin';
import { useStore } from '@/utils/createStore';
import { createAuth } from './createAuth';

/** `initialUser`: the profile that start-up read; null when it was unreadable; undefined when nobody was signed in. */
type Props = PropsWithChildren<{ initialUser?: Profile | null }>;

export function AuthProvider({ initialUser, children }: Props) {
  const analytics = use(AnalyticsContext);
  const profile = use(ProfileContext);
  const remoteConfig = use(RemoteConfigContext);
  const helpers = {
    google: useGoogleLogin(),
    apple: useAppleLogin(),
    facebook: useFacebookLogin(),
    facebookEvents: useFacebookEvents(),
    setCurrentProfile: useStable(profile.setCurrentProfile),
    refreshProfile: useStable(profile.refreshProfile),
    onUpdateInteractionInfo: useStable(profile.onUpdateInteractionInfo),
    deleteOldProfileData: useStable(profile.deleteOldProfileData),
    identifyUser: useStable(analytics.identifyUser),
    logOutAnalytics: useStable(analytics.logOutAnalytics),
    sendEvent: useStable(analytics.sendEvent),
    setUserEmail: useStable(analytics.setUserEmail),
    setUserFirstLastAndFullName: useStable(analytics.setUserFirstLastAndFullName),
    setUserProperty: useStable(analytics.setUserProperty),
    setIsLoading: useStable(use(ActivityIndicatorContext).setIsLoading),
    getOnboardingVersionText: useStable(remoteConfig.getOnboardingVersionText),
    getAssignedOnboardingVersion: useStable(remoteConfig.getAssignedOnboardingVersion),
    fetchMemberProviders,
  };
  // The state keeps what the first render built, so auth holds the helpers of that render and the
  // objects made by later renders don't reach it. The context callbacks therefore go in through
  // useStable.
  const [auth] = useState(() => createAuth(helpers));
  const didLogin = useStore(auth.session.store, (state) => state.didLogin);
  const didLogout = useStore(auth.session.store, (state) => state.didLogout);

  const resume = useEffectEvent(() => auth.session.resume(initialUser));
  // Both subscriptions are in place before resume starts, so a user reported while it runs still
  // reaches the session. The effect depends on auth alone: the effect event reads initialUser, and
  // a change of that prop resumes nothing again.
  useEffect(() => {
    const releases = [
      watchUser(auth.session.createReporter()),
      subscribeToAppHandoffToken((token) => void auth.signInWithHandoffToken(token)),
    ];
    void resume();
    return () => releases.forEach((release) => release());
  }, [auth]);

  return <AuthContext value={{ ...auth.operations, didLogin, didLogout }}>{children}</AuthContext>;
}
