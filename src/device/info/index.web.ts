import type { GetDeviceInfo, GetUsedMemory } from './types';

// A browser keeps these figures to itself.
export const getDeviceInfo = (() => ({})) satisfies GetDeviceInfo;
export const getUsedMemory = (async () => undefined) satisfies GetUsedMemory;
