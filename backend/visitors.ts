/**
 * Decides which requests are answered. Any website that is open in a browser on this machine can send requests here,
 * even under a host name of its own. So only this machine is let in; if `host` opens the backend to the network, the
 * machine's own network addresses are too.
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

  /** Only browsers send an origin, and old clients send no host. */
  return ({ headers: { host: asked, origin } }: IncomingMessage) =>
    (asked === undefined || isOurs(hostNameOf(`http://${asked}`))) &&
    (origin === undefined || isOurs(hostNameOf(origin)));
}
