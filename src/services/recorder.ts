import { localBackend } from '@/projectConfig';

type Call = { service: string; call: string; args: unknown };

const waiting: Call[] = [];

/** All calls of a moment go together: a sign-in alone makes over a hundred. */
function send(address: string) {
  const body = JSON.stringify(waiting.splice(0));
  fetch(`${address}/recorder`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body,
    // Arrives even when the page is left; browsers allow that for small bodies only.
    keepalive: body.length < 60_000,
  }).catch(() => {
    // Nothing depends on the record.
  });
}

/**
 * Stands in for an outside service that has no key or does not exist on this platform. In development the local
 * backend notes what the service would have been handed; elsewhere nothing happens.
 */
export async function record(service: string, call: string, args: unknown[]): Promise<undefined> {
  if (!localBackend) return;
  const { address } = localBackend;
  if (!waiting.length) setTimeout(() => send(address), 100);
  waiting.push({ service, call, args });
}

type Calls = Record<string, (...args: never[]) => Promise<unknown>>;

/** A service of the same contract whose calls are only noted. */
export const recorded = <T extends Calls>(service: string, calls: readonly (keyof T & string)[]): T =>
  Object.fromEntries(
    calls.map((call) => [call, (...args: unknown[]) => record(service, call, args)]),
  ) as unknown as T;
