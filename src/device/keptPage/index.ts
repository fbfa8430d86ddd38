/** An installed application needs no connection to open. */
export const keepPage = () => {};

/** All code is in the application. */
export const renewPage = (_error: unknown) => false;
