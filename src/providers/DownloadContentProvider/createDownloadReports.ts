/*
 * Turns the steps of a download into analytics events and hands them to `sendEvent` without
 * waiting for an answer. Events of a running download take their id from one session per lesson,
 * which an end or a failure closes, so a later attempt at the same lesson gets a new id.
 */
import { formatBytes } from '@/api/signedUrls';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { createDownloadSessions } from './createDownloadSessions';

export type DownloadReports = ReturnType<typeof createDownloadReports>;

const namesOf = ({ collectionId, lessonId }: DownloadTarget) => ({ id: lessonId, groupId: collectionId });

/** What analytics hear of downloads; all events of one download carry the same session id. */
export function createDownloadReports(sendEvent: AnalyticsContextValue['sendEvent']) {
  const getDownloadSessionId = createDownloadSessions();
  const named = (target: DownloadTarget, end?: boolean) => ({
    ...namesOf(target),
    downloadSessionId: getDownloadSessionId(target.lessonId, end),
  });

  return {
    getDownloadSessionId,
    // A `size` that is missing or 0 leaves `contentSize` undefined, so no size is claimed.
    started: (target: DownloadTarget, size?: number) =>
      // The number alone, without its unit.
      void sendEvent(
        EVENTS.download_start({
          ...named(target),
          contentSize: size ? formatBytes(size).slice(0, -3) : undefined,
        }),
      ),
    paused: (target: DownloadTarget) => void sendEvent(EVENTS.download_pause(named(target))),
    ended: (target: DownloadTarget) => void sendEvent(EVENTS.download_end(named(target, true))),
    // Sends the names alone: asking for a session id here would open a session for a lesson that
    // isn't downloading.
    deleted: (target: DownloadTarget) => void sendEvent(EVENTS.download_delete(namesOf(target))),
    failed: (target: DownloadTarget, wifiOnParam: boolean) =>
      void sendEvent(EVENTS.download_error({ ...named(target, true), wifiOnParam })),
  };
}
