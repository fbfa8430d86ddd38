import type { deviceName as phone } from '@/device/info/deviceName';

// Browsers don't tell, and the library that guesses is as large as a screen.
export const deviceName = (() => undefined) satisfies typeof phone;
