import {
  getProfileByUserId,
  updateCurrentPath,
  updateFavoriteLessons,
  updateFinishedLessons,
  updateProfileAutoplay,
  updateProfileContentReminders,
  updateProfileDemographicsByKey,
  updateSavedItems,
} from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { ProfileContextValue, WeeklyRepsState } from '@/contexts/ProfileContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import { syncAutoplayFromProfile } from '@/playback/autoplay';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { createChanges } from './createChanges';
import { createWeeklyReps, type WeeklyRepsHelpers } from './createWeeklyReps';
import { createInteractionInfo } from './interactionInfo';
import { userTraits } from './memberTraits';

export type ProfileHelpers = WeeklyRepsHelpers &
  Pick<AnalyticsContextValue, 'updateFirstInteractionProperties'> &
  Pick<TabsDataContextValue, 'refreshData' | 'clearTabsData'> & {
    /** The signed-in account's id. */
    userId: () => string | undefined;
    showToast: (message: string) => void;
    setPlaybackStates: (profile?: Profile) => void;
  };

type State = { currentProfile?: Profile; previousProfile?: Profile; weeklyReps: WeeklyRepsState | null };

/**
 * The signed-in member, as everybody reads and changes them. `initial` is shown from the first drawing on; all that
 * follows from a member waits until somebody sets the profile.
 */
export function createProfile(helpers: ProfileHelpers, initial?: Profile) {
  const store = createStore<State>({ currentProfile: initial, weeklyReps: null });
  const ref: { current?: Profile } = { current: initial };
  const weeklyReps = createWeeklyReps({ ref, store }, helpers);
  const { change, forget } = createChanges({ ref, apply, showToast: helpers.showToast });
  const likedLessons = new Set<string>();
  let startedId: string | undefined;
  /**
   * The member who has just signed out. Until their last writes are stored Firebase still has them signed in, and their
   * profile must not come back.
   */
  let leftId: string | undefined;
  let areFinishedLessonsChecked = false;
  let reading: Promise<Profile | undefined> | undefined;

  function apply(profile: Profile | undefined, context: string) {
    leftId = profile ? undefined : (ref.current?.id ?? leftId);
    ref.current = profile;
    store.set((state) => ({ currentProfile: profile, previousProfile: state.currentProfile }));
    helpers.setPlaybackStates(profile);
    weeklyReps.sync();
    syncAutoplayFromProfile(profile);
    if (startedId !== profile?.id) startMember(profile);
    if (!profile) return;
    log('[PROFILE]', `Profile ${profile.id} set by ${context}`);
    userTraits(profile).forEach(helpers.setUserProperty);
    if (!areFinishedLessonsChecked) void checkFinishedLessons(profile);
  }

  function startMember(profile?: Profile) {
    startedId = profile?.id;
    forget();
    likedLessons.clear();
    areFinishedLessonsChecked = false;
    if (profile) void helpers.refreshData('currentProfile?.id-changed');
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

  function refreshProfile(reason?: string) {
    const own = readProfile(reason).finally(() => {
      if (reading === own) reading = undefined;
    });
    reading = own;
    return own;
  }

  async function readProfile(reason?: string) {
    const userId = helpers.userId();
    if (!userId || userId === leftId) return undefined;
    const heldId = ref.current?.id;
    const profile = await getProfileByUserId(userId);
    // The member may have signed out while the answer was on its way, and somebody else be in their place.
    const isLate = helpers.userId() !== userId || (heldId && ref.current?.id !== heldId);
    if (isLate || isProjectError(profile)) return undefined;
    apply(profile, reason ? `refreshProfile-${reason}` : 'refreshProfile');
    return profile;
  }

  async function updateProfileSavedItems(savedItems: string[]) {
    const { savedItems: held = [], savedItemsSavedAt: times = {} } = ref.current ?? {};
    const savedItemsSavedAt: Record<string, number> = {};
    for (const id of savedItems) {
      // Items that were saved before their times were stored stay without one.
      if (times[id]) savedItemsSavedAt[id] = times[id];
      else if (!held.includes(id)) savedItemsSavedAt[id] = clock.now();
    }
    return change('updateProfileSavedItems', { savedItems, savedItemsSavedAt }, (before) =>
      updateSavedItems(savedItems, before.id, savedItemsSavedAt, before),
    );
  }

  return {
    store,
    ref,
    /** The application is in front again. A week may have ended, and another device changed the profile. */
    comeBack() {
      weeklyReps.sync();
      if (ref.current) void refreshProfile('front');
    },
    /** Waits for the read that is under way, or begins one if the profile is only what the device has kept. */
    whenRead: async () =>
      void (await (reading ?? (ref.current?.readAt ? undefined : refreshProfile('whenRead')))),
    /** Begins to watch for the next week. Returns a function that ends it. */
    start: weeklyReps.start,
    operations: {
      setCurrentProfile: (profile) => apply(profile, 'external'),
      refreshProfile,
      updateLessonLikeState: (lessonId) => {
        if (ref.current && lessonId) likedLessons.add(lessonId);
      },
      isLessonAlreadyLiked: (lessonId) => likedLessons.has(lessonId),
      updateFavoritesList: (lessonFavorites) =>
        change('updateFavoritesList', { lessonFavorites }, (before) =>
          updateFavoriteLessons(before.id, lessonFavorites, before.lessonFavorites),
        ),
      updateProfileSavedItems,
      isItemSaved: (id) => ref.current?.savedItems?.includes(id) ?? false,
      updateProfileAutoplaySetting: (autoplay) =>
        change(
          'updateProfileAutoplaySetting',
          { settings: { ...ref.current?.settings, autoplay } },
          async ({ id }) =>
            (await updateProfileAutoplay(id, autoplay)) ? undefined : getProjectErrorForCode('generic'),
        ),
      updateMemberDetail: (key, value, onRefused) =>
        change(
          'updateMemberDetail',
          key === 'onboarding.bgPillar'
            ? { onboarding: { ...ref.current?.onboarding, bgPillar: value } }
            : { [key]: value },
          ({ id }) => updateProfileDemographicsByKey(id, key, value),
          onRefused,
        ),
      // Also the same one again: another device may have chosen in between.
      updateCurrentPath: (currentPathId) =>
        change('updateCurrentPath', { currentPathId }, ({ id }) => updateCurrentPath(id, currentPathId)),
      updateContentReminders: (contentReminders) =>
        change('updateContentReminders', { contentReminders }, (before) =>
          updateProfileContentReminders(before.id, contentReminders, before.contentReminders ?? []),
        ),
      incrementWeeklyReps: weeklyReps.increment,
      ...createInteractionInfo(helpers),
    } satisfies Partial<ProfileContextValue>,
  };
}
