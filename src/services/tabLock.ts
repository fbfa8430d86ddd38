/** Lets one tab of a browser work at a time. Phones, and pages without a lock, have only themselves. */
export function tabLock(name: string) {
  return async (work: () => Promise<void>): Promise<void> => {
    const locks = globalThis.navigator?.locks;
    if (!locks) return work();
    await locks.request(name, work);
  };
}

/**
 * A storage place that several tabs of a browser may use at the same time. `whenUnused` runs its work, such as clearing
 * the place, only while no tab uses it.
 */
export function sharedPlace(name: string) {
  const locks = globalThis.navigator?.locks;
  let isUsed: Promise<void> | undefined;

  async function beginUse() {
    if (!locks) return;
    await new Promise<void>((begin) => {
      const untilThePageIsGone = new Promise(() => {});
      const hold = () => {
        begin();
        return untilThePageIsGone;
      };
      locks.request(name, { mode: 'shared' }, hold).catch(() => begin());
    });
  }

  return {
    /** Keeps the place in use until this tab is closed. Waits while another tab clears it. */
    use: () => (isUsed ??= beginUse()),
    async whenUnused(work: () => Promise<unknown>) {
      if (!locks) await work();
      else await locks.request(name, { ifAvailable: true }, (lock) => lock && work()).catch(() => {});
    },
  };
}
