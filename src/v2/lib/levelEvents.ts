import { deviceEvent } from '@/utils/deviceEvent';

/** A session has reached its end. Sent once for each time. */
export const SESSION_FINISHED_EVENT = deviceEvent<{ lessonId: string; collectionId?: string }>(
  'level_session_finished',
);

/** Something was done that may count towards the member's level. */
export const LEVEL_REFRESH_EVENT = deviceEvent('level_refresh_requested');

export const requestLevelRefresh = () => LEVEL_REFRESH_EVENT.emit();
