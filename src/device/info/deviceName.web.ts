import type { deviceName as phone } from './deviceName';

// Browsers don't tell, and the library that guesses is as large as a screen.
export const deviceName = (() => undefined) satisfies typeof phone;
