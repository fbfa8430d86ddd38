/** An installed application needs no connection to open. */
export const keepPage = () => {};
