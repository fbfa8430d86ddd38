/** Addresses that may leave the application, whoever wrote them. */
export function isOutsideAddress(address: string) {
  try {
    return ['http:', 'https:', 'mailto:'].includes(new URL(address).protocol);
  } catch {
    return false;
  }
}
