import { getLevelState, reportLevelEvent } from '@/api/levels';
import type { LevelState } from '@/api/levels/types';
import type { LevelContextValue } from '@/contexts/LevelContext';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** Several changes in a row lead to one request, this long after the last of them. */
const REFRESH_DELAY_MS = 1500;
/** A drawer that opens shows a level that was read within this time without asking again. */
const RECENT_MS = 3000;
const MOST_TRIES = 5;

const nothingYet = { state: undefined, isLoaded: false, pulseKey: 0 };

const NETWORK = /network|unavailable|offline|timeout|deadline/i;
/** The network failed, not the event: it stays first in the queue, and this try doesn't count. */
const isNetworkLike = ({ code = '', kind }: ProjectError) =>
  NETWORK.test(code) || NETWORK.test(kind ?? '') || (code === 'cloudFunction' && !kind);
const isRefusal = ({ code }: ProjectError) =>
  code === 'level_event_rejected' || code === 'level_event_out_of_order';

const doneCount = ({ requirements }: LevelState) => requirements.filter(({ done }) => done).length;
const isGain = (before: LevelState, after: LevelState) =>
  after.level > before.level || (after.level === before.level && doneCount(after) > doneCount(before));

const withDone = (state: LevelState, keys: readonly string[]): LevelState => ({
  ...state,
  requirements: state.requirements.map((requirement) =>
    keys.includes(requirement.key) && !requirement.done
      ? { ...requirement, done: true, prog: 'Done' }
      : requirement,
  ),
});

/** The member's level: fetched after whatever may have changed it, and told of what only the application sees. */
export function createLevels() {
  /** The last level known to the device, until the backend has answered. */
  const beginning = () => ({ ...nothingYet, state: getLevelState.last?.() });
  const store = createStore<Pick<LevelContextValue, 'state' | 'isLoaded' | 'pulseKey'>>(beginning());
  /** Null: not known yet. */
  let member: string | undefined | null = null;
  /** Requirements to be reported, in order, and how often each has failed. */
  let queue: string[] = [];
  const tries = new Map<string, number>();
  // Requests are numbered. An answer to an older one doesn't replace that to a newer one.
  let latestRequest = 0;
  let latestApplied = 0;
  let fetchedAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isDraining = false;
  let isAskedAgain = false;

  function apply(answer: LevelState | undefined, request: number) {
    if (request < latestApplied) return;
    latestApplied = request;
    if (!answer?.requirements) return;
    const { state, pulseKey } = store.get();
    const next = withDone(answer, queue);
    if (state && JSON.stringify(state) === JSON.stringify(next)) return;
    store.set({ state: next, pulseKey: pulseKey + (state && isGain(state, next) ? 1 : 0) });
  }

  async function refresh() {
    const caller = member;
    if (!caller) return;
    const request = (latestRequest += 1);
    const answer = await getLevelState.orError();
    if (member !== caller || isProjectError(answer)) return;
    fetchedAt = clock.now();
    apply(answer, request);
  }

  function refreshSoon(delay = REFRESH_DELAY_MS) {
    if (!member || (delay === 0 && clock.now() - fetchedAt < RECENT_MS)) return;
    clearTimeout(timer);
    timer = setTimeout(refresh, delay);
  }

  function drop(key: string) {
    queue = queue.filter((queued) => queued !== key);
    tries.delete(key);
  }

  /** Sends what is queued until it is empty or has to wait. False: somebody else is signed in. */
  async function sendQueue(caller: string) {
    while (queue.length) {
      const [key] = queue;
      const request = (latestRequest += 1);
      const answer = await reportLevelEvent(key);
      if (member !== caller) return false;
      if (!isProjectError(answer)) {
        drop(key);
        apply(answer, request);
      } else if (isRefusal(answer)) {
        drop(key);
        await refresh();
        if (member !== caller) return false;
      } else if (isNetworkLike(answer)) return true;
      else {
        const failed = (tries.get(key) ?? 0) + 1;
        tries.set(key, failed);
        if (failed < MOST_TRIES) return true;
        drop(key);
      }
    }
    return true;
  }

  async function drain() {
    const caller = member;
    if (!caller) return;
    if (isDraining) {
      isAskedAgain = true;
      return;
    }
    isDraining = true;
    do {
      isAskedAgain = false;
      // Another member is signed in now, and has begun to send their own queue.
      if (!(await sendQueue(caller))) return;
    } while (isAskedAgain);
    isDraining = false;
  }

  function report(key: string) {
    if (!member || queue.includes(key)) return;
    const { state, pulseKey } = store.get();
    const requirement = state?.requirements.find((each) => each.key === key);
    if (requirement?.done) return;
    const level = state?.levels?.find(({ requirements }) => requirements.some((each) => each.key === key));
    if (state && level && level.level < state.level) return;
    queue = [...queue, key];
    if (state && requirement) store.set({ state: withDone(state, [key]), pulseKey: pulseKey + 1 });
    void drain();
  }

  async function load() {
    const caller = member;
    await refresh();
    await drain();
    if (member === caller) store.set({ isLoaded: true });
  }

  return {
    store,
    setMember(userId?: string) {
      if (userId === member) return;
      member = userId;
      queue = [];
      tries.clear();
      latestApplied = latestRequest += 1;
      fetchedAt = 0;
      isDraining = false;
      clearTimeout(timer);
      store.set(userId ? beginning() : nothingYet);
      void load();
    },
    /** The application is in front again. */
    comeBack: () => void (member && load()),
    stop: () => clearTimeout(timer),
    operations: {
      report,
      refresh,
      refreshSoon,
    } satisfies Partial<LevelContextValue>,
  };
}
