import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

/** The version that was installed from the store. The code that runs may be newer. */
export const installed: { version?: string; build?: string } = {
  version: nativeApplicationVersion ?? undefined,
  build: nativeBuildVersion ?? undefined,
};
