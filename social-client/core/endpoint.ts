/** Where the social cloud is. Both the live connection and every file address follow from this one setting. */
export type SocketMaker = new (address: string) => WebSocket;

export type Endpoint = { http: string; key: string; WebSocket?: SocketMaker };

let endpoint: Endpoint | undefined;

/** "/social" means the host that the page came from. */
const whole = (address: string) =>
  (address.startsWith('/') ? globalThis.location.origin + address : address).replace(/\/+$/, '');

export function setEndpoint(next: Endpoint) {
  const http = whole(next.http);
  const isNew = http !== endpoint?.http || next.key !== endpoint.key;
  endpoint = { ...next, http };
  return isNew;
}

export const getEndpoint = () => endpoint;
