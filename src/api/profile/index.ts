/**
 * The member's document: how it is read, how it is made, and one writer for each group of its members. A write that
 * waits for a connection has succeeded. Writers that answer true or false say false when a write was refused; all
 * others give its error. Each value is checked first, because one of a wrong form would make the whole profile
 * unreadable.
 */
import type { Subject } from '@/api/changes';
import { written } from '@/api/documents';
import { SHORT_VERSION } from '@/constants';
import { DEFAULT_USER_FIRST_NAME, DEFAULT_USER_LAST_NAME, STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import {
  changedList,
  changedRecord,
  closedWeekDocument,
  countedWeek,
  doneSteps,
  dropField,
  getDocument,
  keptDocument,
  mergeDocument,
  union,
  updateDocument,
  type Fields,
  type WriteOptions,
} from '@/services/documents';
import { clock } from '@/utils/clock';
import {
  getProjectErrorForCode,
  getProjectErrorFromRawError,
  isProjectError,
  type ProjectError,
} from '@/utils/errors';
import { log } from '@/utils/log';
import { removeUndefinedFieldsFromArray } from '@/utils/parsing';
import { isRecord } from '@/utils/validation';
import { getLastBranchCampaign, resetDeepLinkCampaignFromStorage } from './linkCampaign';
import { parseArrayOfObjectsFromFavorite, parseProfile } from './parser';
import { ProfileFieldRules } from './schema';
import type {
  ClosedWeek,
  ContentReminder,
  LessonFavorite,
  OnboardingChecklist,
  OnboardTutorial,
  Profile,
  ProfileOnboarding,
  WeeklyReps,
} from './types';

/** "profileNotFound" is the only error that says there is no profile yet. */
export async function getProfileByUserId(userId: string): Promise<Profile | ProjectError> {
  try {
    const document = await getDocument(`profiles/${userId}`, { keep: true });
    if (!document) {
      log('[PROFILE]', 'Error: Profile does not exist.');
      return getProjectErrorForCode('profileNotFound');
    }
    const profile = parseProfile(document.data, userId);
    if (!isProjectError(profile)) return document.isKept ? profile : { ...profile, readAt: clock.now() };
    log('[PROFILE]', 'Error: Failed to parse profile object.');
    return getProjectErrorForCode('profileInvalidParsing', profile.details);
  } catch (error) {
    log('[PROFILE]', 'Error while fetching profile:', error);
    return getProjectErrorFromRawError(error);
  }
}

/** As it was when the device last read it, with what the member has changed since. */
export function getKeptProfile(userId: string): Profile | undefined {
  const document = keptDocument(`profiles/${userId}`);
  const profile = document && parseProfile(document.data, userId);
  return isProjectError(profile) ? undefined : profile;
}

/** Gives the profile that is there, or makes one. A failed read or an unreadable document is never written over. */
export async function getOrCreateProfile(
  userId: string,
  firstName?: string,
  lastName?: string,
  shouldOnboard?: string,
): Promise<Profile | ProjectError> {
  const existing = await getProfileByUserId(userId);
  if (!isProjectError(existing)) return existing;
  if (existing.kind === 'offline') return existing;
  if (existing.code !== 'profileNotFound')
    return getProjectErrorForCode('profileInvalidParsing', existing.details);

  const campaign = await getLastBranchCampaign();
  const firstOpenedDate = await ProjectStorage.getItem(STORAGE_KEYS.firstOpenedDate);
  const now = clock.date();
  const refused = await written('[PROFILE] Error while creating profile:', () =>
    mergeDocument(`profiles/${userId}`, {
      firstName: firstName || DEFAULT_USER_FIRST_NAME,
      lastName: lastName || DEFAULT_USER_LAST_NAME,
      createdAt: now.getTime(),
      updatedAt: now.getTime(),
      shouldOnboard: shouldOnboard || undefined,
      signUpDate: now.toISOString(),
      signUpCampaign: SHORT_VERSION,
      firstOpenedDate: firstOpenedDate || now.toISOString(),
      ...(campaign && { targetCampaign: campaign, lastCampaign: campaign, campaigns: [campaign] }),
    }),
  );
  if (refused) return refused;

  const profile = await getProfileByUserId(userId);
  if (campaign) log('[CAMPAIGN] Profile is being created with campaign:', campaign);
  if (!isProjectError(profile) && profile.targetCampaign) void resetDeepLinkCampaignFromStorage();
  return profile;
}

/** Turns `{'settings.autoplay': …}` into `{settings: {autoplay: …}}`, as the rules expect it. */
function nested(fields: Fields): Fields {
  const whole: Fields = {};
  for (const [path, value] of Object.entries(fields)) {
    if (value === undefined) continue;
    const [name, ...inner] = path.split('.');
    if (!inner.length) whole[name] = value;
    else whole[name] = { ...(isRecord(whole[name]) && whole[name]), [inner.join('.')]: value };
  }
  return whole;
}

function checkFields(fields: Fields) {
  const whole = nested(fields);
  for (const [name, value] of Object.entries(whole)) ProfileFieldRules[name]?.(value, name, whole);
}

/**
 * A partial update, which never makes the document. `unchecked` are values that only the database can work out; they
 * take the place of the whole lists that were checked.
 */
const writeProfile = (
  writer: string,
  profileId: string,
  fields: Fields,
  { unchecked, subjects = [], ...options }: WriteOptions & { unchecked?: Fields; subjects?: Subject[] } = {},
) =>
  written(
    `[PROFILE] ${writer} error`,
    async () => {
      checkFields(fields);
      const all = { ...fields, ...unchecked };
      const isEmpty = Object.values(all).every((value) => value === undefined);
      return isEmpty ? { outcome: 'stored' } : updateDocument(`profiles/${profileId}`, all, options);
    },
    ...subjects,
  );

const stamp = () => ({ updatedAt: clock.now() });
const succeeded = async (write: Promise<ProjectError | undefined>) => !(await write);

// Sign-up and campaigns

type FirstInteraction = { userId: string; targetCampaign?: string; lastCampaign?: string };

export const updateFirstInteractionData = ({ userId, targetCampaign, lastCampaign }: FirstInteraction) =>
  writeProfile(
    'updateFirstInteractionData',
    userId,
    { targetCampaign: targetCampaign || undefined, lastCampaign: lastCampaign || undefined, ...stamp() },
    { quiet: true, unchecked: lastCampaign ? { campaigns: union([lastCampaign]) } : {} },
  );

type Interaction = Required<Pick<Profile, 'userId' | 'signUpDate' | 'signUpCampaign' | 'firstOpenedDate'>>;

export const updateInteractionData = ({ userId, signUpDate, signUpCampaign, firstOpenedDate }: Interaction) =>
  writeProfile(
    'updateInteractionData',
    userId,
    { signUpDate, signUpCampaign, firstOpenedDate, ...stamp() },
    { quiet: true },
  );

/** Members of earlier versions that may still be stored. */
export const OLD_PROFILE_FIELDS = ['lessonLikes', 'storyLikes', 'likedLessons', 'likedStories'] as const;

export const deleteOldProfileFields = (profileId: string) =>
  writeProfile(
    'deleteOldProfileFields',
    profileId,
    {},
    { quiet: true, unchecked: Object.fromEntries(OLD_PROFILE_FIELDS.map((name) => [name, dropField()])) },
  );

// Onboarding

/** Replaces each of the two as a whole. */
export const updateUserProfileWithOnboardingData = (
  profileId: string,
  onboarding?: ProfileOnboarding,
  onboardingChecklist?: OnboardingChecklist,
) =>
  succeeded(
    writeProfile('updateUserProfileWithOnboardingData', profileId, { onboarding, onboardingChecklist }),
  );

/** Ticks one item and leaves the others: two may be ticked close together. */
export const completeChecklistItem = (profileId: string, item: keyof OnboardingChecklist) =>
  writeProfile('completeChecklistItem', profileId, { [`onboardingChecklist.${item}`]: true });

/** Changes one answer and leaves the others. */
export const updateNewOnboardingField = (profileId: string, field: string, value: unknown) =>
  succeeded(
    writeProfile('updateNewOnboardingField', profileId, { [`onboarding.${field}`]: value, ...stamp() }),
  );

export const updateOnboardTutorialProgress = (
  profileId: string,
  onboardTutorial: Required<OnboardTutorial>,
) =>
  succeeded(
    writeProfile(
      'updateOnboardTutorialProgress',
      profileId,
      { onboardTutorial, ...stamp() },
      { quiet: true, unchecked: { onboardTutorial: doneSteps(onboardTutorial) } },
    ),
  );

// Weekly reps

/** One document for each closed week. A device that was away may close it again: it adds what only it knows. */
export const saveWeeklyRepsHistory = (profileId: string, week: ClosedWeek) =>
  written('[PROFILE] saveWeeklyRepsHistory error', () =>
    mergeDocument(
      `profiles/${profileId}/weeklyRepsHistory/${week.weekStartTimestamp}`,
      closedWeekDocument({ ...week, savedAt: clock.now() }),
      { quiet: true },
    ),
  );

export const updateWeeklyReps = (profileId: string, weeklyReps: WeeklyReps) =>
  writeProfile(
    'updateWeeklyReps',
    profileId,
    { weeklyReps, ...stamp() },
    { quiet: true, unchecked: { weeklyReps: countedWeek(weeklyReps) } },
  );

// The member's own answers and choices

/** A key with a dot reaches inside: "onboarding.bgPillar". */
export const updateProfileDemographicsByKey = (profileId: string, key: string, value: unknown) =>
  writeProfile('updateProfileDemographicsByKey', profileId, { [key]: value, ...stamp() });

export const updateProfileDemographics = (profileId: string, fields: Fields) =>
  writeProfile('updateProfileDemographics', profileId, fields);

export const updateProfileContentReminders = (
  profileId: string,
  contentReminders: ContentReminder[],
  before: readonly ContentReminder[] = [],
) =>
  writeProfile(
    'updateProfileContentReminders',
    profileId,
    { contentReminders },
    { unchecked: { contentReminders: changedList(before, contentReminders, { by: 'contentId' }) } },
  );

export const updateCurrentPath = (profileId: string, currentPathId: string) =>
  writeProfile('updateCurrentPath', profileId, { currentPathId, ...stamp() });

export const markPathSelected = (profileId: string) =>
  succeeded(writeProfile('markPathSelected', profileId, { pathSelectedAt: clock.now() }, { quiet: true }));

export const updateProfileAutoplay = (profileId: string, autoplay: boolean) =>
  succeeded(writeProfile('updateProfileAutoplay', profileId, { 'settings.autoplay': autoplay, ...stamp() }));

/** Gives true or the error. */
export const updateProfileAppStoreReview = async (
  profileId: string,
  appStoreReview?: { count: number; lastPromptAt: Date },
): Promise<true | ProjectError> =>
  (await writeProfile('updateProfileAppStoreReview', profileId, { appStoreReview }, { quiet: true })) ?? true;

// Lists. Only what differs from the one before is written: another device may have changed the rest.

export const updateFinishedLessons = (profileId: string, finishedLessons: string[]) =>
  writeProfile(
    'updateFinishedLessons',
    profileId,
    { finishedLessons },
    { quiet: true, unchecked: { finishedLessons: changedList([], finishedLessons) } },
  );

export function updateFavoriteLessons(
  profileId: string,
  favorites: readonly LessonFavorite[],
  before: readonly LessonFavorite[] = [],
) {
  const [lessonFavorites, known] = [favorites, before].map((list) =>
    removeUndefinedFieldsFromArray(parseArrayOfObjectsFromFavorite(list)),
  );
  return writeProfile(
    'updateFavoriteLessons',
    profileId,
    { lessonFavorites, storyFavorites: [], ...stamp() },
    {
      unchecked: { lessonFavorites: changedList(known, lessonFavorites, { by: 'linkedContentId' }) },
      subjects: ['saved'],
    },
  );
}

export const updateSavedItems = (
  savedItems: readonly string[],
  profileId: string,
  savedItemsSavedAt?: Record<string, number>,
  before: Pick<Profile, 'savedItems' | 'savedItemsSavedAt'> = {},
) =>
  writeProfile(
    'updateSavedItems',
    profileId,
    { savedItems, savedItemsSavedAt },
    {
      unchecked: {
        savedItems: changedList(before.savedItems ?? [], savedItems),
        savedItemsSavedAt:
          savedItemsSavedAt && changedRecord(before.savedItemsSavedAt ?? {}, savedItemsSavedAt),
      },
      subjects: ['saved'],
    },
  );
