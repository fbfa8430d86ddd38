import DeviceInfo from 'react-native-device-info';

import { sized } from './figures';
import type { GetDeviceInfo, GetUsedMemory } from './types';

export const getDeviceInfo = (() => {
  try {
    return {
      custom_memoryUsed: sized(DeviceInfo.getUsedMemorySync(), 'App memory usage'),
      custom_totalMemory: sized(DeviceInfo.getTotalMemorySync(), 'Device total memory'),
      custom_isLowRamDev: { value: DeviceInfo.isLowRamDevice(), description: 'Device has low RAM' },
      custom_freeDiskStorage: sized(
        DeviceInfo.getFreeDiskStorageSync(),
        'Device available storage size (both root and data file systems) - Not accurate all the time',
      ),
      custom_totalDiskCapacity: sized(
        DeviceInfo.getTotalDiskCapacitySync(),
        'Full disk storage size (both root and data file systems)',
      ),
      custom_maxMemory: sized(
        DeviceInfo.getMaxMemorySync(),
        'Maximum amount of memory that the VM will attempt to use',
      ),
    };
  } catch {
    return {};
  }
}) satisfies GetDeviceInfo;

export const getUsedMemory = (() =>
  DeviceInfo.getUsedMemory().catch(() => undefined)) satisfies GetUsedMemory;
