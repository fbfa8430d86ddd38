import * as Application from 'expo-application';
import { Platform } from 'react-native';

import { deviceName } from '@/device/info/deviceName';
import { RELEASE } from './projectConfig';

// A browser knows no version of the application: there it is the one that was built.
export const SHORT_VERSION = Application.nativeApplicationVersion ?? RELEASE.version;
export const BUILD_VERSION = Application.nativeBuildVersion ?? RELEASE.build;
/** As members see it. */
export const FORMATTED_VERSION = `${SHORT_VERSION} (${BUILD_VERSION})`;

export const PLATFORM_STRING = Platform.select({ ios: 'iOS', android: 'Android', default: 'Web' });
export const DEVICE_NAME: Promise<string> = Promise.resolve(deviceName() ?? PLATFORM_STRING);
