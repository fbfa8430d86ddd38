import { localBackend } from '@/projectConfig';

type Call = { service: string; call: string; args: unknown };

const GATHER_MS = 100;
const LIMIT_MS = 5000;

const waiting: Call[] = [];
let sending: Promise<void> | undefined;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * All calls of a moment go together: a sign-in alone makes over a hundred. One request at a time, because a browser
 * has few connections to one address, and a silent backend must not take them all.
 */
async function send(address: string) {
  await pause(GATHER_MS);
  while (waiting.length) {
    const body = JSON.stringify(waiting.splice(0));
    const abort = new AbortController();
    const limit = setTimeout(() => abort.abort(), LIMIT_MS);
    await fetch(`${address}/recorder`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
      // Arrives even when the page is left; browsers allow that for small bodies only.
      keepalive: body.length < 60_000,
      signal: abort.signal,
    }).catch(() => {
      // Nothing depends on the record.
    });
    clearTimeout(limit);
  }
  sending = undefined;
}

/**
 * Stands in for an outside service that has no key or does not exist on this platform. In development the local
 * backend notes what the service would have been handed; elsewhere nothing happens.
 */
export async function record(service: string, call: string, args: unknown[]): Promise<undefined> {
  if (!localBackend) return;
  waiting.push({ service, call, args });
  sending ??= send(localBackend.address);
}

type Calls = Record<string, (...args: never[]) => Promise<unknown>>;

/** A service of the same contract whose calls are only noted. */
export const recorded = <T extends Calls>(service: string, calls: readonly (keyof T & string)[]): T =>
  Object.fromEntries(
    calls.map((call) => [call, (...args: unknown[]) => record(service, call, args)]),
  ) as unknown as T;
