import { saveWeeklyRepsHistory, updateWeeklyReps } from '@/api/profile';
import type { LessonPlaybackState, Profile, WeeklyReps } from '@/api/profile/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { WeeklyRepsState } from '@/contexts/ProfileContext';
import { EVENTS, TRAITS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import type { Store } from '@/utils/createStore';
import { getNextWeekStart, getWeekStart } from '@/utils/weeks';
import { closeWeeks, isOfWeek } from './weeks';

export type WeeklyRepsHelpers = Pick<AnalyticsContextValue, 'sendEvent' | 'setUserProperty'> & {
  weeklyTarget: () => number;
  /** The most recently played first. */
  playbackStates: () => readonly LessonPlaybackState[];
};

type Held = { ref: { current?: Profile }; store: Store<{ weeklyReps: WeeklyRepsState | null }> };

/** The lessons that the member finished this week, counted towards their goal. Past weeks are closed and kept. */
export function createWeeklyReps({ ref, store }: Held, helpers: WeeklyRepsHelpers) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** A week that has ended, as this device knows it. Others may know more. */
  let ended: { id: string; reps: WeeklyReps } | undefined;

  function show(weeklyReps: WeeklyRepsState | null) {
    const held = store.get().weeklyReps;
    const isSame =
      held?.count === weeklyReps?.count &&
      held?.target === weeklyReps?.target &&
      held?.weekStartTimestamp === weeklyReps?.weekStartTimestamp;
    if (!isSame) store.set({ weeklyReps });
  }

  /** Changes only `ref`: screens read the reps from the store's `weeklyReps`. */
  function hold(profile: Profile, weeklyReps: WeeklyReps) {
    ref.current = { ...profile, weeklyReps };
  }

  function archive(profile: Profile, reps: WeeklyReps, weekStart: number, target: number) {
    for (const week of closeWeeks(reps, weekStart, target)) void saveWeeklyRepsHistory(profile.id, week);
  }

  /** Shows what counts now, and closes the weeks that have ended once the profile was read since. */
  function sync() {
    const profile = ref.current;
    if (!profile) {
      show(null);
      return;
    }
    const target = helpers.weeklyTarget();
    const weekStart = getWeekStart(clock.now());
    const { id, weeklyReps: reps, readAt = 0 } = profile;
    const isCurrent = isOfWeek(reps, weekStart);
    show(
      isCurrent
        ? { count: reps.count, target, weekStartTimestamp: reps.weekStartTimestamp }
        : { count: 0, target, weekStartTimestamp: weekStart },
    );
    if (!isCurrent) helpers.setUserProperty(TRAITS.weekly_reps_count(0));
    if (readAt < weekStart) {
      if (reps && !isCurrent) ended = { id, reps };
      return;
    }
    // If another device has closed the week already, this adds the lessons that only this device knows.
    const closing = isCurrent ? ended?.id === id && ended.reps : reps;
    ended = undefined;
    if (closing) archive(profile, closing, weekStart, target);
    if (!closing || isCurrent) return;
    const fresh = { count: 0, weekStartTimestamp: weekStart, completedLessonIds: [] };
    hold(profile, fresh);
    void updateWeeklyReps(profile.id, fresh);
  }

  function report(lessonId: string, source: string, { count, target, weekStartTimestamp }: WeeklyRepsState) {
    const isWeekGoalReached = count >= target;
    const lesson = helpers.playbackStates().find(({ linkedContentId }) => linkedContentId === lessonId);
    void helpers.sendEvent(
      EVENTS.weekly_rep_completed({
        lessonId,
        lessonTitle: lesson?.linkedContentTitle,
        newCount: count,
        target,
        isWeekGoalReached,
        source,
      }),
    );
    if (isWeekGoalReached) void helpers.sendEvent(EVENTS.weekly_goal_reached({ target, weekStartTimestamp }));
  }

  /** Counts a lesson once a week. */
  async function increment(lessonId: string, source = 'playback') {
    const profile = ref.current;
    if (!profile) return;
    const target = helpers.weeklyTarget();
    const weekStart = getWeekStart(clock.now());
    const stored = profile.weeklyReps;
    const current = isOfWeek(stored, weekStart) ? stored : undefined;
    // The week that ended has not been closed yet, and the new one takes its place in the profile.
    if (stored && !current) archive(profile, stored, weekStart, target);
    const weekStartTimestamp = current?.weekStartTimestamp ?? weekStart;
    const counted = current?.completedLessonIds ?? [];
    if (counted.includes(lessonId)) return;

    const count = (current?.count ?? 0) + 1;
    const reps = { count, weekStartTimestamp, completedLessonIds: [...counted, lessonId] };
    // Held before anything is awaited, because a second lesson may end meanwhile.
    hold(profile, reps);
    show({ count, target, weekStartTimestamp });
    report(lessonId, source, { count, target, weekStartTimestamp });
    await updateWeeklyReps(profile.id, reps);
  }

  function waitForNextWeek() {
    const now = clock.now();
    const nextWeek = () => {
      sync();
      waitForNextWeek();
    };
    timer = setTimeout(nextWeek, getNextWeekStart(getWeekStart(now)) - now);
  }

  return {
    sync,
    increment,
    /** Waits for the beginning of the next week, to close this one. Returns a function that ends it. */
    start() {
      clearTimeout(timer);
      waitForNextWeek();
      return () => clearTimeout(timer);
    },
  };
}
