/** Phones have no address bar. */
export const addressBar = {
  read: (): string | undefined => undefined,
  write: (_address: string) => {},
};
