/** Lets one tab of a browser work at a time. Phones, and pages without a lock, have only themselves. */
export function tabLock(name: string) {
  return async (work: () => Promise<void>): Promise<void> => {
    const locks = globalThis.navigator?.locks;
    if (!locks) return work();
    await locks.request(name, work);
  };
}
