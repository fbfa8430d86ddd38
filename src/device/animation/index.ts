/**
 * For the `useNativeDriver` of React Native's animations: phones run them natively, without JavaScript for each step.
 */
export const NATIVE_DRIVER = true;
