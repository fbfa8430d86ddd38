/** Browsers have no native driver, and react-native-web logs a warning for every animation that asks for it. */
export const NATIVE_DRIVER = false;
