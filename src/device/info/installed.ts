import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

/** What the store has installed. */
export const installed: { version?: string; build?: string } = {
  version: nativeApplicationVersion ?? undefined,
  build: nativeBuildVersion ?? undefined,
};
