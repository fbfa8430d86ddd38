/*
 * Derives a lesson's download state from the download context on each render, and returns it with
 * a progress fraction and a press handler that suits it. A press either starts the download, opens
 * the drawer of a downloaded lesson or asks before stopping. A start has to pass the connection
 * check and then the space check; failing one leads to a report and an alert with a way to the
 * download settings. The hook keeps no state of its own.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { NetworkConnectionContext } from '@/contexts/NetworkConnectionContext';
import { showAlert } from '@/device/dialogs';
import { lessonDownloadFraction } from '@/hooks/useCollectionDownload';
import { useReportRefusedDownload } from '@/hooks/useReportRefusedDownload';
import type { RootParams } from '@/navigation/routes';

export type DownloadState = 'download' | 'downloadQueue' | 'downloading' | 'downloaded';

/** What a lesson's row passes on to `DownloadedItemDrawer`, which a press opens once the lesson is downloaded. */
export type DownloadedItemHandlers = Pick<
  RootParams['DownloadedItemDrawer'],
  'context' | 'onPlayerDismiss' | 'onLessonDelete'
>;

/** Where one lesson of a group stands on its way to the device, and what a press then does. */
export function useLessonDownload(lesson: Lesson, group: ContentGroup, handlers: DownloadedItemHandlers) {
  const downloads = use(DownloadContentContext);
  const { getInternetConnectionType } = use(NetworkConnectionContext);
  const reportRefused = useReportRefusedDownload();
  const navigation = useNavigation();
  // Group first, lesson second, as the context's functions expect. `as const` makes this a tuple,
  // which TypeScript needs to spread it into fixed parameters.
  const of = [group.id, lesson.id] as const;

  // The order decides when several answers are true: queued wins over downloading, and downloading
  // over downloaded.
  function findState(): DownloadState {
    if (downloads.isLessonInDownloadingQueue(...of)) return 'downloadQueue';
    if (downloads.isLessonDownloading(...of)) return 'downloading';
    return downloads.isLessonDownloaded(...of) ? 'downloaded' : 'download';
  }
  const state = findState();

  const offerSettings = (title: string, message: string, text: string) =>
    showAlert(title, message, [
      { text: 'Cancel', style: 'cancel' },
      { text, onPress: () => navigation.navigate('ManageDownloads') },
    ]);

  async function start() {
    // The connection is only looked up when downloads are limited to Wi-Fi. Any answer but `wifi`
    // then ends the start, so cellular passes only with that setting off.
    if (downloads.downloadOnlyOnWifi && (await getInternetConnectionType()) !== 'wifi') {
      void reportRefused('noWifi', lesson.id, group.id);
      offerSettings(
        'Waiting for Wi-Fi',
        'A Wi-Fi connection is required to continue downloading.',
        'Download Settings',
      );
      return;
    }
    // Reached only after the connection check, so a member who lacks both Wi-Fi and space hears of
    // Wi-Fi first.
    if (downloads.isEnoughSpaceOnDisk(lesson.id)) {
      void downloads.downloadLesson(...of);
      return;
    }
    offerSettings(
      'Not Enough Space',
      'You can free up space by managing your downloads in Account.',
      'Manage Downloads',
    );
    void reportRefused('noSpace', lesson.id, group.id);
  }

  // Acts on the state of the render that made it. Queued and downloading have no branch of their
  // own and fall through to the question at the end.
  function press() {
    if (state === 'download') return void start();
    if (state === 'downloaded')
      return navigation.navigate('DownloadedItemDrawer', { ...handlers, lesson, contentGroup: group });
    return showAlert('Confirmation', 'Are you sure you want to stop downloading this lesson?', [
      { text: 'Cancel', style: 'cancel' },
      {
        text: 'Stop',
        style: 'destructive',
        // Cancelling happens only here. The other button has no handler, so the download simply
        // goes on.
        onPress: () => void downloads.cancelDownloadingLesson(...of),
      },
    ]);
  }

  // Worked out in every state, though `DownloadFace` draws it only while the lesson is
  // downloading.
  const fraction = lessonDownloadFraction(
    downloads.downloadingProgressInfo,
    ...of,
    downloads.getFileSizeForId(lesson.id),
  );
  return { state, fraction, press };
}
