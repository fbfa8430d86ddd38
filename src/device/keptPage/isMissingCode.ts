/**
 * A screen's code could not be fetched: there is no connection, or a newer build took the place of this one. Some hosts
 * answer with their page then, and what is unknown is only the module that should have come.
 */
export const isMissingCode = (error: unknown) => {
  const { name, message } = (error ?? {}) as Partial<Error>;
  return name === 'AsyncRequireError' || /^Requiring unknown module/.test(message ?? '');
};
