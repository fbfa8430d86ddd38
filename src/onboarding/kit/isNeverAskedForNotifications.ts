import type { NotificationsContextValue } from '@/contexts/NotificationsContext';
import { withLimit } from '@/services/failure';
import { log } from '@/utils/log';

const LIMIT_MS = 3000;

/**
 * Whether the system can still ask the member. If it gives no answer at the second try either, the flow goes on without
 * the question.
 */
export async function isNeverAskedForNotifications(
  check: NotificationsContextValue['justCheckForNotificationsPermissions'],
) {
  for (let attempt = 0; attempt < 2; attempt += 1) {
    try {
      return (await withLimit(LIMIT_MS, check())).status === 'unknown';
    } catch (error) {
      log('[ONBOARDING]', 'No word on notifications:', error);
    }
  }
  return false;
}
