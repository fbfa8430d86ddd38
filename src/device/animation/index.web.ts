/** There is no such driver here, and asking for it fills the console. */
export const NATIVE_DRIVER = false;
