import { useState, type PropsWithChildren } from 'react';

import { RemoteConfigContext, type RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { createRemoteConfig } from './createRemoteConfig';

type Props = PropsWithChildren<{ initialRemoteConfig?: RemoteConfigValues }>;

export function RemoteConfigProvider({ initialRemoteConfig, children }: Props) {
  const [value] = useState(() => createRemoteConfig(initialRemoteConfig));
  return <RemoteConfigContext value={value}>{children}</RemoteConfigContext>;
}
