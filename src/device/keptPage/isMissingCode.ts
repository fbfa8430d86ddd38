/** A screen's code could not be fetched: there is no connection, or a newer build took the place of this one. */
export const isMissingCode = (error: unknown) => (error as Error | undefined)?.name === 'AsyncRequireError';
