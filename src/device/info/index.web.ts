import type { GetDeviceInfo, GetUsedMemory } from '@/device/info/types';

// A browser keeps these figures to itself.
export const getDeviceInfo = (() => ({})) satisfies GetDeviceInfo;
export const getUsedMemory = (async () => undefined) satisfies GetUsedMemory;
