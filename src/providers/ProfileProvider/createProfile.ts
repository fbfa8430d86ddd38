import {
  deleteOldProfileFields,
  getProfileByUserId,
  OLD_PROFILE_FIELDS,
  saveWeeklyRepsHistory,
  updateFavoriteLessons,
  updateFinishedLessons,
  updateFirstInteractionData,
  updateInteractionData,
  updateProfileAutoplay,
  updateProfileContentReminders,
  updateSavedItems,
  updateWeeklyReps,
} from '@/api/profile';
import type { LessonPlaybackState, Profile, WeeklyReps } from '@/api/profile/types';
import { SHORT_VERSION } from '@/constants';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { ProfileContextValue, WeeklyRepsState } from '@/contexts/ProfileContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { syncAutoplayFromProfile } from '@/playback/autoplay';
import { EVENTS, TRAITS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { userTraits } from './userTraits';
import { closeWeeks, getNextWeekStart, getWeekStart, isOfWeek } from './weeks';

export type ProfileHelpers = Pick<
  AnalyticsContextValue,
  'sendEvent' | 'setUserProperty' | 'updateFirstInteractionProperties'
> &
  Pick<TabsDataContextValue, 'refreshData' | 'clearTabsData'> & {
    /** The signed-in account's id. */
    userId: () => string | undefined;
    weeklyTarget: () => number;
    showToast: (message: string) => void;
    setPlaybackStates: (profile?: Profile) => void;
    /** The most recently played first. */
    playbackStates: () => readonly LessonPlaybackState[];
  };

type State = { currentProfile?: Profile; previousProfile?: Profile; weeklyReps: WeeklyRepsState | null };

/**
 * The signed-in member: what everybody reads, and the changes that show at once and are written behind. `initial` is
 * shown from the first drawing on; all that follows from a member waits until somebody sets the profile.
 */
export function createProfile(helpers: ProfileHelpers, initial?: Profile) {
  const store = createStore<State>({ currentProfile: initial, weeklyReps: null });
  const ref: { current?: Profile } = { current: initial };
  let startedId: string | undefined;
  const likedLessons = new Set<string>();
  let areFinishedLessonsChecked = false;
  let weekTimer: ReturnType<typeof setTimeout> | undefined;

  /** For each changed member: its latest change, and the value that the backend holds until it has answered. */
  const changes = new Map<keyof Profile, { change: number; stored: unknown }>();
  let lastChange = 0;

  function apply(profile: Profile | undefined, context: string) {
    ref.current = profile;
    store.set((state) => ({ currentProfile: profile, previousProfile: state.currentProfile }));
    helpers.setPlaybackStates(profile);
    syncWeeklyReps();
    syncAutoplayFromProfile(profile);
    if (startedId !== profile?.id) startMember(profile);
    if (!profile) return;
    log('[PROFILE]', `Profile ${profile.id} set by ${context}`);
    userTraits(profile).forEach(helpers.setUserProperty);
    if (!areFinishedLessonsChecked) checkFinishedLessons(profile);
  }

  function startMember(profile?: Profile) {
    startedId = profile?.id;
    changes.clear();
    likedLessons.clear();
    areFinishedLessonsChecked = false;
    if (profile) helpers.refreshData('currentProfile?.id-changed');
    else helpers.clearTabsData();
  }

  /** Profiles of earlier versions have no list of finished lessons, but their playback states know them. */
  async function checkFinishedLessons({ id, finishedLessons }: Profile) {
    areFinishedLessonsChecked = true;
    if (finishedLessons) return;
    const finished = helpers.playbackStates().filter(({ isFinished }) => isFinished);
    const lessonIds = finished.map(({ linkedContentId }) => linkedContentId);
    if (!(await updateFinishedLessons(id, lessonIds))) await refreshProfile('processProfileFinishedLessons');
  }

  async function refreshProfile(reason?: string) {
    const userId = helpers.userId();
    if (!userId) return undefined;
    const heldId = ref.current?.id;
    const profile = await getProfileByUserId(userId);
    // The member may have signed out while the answer was on its way, and somebody else be in their place.
    const isLate = helpers.userId() !== userId || (heldId && ref.current?.id !== heldId);
    if (isLate || isProjectError(profile)) return undefined;
    apply(profile, reason ? `refreshProfile-${reason}` : 'refreshProfile');
    return profile;
  }

  /** Shows a change at once. When its write is refused, what the backend holds comes back, and the member is told. */
  async function change(
    name: string,
    fields: Partial<Profile>,
    /** It gets the profile as it was before. */
    write: (before: Profile) => Promise<ProjectError | undefined>,
  ) {
    const profile = ref.current;
    if (!profile) return undefined;
    const number = (lastChange += 1);
    const names = Object.keys(fields) as (keyof Profile)[];
    for (const field of names)
      changes.set(field, {
        change: number,
        stored: (changes.get(field) ?? { stored: profile[field] }).stored,
      });
    apply({ ...profile, ...fields }, `${name}-optimistic`);

    const error = await write(profile);
    if (ref.current?.id !== profile.id) return error;
    const latest = names.filter((field) => changes.get(field)?.change === number);
    if (!error) {
      for (const field of names) {
        const waiting = changes.get(field);
        if (latest.includes(field)) changes.delete(field);
        else if (waiting) waiting.stored = fields[field];
      }
      return undefined;
    }
    const back = Object.fromEntries(latest.map((field) => [field, changes.get(field)?.stored]));
    latest.forEach((field) => changes.delete(field));
    if (latest.length) apply({ ...ref.current, ...back }, `${name}-revert`);
    helpers.showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
    return error;
  }

  // Weekly reps

  function setWeeklyReps(weeklyReps: WeeklyRepsState | null) {
    const held = store.get().weeklyReps;
    const isSame =
      held?.count === weeklyReps?.count &&
      held?.target === weeklyReps?.target &&
      held?.weekStartTimestamp === weeklyReps?.weekStartTimestamp;
    if (!isSame) store.set({ weeklyReps });
  }

  /** In the reference alone: readers of the state have `weeklyReps`. */
  function holdWeeklyReps(profileId: string, weeklyReps: WeeklyReps) {
    if (ref.current?.id === profileId) ref.current = { ...ref.current, weeklyReps };
  }

  function archive(profileId: string, reps: WeeklyReps, weekStart: number, target: number) {
    for (const week of closeWeeks(reps, weekStart, target)) saveWeeklyRepsHistory(profileId, week);
  }

  function syncWeeklyReps() {
    const profile = ref.current;
    if (!profile) return setWeeklyReps(null);
    const target = helpers.weeklyTarget();
    const weekStart = getWeekStart(clock.now());
    const reps = profile.weeklyReps;
    if (isOfWeek(reps, weekStart))
      return setWeeklyReps({ count: reps.count, target, weekStartTimestamp: reps.weekStartTimestamp });

    setWeeklyReps({ count: 0, target, weekStartTimestamp: weekStart });
    helpers.setUserProperty(TRAITS.weekly_reps_count(0));
    if (!reps) return undefined;
    archive(profile.id, reps, weekStart, target);
    const fresh = { count: 0, weekStartTimestamp: weekStart, completedLessonIds: [] };
    holdWeeklyReps(profile.id, fresh);
    updateWeeklyReps(profile.id, fresh);
    return undefined;
  }

  async function incrementWeeklyReps(lessonId: string, source = 'playback') {
    const profile = ref.current;
    if (!profile) return;
    const weekStart = getWeekStart(clock.now());
    const target = helpers.weeklyTarget();
    const stored = profile.weeklyReps;
    const current = isOfWeek(stored, weekStart) ? stored : undefined;
    if (stored && !current) archive(profile.id, stored, weekStart, target);
    const counted = current?.completedLessonIds ?? [];
    if (counted.includes(lessonId)) return;

    const count = (current?.count ?? 0) + 1;
    const reps = { count, weekStartTimestamp: weekStart, completedLessonIds: [...counted, lessonId] };
    // Before anything is waited for: a second lesson may end meanwhile.
    holdWeeklyReps(profile.id, reps);
    setWeeklyReps({ count, target, weekStartTimestamp: weekStart });
    const isWeekGoalReached = count >= target;
    const lessonTitle = helpers
      .playbackStates()
      .find(({ linkedContentId }) => linkedContentId === lessonId)?.linkedContentTitle;
    helpers.sendEvent(
      EVENTS.weekly_rep_completed({
        lessonId,
        lessonTitle,
        newCount: count,
        target,
        isWeekGoalReached,
        source,
      }),
    );
    if (isWeekGoalReached)
      helpers.sendEvent(EVENTS.weekly_goal_reached({ target, weekStartTimestamp: weekStart }));
    await updateWeeklyReps(profile.id, reps);
  }

  function waitForNextWeek() {
    clearTimeout(weekTimer);
    const now = clock.now();
    weekTimer = setTimeout(
      () => {
        syncWeeklyReps();
        waitForNextWeek();
      },
      getNextWeekStart(getWeekStart(now)) - now,
    );
  }

  // Sign-up and campaigns

  const onUpdateFirstInteractionInfo: ProfileContextValue['onUpdateFirstInteractionInfo'] = async (
    profile,
    campaign,
    contextTag,
  ) => {
    if (campaign) {
      log('[CAMPAIGN] Profile is being updated with campaign:', campaign, 'from context:', contextTag);
      await updateFirstInteractionData({ userId: profile.id, lastCampaign: campaign });
    }
    await helpers.updateFirstInteractionProperties({ ...profile, lastCampaign: campaign }, campaign);
  };

  const onUpdateInteractionInfo: ProfileContextValue['onUpdateInteractionInfo'] = async (
    profile,
    contextTag,
  ) => {
    const { signUpDate, signUpCampaign, firstOpenedDate } = profile;
    const now = clock.date().toISOString();
    const facts = {
      signUpDate: signUpDate || now,
      signUpCampaign: signUpCampaign || SHORT_VERSION,
      firstOpenedDate: firstOpenedDate || (await ProjectStorage.getItem(STORAGE_KEYS.firstOpenedDate)) || now,
    };
    if (!signUpDate || !signUpCampaign || !firstOpenedDate) {
      log('[CAMPAIGN]', `Filling in from ${contextTag}:`, signUpDate, signUpCampaign, firstOpenedDate);
      await updateInteractionData({ userId: profile.id, ...facts });
    }
    await helpers.updateFirstInteractionProperties({ ...profile, ...facts });
  };

  async function deleteOldProfileData(profile: Profile) {
    if (!OLD_PROFILE_FIELDS.some((name) => name in profile)) return;
    log('[PROFILE]', 'Deleting old profile data (likes, stories, etc.)');
    await deleteOldProfileFields(profile.id);
  }

  return {
    store,
    ref,
    /** The application is in front again. A week may have ended, and another device changed the profile. */
    comeBack() {
      syncWeeklyReps();
      if (ref.current) void refreshProfile('front');
    },
    /** Gives the release. */
    start() {
      waitForNextWeek();
      return () => clearTimeout(weekTimer);
    },
    operations: {
      setCurrentProfile: (profile) => apply(profile, 'external'),
      updateLessonLikeState: (lessonId) => {
        if (ref.current && lessonId) likedLessons.add(lessonId);
      },
      isLessonAlreadyLiked: (lessonId) => likedLessons.has(lessonId),
      updateFavoritesList: (lessonFavorites) =>
        change('updateFavoritesList', { lessonFavorites }, (before) =>
          updateFavoriteLessons(before.id, lessonFavorites, before.lessonFavorites),
        ),
      updateProfileSavedItems: async (savedItems) => {
        const { savedItems: before = [], savedItemsSavedAt: times = {} } = ref.current ?? {};
        const savedItemsSavedAt: Record<string, number> = {};
        for (const id of savedItems) {
          // What was saved before times were kept stays without one.
          if (times[id]) savedItemsSavedAt[id] = times[id];
          else if (!before.includes(id)) savedItemsSavedAt[id] = clock.now();
        }
        return change('updateProfileSavedItems', { savedItems, savedItemsSavedAt }, (before) =>
          updateSavedItems(savedItems, before.id, savedItemsSavedAt, before),
        );
      },
      updateProfileAutoplaySetting: (autoplay) =>
        change(
          'updateProfileAutoplaySetting',
          { settings: { ...ref.current?.settings, autoplay } },
          async ({ id }) =>
            (await updateProfileAutoplay(id, autoplay)) ? undefined : getProjectErrorForCode('generic'),
        ),
      updateContentReminders: (contentReminders) =>
        change('updateContentReminders', { contentReminders }, (before) =>
          updateProfileContentReminders(before.id, contentReminders, before.contentReminders ?? []),
        ),
      isItemSaved: (id) => ref.current?.savedItems?.includes(id) ?? false,
      refreshProfile,
      onUpdateFirstInteractionInfo,
      onUpdateInteractionInfo,
      deleteOldProfileData,
      incrementWeeklyReps,
    } satisfies Partial<ProfileContextValue>,
  };
}
