/**
 * Who is answered. Any website that a browser on this machine has open can send requests here, under a host name of
 * its own too: only what comes from this machine, or with an open host from its network's addresses, is let in.
 */
import type { IncomingMessage } from 'http';
import { networkInterfaces } from 'os';

const here = ['localhost', '127.0.0.1', '[::1]'];

const networkAddresses = () =>
  Object.values(networkInterfaces())
    .flatMap((each) => each ?? [])
    .map(({ family, address }) => (family === 'IPv6' ? `[${address}]` : address));

const hostNameOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : undefined);

export function createDoor(host: string) {
  const isOpen = ![...here, '::1'].includes(host);
  const isOurs = (name: string | undefined) =>
    name !== undefined &&
    (here.includes(name) || (isOpen && (name === host || networkAddresses().includes(name))));

  /** Only browsers name an origin, and old clients no host. */
  return ({ headers: { host: asked, origin } }: IncomingMessage) =>
    (asked === undefined || isOurs(hostNameOf(`http://${asked}`))) &&
    (origin === undefined || isOurs(hostNameOf(origin)));
}
