/**
 * Notes what outside services would have received: analytics, attribution, crash reports, pushes, mails. The
 * application posts lists of `{service, call, args}` to `/recorder`; `GET /__demo/recorded` shows them, on this machine
 * only. They are held in memory.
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
