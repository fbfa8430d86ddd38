/*
 * Serves the app's file operations on phones by handing each one to Expo's file system, with paths
 * passed on unchanged. A new folder is made together with its parents and then kept out of backups
 * where the native part can do that.
 */
import * as FileSystem from 'expo-file-system/legacy';

import { nativePart } from '@/device/nativePart';
import { log } from '@/utils/log';
import type { FileStore, OpenStored } from './types';

export const files = {
  documentsFolder: FileSystem.documentDirectory ?? 'file:///',
  async info(path) {
    const info = await FileSystem.getInfoAsync(path);
    return {
      exists: info.exists,
      isFolder: info.isDirectory,
      size: info.exists && !info.isDirectory ? info.size : 0,
    };
  },
  async makeFolder(path) {
    if ((await FileSystem.getInfoAsync(path)).exists) return;
    await FileSystem.makeDirectoryAsync(path, { intermediates: true });
    try {
      // Reached only for a folder made just now, as an existing one returns earlier. A failure is
      // logged and goes no further, so the folder can still be used.
      await nativePart?.keepOutOfBackups?.(path);
    } catch (error) {
      log('[FILES]', 'This folder will be in backups', error);
    }
  },
  list: (path) => FileSystem.readDirectoryAsync(path),
  move: (from, to) => FileSystem.moveAsync({ from, to }),
  delete: (path) => FileSystem.deleteAsync(path, { idempotent: true }),
  // Read as Base64 because the bytes needn't be valid UTF-8 text; atob then gives one character
  // per byte.
  beginning: async (path, length) =>
    atob(
      await FileSystem.readAsStringAsync(path, {
        encoding: FileSystem.EncodingType.Base64,
        position: 0,
        length,
      }),
    ),
  freeSpace: () => FileSystem.getFreeDiskStorageAsync(),
  totalSpace: () => FileSystem.getTotalDiskCapacityAsync(),
} satisfies FileStore;

export const openStored = (async (url) => ({ url, release: () => {} })) satisfies OpenStored;
