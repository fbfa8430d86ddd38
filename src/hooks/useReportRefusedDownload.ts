/*
 * Sends the analytics event for a refused download, joining the reason with the download session
 * and the Wi-Fi setting. Free and total space are measured only when space was the reason.
 */
import { use } from 'react';

import { formatBytes } from '@/api/signedUrls';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { files } from '@/device/files';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';

/**
 * Cuts exactly three characters, which fits a text that ends in a space and a two-letter unit: '12
 * GB' becomes '12'.
 */
const withoutUnit = (bytes: number) => formatBytes(bytes).slice(0, -3);

async function spaceOnDevice() {
  const [free, total] = await Promise.all([files.freeSpace(), files.totalSpace()]);
  return { remainingSpace: withoutUnit(free), totalSpace: withoutUnit(total) };
}

/** Reports a download that could not begin. Nobody waits for it. */
export function useReportRefusedDownload() {
  const { getDownloadSessionId, downloadOnlyOnWifi } = use(DownloadContentContext);
  const { sendEvent } = use(AnalyticsContext);
  return async (reason: 'noWifi' | 'noSpace', id: string, groupId?: string) => {
    // Measuring the space is inside the `try` too, so a failure there is logged and does not reach
    // a caller that isn't waiting.
    try {
      const space = reason === 'noSpace' ? await spaceOnDevice() : undefined;
      const downloadSessionId = getDownloadSessionId(id);
      const event = { ...space, reason, id, groupId, downloadSessionId, wifiOnParam: downloadOnlyOnWifi };
      await sendEvent(EVENTS.download_error(event));
    } catch (error) {
      log('[DOWNLOAD]', 'A refused download could not be reported', error);
    }
  };
}
