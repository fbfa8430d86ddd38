import { memberStore } from '@/services/memberStores';

/**
 * What a member wrote and the backend has not taken: still being typed, or refused. It outlives the page, waits until
 * its member is back, and each text has a place of its own. A write that was handed on waits in the queue instead.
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
