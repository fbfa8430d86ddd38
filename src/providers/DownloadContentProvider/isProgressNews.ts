import type { DownloadingProgressInfo } from '@/contexts/DownloadContentContext';
import { DOWNLOAD_PROGRESS_TRIGGER_UPDATE_DIFFERENCE, getDownloadProgressPercentage } from '@/defines';

const BYTES_STEP = 262_144;

const percentageOf = ({ totalBytesWritten, totalBytesExpectedToWrite }: DownloadingProgressInfo) =>
  getDownloadProgressPercentage(totalBytesWritten, totalBytesExpectedToWrite);

/** Whether a report is worth telling every reader, after the last one they were told. */
export function isProgressNews(report: DownloadingProgressInfo, last: DownloadingProgressInfo) {
  if (report.lessonId !== last.lessonId || report.collectionId !== last.collectionId) return true;
  if (report.totalBytesExpectedToWrite <= 0)
    return report.totalBytesWritten - last.totalBytesWritten >= BYTES_STEP;
  // The first size to be known gives the percentages their start.
  if (last.totalBytesExpectedToWrite <= 0) return true;
  return percentageOf(report) - percentageOf(last) >= DOWNLOAD_PROGRESS_TRIGGER_UPDATE_DIFFERENCE;
}
