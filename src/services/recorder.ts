import { localBackend } from '@/projectConfig';

/**
 * Stands in for an outside service that has no key or does not exist on this platform. In development the local
 * backend notes what the service would have been handed; elsewhere nothing happens.
 */
export async function record(service: string, call: string, args: unknown[]): Promise<undefined> {
  if (!localBackend) return;
  await fetch(`${localBackend.address}/recorder`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ service, call, args }),
  }).catch(() => {
    // Nothing depends on the record.
  });
}

type Calls = Record<string, (...args: never[]) => Promise<unknown>>;

/** A service of the same contract whose calls are only noted. */
export const recorded = <T extends Calls>(service: string, calls: readonly (keyof T & string)[]): T =>
  Object.fromEntries(
    calls.map((call) => [call, (...args: unknown[]) => record(service, call, args)]),
  ) as unknown as T;
