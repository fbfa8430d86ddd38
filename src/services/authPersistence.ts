import AsyncStorage from '@react-native-async-storage/async-storage';
import * as firebaseAuth from 'firebase/auth';
import type { Persistence } from 'firebase/auth';

// Native bundles have this export; the types, made for the browser, don't name it.
const { getReactNativePersistence } = firebaseAuth as unknown as {
  getReactNativePersistence: (storage: typeof AsyncStorage) => Persistence;
};

/** Where the sign-in is remembered. */
export const authPersistence = (): Persistence => getReactNativePersistence(AsyncStorage);
