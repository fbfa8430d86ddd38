import { memberStore } from '@/services/memberStores';

/**
 * Texts that a member has written and the backend doesn't have: they are still being typed, or were refused. They
 * outlive the page and wait until their member is back. Once a text was handed over as a write, it waits in the queue
 * of writes instead.
 */
export function unsaved<T>(name: string, revive: (kept: any) => T = (kept) => kept) {
  const store = memberStore(`unsaved-${name}`);

  function read(key: string): T | undefined {
    try {
      const kept = JSON.parse(store.getString(key) ?? 'null');
      return kept ? revive(kept) : undefined;
    } catch {
      return undefined;
    }
  }

  return {
    get: (memberId: string, place: string) => read(`${memberId}/${place}`),
    all: (memberId: string) =>
      store
        .keys()
        .filter((key) => key.startsWith(`${memberId}/`))
        .map(read)
        .filter((entry) => entry !== undefined),
    keep: (memberId: string, place: string, entry: T) =>
      store.set(`${memberId}/${place}`, JSON.stringify(entry)),
    forget: (memberId: string, place: string) => store.delete(`${memberId}/${place}`),
    subscribe: store.subscribe,
  };
}
