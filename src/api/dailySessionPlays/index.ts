import { executeCloudFunction } from '@/api';
import { mergeDocument } from '@/services/documents';
import { clock } from '@/utils/clock';
import { getLocalDayKey } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

export const DAILY_SESSION_PLAYS_FIRESTORE_COLLECTION = 'dailySessionPlays';

/** Notes that the member started a daily session. A second play on the same day only moves its time. */
export async function recordDailySessionPlay({ userId, lessonId }: { userId?: string; lessonId?: string }) {
  if (!userId || !lessonId) return;
  const path = `${DAILY_SESSION_PLAYS_FIRESTORE_COLLECTION}/${lessonId}_${userId}_${getLocalDayKey()}`;
  const answer = await mergeDocument(path, { lessonId, userId, playedAt: clock.date() }, { quiet: true });
  if (answer.outcome === 'refused') log('[API]', 'recordDailySessionPlay error', answer.failure);
  else requestLevelRefresh();
}

export type DailyPlayCount = { label: string; count: number; shouldShowCount: boolean };

/** Nothing after a failure, so that the caller keeps what it showed. */
export async function getDailyPlayCount(
  lessonId?: string,
  scope: 'today' | 'allTime' = 'today',
): Promise<DailyPlayCount | undefined> {
  if (!lessonId) return undefined;
  const answer = await executeCloudFunction<{ data?: DailyPlayCount }>('getDailyPlayCount', {
    lessonId,
    scope,
  });
  if (!isProjectError(answer)) return answer?.data;
  log('[API]', 'getDailyPlayCount error', answer);
  return undefined;
}
