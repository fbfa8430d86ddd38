/** For `useNativeDriver`: phones move things without the script's help. */
export const NATIVE_DRIVER = true;
