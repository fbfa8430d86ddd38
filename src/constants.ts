/*
 * Works out version and device labels once, when the module loads; the installed app's values come
 * first, and RELEASE fills in for null or undefined.
 */
import { Platform } from 'react-native';

import { deviceName } from '@/device/info/deviceName';
import { installed } from '@/device/info/installed';
import { RELEASE } from './projectConfig';

export const SHORT_VERSION = installed.version ?? RELEASE.version;
export const BUILD_VERSION = installed.build ?? RELEASE.build;
/** As members see it. */
export const FORMATTED_VERSION = `${SHORT_VERSION} (${BUILD_VERSION})`;

export const PLATFORM_STRING = Platform.select({ ios: 'iOS', android: 'Android', default: 'Web' });
/**
 * A promise in every case, so readers have to await it.
 */
export const DEVICE_NAME: Promise<string> = Promise.resolve(deviceName() ?? PLATFORM_STRING);
