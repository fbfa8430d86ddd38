/*
 * Reports things, takes reports back, and tells whether the member has reported something. Each
 * successful change is announced as an event, and the open questions about that target answer from
 * it without asking the cloud again.
 */
import { createReport, deleteReport, isReportedByMe } from 'social-client/reports';
import type { One, ReportType } from 'social-client/types';

import { deviceEvent } from '@/utils/deviceEvent';
import { useOne } from './useOne';

type Reported = { type: ReportType; id: string };

const REPORT_CHANGED = deviceEvent<Reported & { isReported: boolean }>('kit_report_changed');

export const isReportTarget = isReportedByMe;

export async function reportTargetById(type: ReportType, id: string) {
  const hasDone = await createReport(type, id);
  // Comes after the await: if the request fails, it throws first and no screen shows a report that
  // wasn't made.
  REPORT_CHANGED.emit({ type, id, isReported: true });
  return hasDone;
}

export async function unReportTargetById(type: ReportType, id: string) {
  const hasDone = await deleteReport(type, id);
  REPORT_CHANGED.emit({ type, id, isReported: false });
  return hasDone;
}

function getIsReported({ type, id }: Reported, callback: One<boolean>) {
  // The read can't be called off, so after release its late answer is dropped here.
  let isWanted = true;
  isReportedByMe(type, id).then(
    (data) => isWanted && callback({ data, loading: false }),
    (error) => isWanted && callback({ loading: false, error }),
  );
  // Type and id must both match, since the event reaches the listeners of all targets.
  const leave = REPORT_CHANGED.listen((report) => {
    if (report.type === type && report.id === id) callback({ data: report.isReported, loading: false });
  });
  return () => {
    isWanted = false;
    leave();
  };
}

/** Whether the member has reported it; only they know. Without an id nothing is asked. */
export const useIsReported = (type: ReportType, id: string | undefined) =>
  useOne(getIsReported, id ? { type, id } : undefined);
