import type { deviceName as phone } from './deviceName';

// Browsers don't tell, and the part of expo-device that guesses is as large as a screen.
export const deviceName = (() => undefined) satisfies typeof phone;
