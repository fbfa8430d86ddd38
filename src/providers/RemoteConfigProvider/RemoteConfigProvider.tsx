import { useEffect, useState, type PropsWithChildren } from 'react';

import type { Profile } from '@/api/profile/types';
import { RemoteConfigContext, type RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { createRemoteConfig } from './createRemoteConfig';

type Props = PropsWithChildren<{ initialUser?: Profile | null; initialRemoteConfig?: RemoteConfigValues }>;

export function RemoteConfigProvider({ initialUser, initialRemoteConfig, children }: Props) {
  const [value] = useState(() => createRemoteConfig(initialRemoteConfig));
  useEffect(() => {
    // Members start with the values of last time; visitors' screens ask by themselves.
    if (initialUser) void value.refreshRemoteConfigValues();
  }, [initialUser, value]);
  return <RemoteConfigContext value={value}>{children}</RemoteConfigContext>;
}
