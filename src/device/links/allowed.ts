function schemeOf(address: string) {
  try {
    return new URL(address).protocol;
  } catch {
    return undefined;
  }
}

/** A page of the web. Links and pushes that reach the application may open nothing else. */
export const isWebAddress = (address: string) => /^https?:$/.test(schemeOf(address) ?? '');

/** Addresses that may leave the application, whoever wrote them. */
export const isOutsideAddress = (address: string) => isWebAddress(address) || schemeOf(address) === 'mailto:';
