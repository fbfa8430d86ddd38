import { createContext, use, useEffect, type PropsWithChildren } from 'react';

import type { Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { watchUser } from '@/services/auth';
import { setCrashUser } from '@/services/crashReports';
import { followCrashUser } from './followCrashUser';

export const SentryContext = createContext<{ currentProfile?: Profile }>({});

/** Keeps the person named in crash reports in step with the signed-in member. */
export function SentryProvider({ children }: PropsWithChildren) {
  const { currentProfile } = use(ProfileContext);
  useEffect(() => {
    void followCrashUser(currentProfile);
  }, [currentProfile]);
  // A sign-out takes the profile away before the account.
  useEffect(
    () =>
      watchUser((user) => {
        if (!user) void setCrashUser(null);
      }),
    [],
  );
  return <SentryContext value={{ currentProfile }}>{children}</SentryContext>;
}
