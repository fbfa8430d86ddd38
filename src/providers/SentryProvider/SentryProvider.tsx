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
  // At a sign-out the profile goes first, while Firebase still has the account. So its sign-out is watched as well.
  useEffect(
    () =>
      watchUser((user) => {
        if (!user) void setCrashUser(null);
      }),
    [],
  );
  return <SentryContext value={{ currentProfile }}>{children}</SentryContext>;
}
