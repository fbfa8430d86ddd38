/*
 * Declares what the download code is given from outside: the device's files, transfers, storage
 * and lists on one side, functions of other contexts on the other. Factories such as
 * `createFileTransfer` and `createPreparation` take out just the members they use.
 */
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { NetworkConnectionContextValue } from '@/contexts/NetworkConnectionContext';
import type { SignedUrlContextValue } from '@/contexts/SignedUrlContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import type { FileStore } from '@/device/files/types';
import type { CreateTransfer } from '@/device/transfers/types';
import type { DownloadLists } from './createDownloadLists';
import type { SettingStore } from './createWifiSetting';

export type DownloadDevice = {
  files: FileStore;
  createTransfer: CreateTransfer;
  storage: SettingStore;
  keepDocuments: (paths: string[]) => Promise<void>;
  /**
   * `transferFile` compares `lists.member()` before and after its waits to notice a change of
   * member.
   */
  lists: DownloadLists;
};

export type DownloadNeighbours = Pick<
  SignedUrlContextValue,
  'fetchAndUpdateSignedUrls' | 'getSignedUrlsObjectForId'
> &
  Pick<AnalyticsContextValue, 'sendEvent' | 'setUserProperty'> &
  Pick<ToastContextValue, 'showToast'> &
  NetworkConnectionContextValue;
