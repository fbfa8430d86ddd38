const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** An id of 20 letters and digits, made on the device so that sending a record twice makes one record. */
export function newId(length = 20): string {
  const bytes = new Uint8Array(length * 2);
  if (globalThis.crypto?.getRandomValues) globalThis.crypto.getRandomValues(bytes);
  else bytes.forEach((_, index) => (bytes[index] = Math.floor(Math.random() * 256)));
  // 248 is the largest multiple of 62 under 256: higher bytes would favour the first letters.
  let id = '';
  for (const byte of bytes) if (byte < 248 && id.length < length) id += letters[byte % 62];
  return id.length === length ? id : newId(length);
}
