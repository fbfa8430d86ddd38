/** Remote values: only what a switch sets. The application's own table holds the defaults. */
import type { Switches } from './switches';

export const isConfigCall = (pathname: string) =>
  /^\/v1\/projects\/[^/]+\/namespaces\/firebase:fetch$/.test(pathname);

export function remoteValues(switches: Switches) {
  const entries = switches.values('remote').map((text) => {
    const at = text.indexOf('=');
    return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)];
  });
  if (!entries.length) return { state: 'NO_TEMPLATE' };
  return { entries: Object.fromEntries(entries), state: 'UPDATE', templateVersion: '1' };
}
