/**
 * A screen's code could not be fetched: there is no connection, or a newer build took the place of this one. Some hosts
 * send their page instead of a missing script: then only the module that it should have brought is unknown.
 */
export const isMissingCode = (error: unknown) => {
  const { name, message } = (error ?? {}) as Partial<Error>;
  return name === 'AsyncRequireError' || /^Requiring unknown module/.test(message ?? '');
};
