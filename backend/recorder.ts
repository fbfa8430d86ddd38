/**
 * What outside services would have been handed: analytics, attribution, crash reports, pushes, mail. The
 * application posts lists of `{service, call, args}` to `/recorder`, from wherever it runs; `GET /__demo/recorded` shows
 * it, on this machine only. Kept in memory.
 */
export type Recorded = { service: string; call: string; args: unknown; at: number };

const most = 5000;

export function createRecorder(now: () => number) {
  let all: Recorded[] = [];
  return {
    record: (service: string, call: string, args: unknown) => {
      all.push({ service, call, args, at: now() });
      if (all.length > most) all = all.slice(-most);
    },
    all: () => all,
    clear: () => {
      all = [];
    },
  };
}
