import type { CloudFunction } from '../types';

/** Every cloud function under its full name. */
export const functions: Record<string, CloudFunction> = {};

/** Those that answer without a sign-in too. */
export const openFunctions = new Set(['getForceUpdateStatusSecondGen', 'redeemAppHandoffTokenSecondGen']);
