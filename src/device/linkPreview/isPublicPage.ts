/** Addresses in posts are anybody's: none may lead to this device, its network, or hold a name and password. */
export function isPublicPage(address: string) {
  let url: URL;
  try {
    url = new URL(address);
  } catch {
    return false;
  }
  const { protocol, hostname, username, password } = url;
  if (!/^https?:$/.test(protocol) || username || password) return false;
  // Whatever is written in digits, in whichever way, is a machine and no public page.
  if (/^\[|^[\d.]+$|^0x/i.test(hostname)) return false;
  return (
    /\.[a-z][a-z\d-]+\.?$/i.test(hostname) &&
    !/\.(local|localhost|internal|lan|home|arpa)\.?$/i.test(hostname)
  );
}
