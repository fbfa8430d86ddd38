import { use, useEffect, useEffectEvent } from 'react';

import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { afterIdle } from '@/device/animation/afterIdle';

/**
 * For the screens that are a member's home: registers the device for pushes where they are allowed. With `mayAsk`
 * who was never asked is asked.
 */
export function useNotificationsCheck(mayAsk = false) {
  const { currentProfile } = use(ProfileContext);
  const { justCheckForNotificationsPermissions, askForNotificationsPermissions } = use(NotificationsContext);
  const check = useEffectEvent(async () => {
    const { status } = await justCheckForNotificationsPermissions();
    if (mayAsk && status === 'unknown') await askForNotificationsPermissions();
  });
  useEffect(() => (currentProfile?.id ? afterIdle(() => void check()) : undefined), [currentProfile?.id]);
}
