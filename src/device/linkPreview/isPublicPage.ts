/**
 * Anybody can write an address into a post. So none is read that leads to this device or its network, or that holds a
 * name and password.
 */
export function isPublicPage(address: string) {
  let url: URL;
  try {
    url = new URL(address);
  } catch {
    return false;
  }
  const { protocol, hostname, username, password } = url;
  if (!/^https?:$/.test(protocol) || username || password) return false;
  // A host that is written in digits, in any notation, is a machine's address and no public page.
  if (/^\[|^[\d.]+$|^0x/i.test(hostname)) return false;
  return (
    /\.[a-z][a-z\d-]+\.?$/i.test(hostname) &&
    !/\.(local|localhost|internal|lan|home|arpa)\.?$/i.test(hostname)
  );
}
