/** An installed application needs no connection to open. */
export const keepPage = () => {};

/** Phones have all code from the start, so none can be missing. */
export const renewPage = (_error: unknown) => false;
