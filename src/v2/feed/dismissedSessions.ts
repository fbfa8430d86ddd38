import { recordHomeFeedEvent } from '@/api/homeFeed';
import { currentUser } from '@/services/auth';
import { memberCache } from '@/services/memberStores';

/** The feed brings no older ones back. */
const MOST_KEPT = 100;

const store = memberCache('dismissed-sessions');
const keptFor = (memberId = '') => store.getString(memberId)?.split(' ') ?? [];

/** The kept feed still has them, and so has the backend until it hears of it. */
export const dismissedSessions = (memberId?: string): ReadonlySet<string> => new Set(keptFor(memberId));

export async function dismissSession(lessonId: string) {
  const { uid } = currentUser() ?? {};
  if (uid) store.set(uid, [...keptFor(uid), lessonId].slice(-MOST_KEPT).join(' '));
  await recordHomeFeedEvent(lessonId, 'dismiss');
}
