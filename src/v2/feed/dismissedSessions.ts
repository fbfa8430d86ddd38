import { recordHomeFeedEvent } from '@/api/homeFeed';
import { currentUser } from '@/services/auth';
import { memberCache } from '@/services/memberStores';

/** Only the latest are kept: older sessions don't come back in the feed. */
const MOST_KEPT = 100;

const store = memberCache('dismissed-sessions');
const keptFor = (memberId = '') => store.getString(memberId)?.split(' ') ?? [];

/**
 * Sessions that the member has sent away. The feed that is kept on the device still has them, and so has the backend's
 * until it has heard of it.
 */
export const dismissedSessions = (memberId?: string): ReadonlySet<string> => new Set(keptFor(memberId));

export async function dismissSession(lessonId: string) {
  const { uid } = currentUser() ?? {};
  if (uid) store.set(uid, [...keptFor(uid), lessonId].slice(-MOST_KEPT).join(' '));
  await recordHomeFeedEvent(lessonId, 'dismiss');
}
