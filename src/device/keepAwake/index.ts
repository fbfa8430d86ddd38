import { useEffect, useId } from 'react';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { log } from '@/utils/log';
import type { UseKeepAwake } from './types';

const report = (error: unknown) => log('[DEVICE]', 'The display cannot be kept on', error);

export const useKeepAwake = ((active = true) => {
  const id = useId();
  useEffect(() => {
    if (!active) return undefined;
    activateKeepAwakeAsync(id).catch(report);
    return () => {
      deactivateKeepAwake(id).catch(report);
    };
  }, [active, id]);
}) satisfies UseKeepAwake;
