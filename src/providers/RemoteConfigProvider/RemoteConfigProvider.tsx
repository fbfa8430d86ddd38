import { useEffect, useState, type PropsWithChildren } from 'react';

import type { Profile } from '@/api/profile/types';
import { RemoteConfigContext, type RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { createRemoteConfig } from './createRemoteConfig';

type Props = PropsWithChildren<{ initialUser?: Profile | null; initialRemoteConfig?: RemoteConfigValues }>;

export function RemoteConfigProvider({ initialUser, initialRemoteConfig, children }: Props) {
  const [value] = useState(() => createRemoteConfig(initialRemoteConfig));
  useEffect(() => {
    // Members start with the values that the device has kept, so newer ones are read now. The screens for visitors do
    // that themselves.
    if (initialUser) void value.refreshRemoteConfigValues();
  }, [initialUser, value]);
  return <RemoteConfigContext value={value}>{children}</RemoteConfigContext>;
}
