import { appPresence, watchAppPresence } from '@/device/appState';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { clamp } from './seeking';

/** How long the countdown runs when it begins with the lesson's end. */
export const UP_NEXT_MS = 10_000;

/** Over its last seconds the countdown follows the lesson itself. */
const FOLLOWED_S = 10;
const FOLLOW_STEP_MS = 250;

export type CountdownInput = {
  /** There is a next lesson, and it may start by itself. */
  enabled: boolean;
  /** The next lesson can't begin while the application is in the background. */
  needsMember: boolean;
  ended: boolean;
  /** Seconds; a length of 0 is an unknown one. */
  position: number;
  duration: number;
  /** Another lesson begins anew. */
  lessonId?: string;
};

/** The fill, from 0 to 1, moves evenly from one value to another. */
export type Motion = { from: number; to: number; startedAt: number; ms: number };

const EMPTY: Motion = { from: 0, to: 0, startedAt: 0, ms: 0 };

export const fillAt = ({ from, to, startedAt, ms }: Motion, now: number) =>
  ms > 0 ? from + (to - from) * clamp((now - startedAt) / ms, 1) : to;

/** Never 0: by then the next lesson plays. */
export const secondsLeft = (fill: number) =>
  Math.max(1, Math.ceil(Math.round((1 - fill) * UP_NEXT_MS) / 1000));

/** Leads from the end of a lesson to the next one. `onElapsed` is called at most once a lesson. */
export function createUpNextCountdown(onElapsed: () => void, initialPaused = false) {
  const store = createStore({
    motion: EMPTY,
    /** The last seconds run, or the lesson is over. */
    armed: false,
    enabled: false,
    /** By the member. */
    userPaused: initialPaused,
  });
  let input: CountdownInput | undefined;
  let mode: 'idle' | 'following' | 'counting' | 'waiting' = 'idle';
  let hasFired = false;
  let run: ReturnType<typeof setTimeout> | undefined;

  function move(to: number, ms = 0) {
    const now = clock.now();
    store.set(({ motion }) => ({ motion: { from: fillAt(motion, now), to, startedAt: now, ms } }));
  }

  function stop() {
    clearTimeout(run);
    run = undefined;
    move(fillAt(store.get().motion, clock.now()));
  }

  function empty() {
    stop();
    mode = 'idle';
    store.set({ motion: EMPTY });
  }

  function cancel() {
    empty();
    hasFired = false;
    store.set({ userPaused: false });
  }

  function fire() {
    stop();
    move(1);
    if (hasFired) return;
    hasFired = true;
    onElapsed();
  }

  function count() {
    mode = 'counting';
    if (run !== undefined) return;
    const ms = (1 - fillAt(store.get().motion, clock.now())) * UP_NEXT_MS;
    move(1, ms);
    run = setTimeout(fire, ms);
  }

  const isDue = () => !!input?.ended && input.enabled && !hasFired && !store.get().userPaused;

  function follow({ position, duration }: CountdownInput, isNearEnd: boolean) {
    if (!isNearEnd) {
      if (mode === 'following') empty();
      return;
    }
    mode = 'following';
    if (!store.get().userPaused) move(clamp(1 - (duration - position) / FOLLOWED_S, 1), FOLLOW_STEP_MS);
  }

  /**
   * The lesson has ended while the application is in the background: the next one begins at once. If that isn't
   * possible, the whole countdown runs once the member is back.
   */
  function goOnUnseen() {
    if (!input?.needsMember) return fire();
    empty();
    mode = 'waiting';
  }

  function end({ enabled }: CountdownInput) {
    if (!enabled) stop();
    else if (!isDue()) return;
    else if (appPresence() === 'background') goOnUnseen();
    else if (mode === 'following') fire();
    else count();
  }

  /** Takes what the player reports. */
  function update(next: CountdownInput) {
    const before = input;
    input = next;
    const { enabled, ended, position, duration, lessonId } = next;
    const isOther = !!before && before.lessonId !== lessonId;
    if (isOther || (before?.ended && !ended)) cancel();

    const isNearEnd = enabled && !ended && duration > 0 && duration - position <= FOLLOWED_S;
    store.set({ armed: isNearEnd || ended, enabled });
    if (!ended) follow(next, isNearEnd);
    else if (isOther || !before?.ended || before.enabled !== enabled) end(next);
  }

  function togglePaused() {
    const userPaused = !store.get().userPaused;
    stop();
    store.set({ userPaused });
    if (userPaused) return;
    if (isDue()) {
      // After a pause the whole countdown runs again.
      empty();
      count();
    } else if (input && !input.ended) update(input);
  }

  /** Returns a function that ends it. */
  function watch() {
    const release = watchAppPresence((presence) => {
      if (!isDue()) return;
      if (presence === 'background') goOnUnseen();
      else if (mode === 'waiting') count();
    });
    return () => {
      release();
      stop();
    };
  }

  return { store, update, togglePaused, cancel, watch };
}

export type UpNextCountdown = ReturnType<typeof createUpNextCountdown>;
