/** Lets one tab of a browser work at a time. Phones, and pages without a lock, have only themselves. */
export function tabLock(name: string) {
  return async (work: () => Promise<void>): Promise<void> => {
    const locks = globalThis.navigator?.locks;
    if (!locks) return work();
    await locks.request(name, work);
  };
}

/** What several pages of a browser may use at once, and only one that is alone may clear. */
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
    /** Ends when nobody clears it any more. */
    use: () => (isUsed ??= beginUse()),
    async whenUnused(work: () => Promise<unknown>) {
      if (!locks) await work();
      else await locks.request(name, { ifAvailable: true }, (lock) => lock && work()).catch(() => {});
    },
  };
}
