/*
 * Holds the rules by which profile documents are judged, for reading and for writing.
 * `ProfileSchema` is what the parser validates against, after it has filled in names and times.
 * `ProfileFieldRules` is built on top of it, so a rule changed in the first also changes what may
 * be written. Making a rule stricter can therefore make profiles unreadable that are already
 * stored.
 */
import { nullable, rule, schemaRules, type RecordSchema } from '@/utils/validation';

const {
  stringRequired,
  stringOptionalNullable,
  numberRequired,
  numberOptionalNullable,
  booleanOptionalNullable,
  arrayOptionalNullableOf,
  record,
  recordNullable,
} = schemaRules;

/**
 * Takes a `Date` or anything with a `toMillis` method. A plain number such as 5 fails, and so does
 * null, for which the optional chaining gives undefined.
 */
const timestamp = rule(
  'a timestamp',
  (value) =>
    value instanceof Date || typeof (value as { toMillis?: unknown } | undefined)?.toMillis === 'function',
);

/**
 * Shared by favourites and playback states. The type may be any text here: the entry parsers
 * decide which ones they know, so an unknown one costs a single entry and not the profile.
 */
const linkedLesson: RecordSchema = {
  createdAt: numberRequired,
  updatedAt: numberRequired,
  linkedContentId: stringRequired,
  linkedContentTitle: stringRequired,
  linkedContentType: stringRequired,
};

/** Judges the whole document: one member of a wrong type makes all of it unreadable. */
export const ProfileSchema: RecordSchema = {
  id: stringRequired,
  firstName: stringOptionalNullable,
  lastName: stringOptionalNullable,
  createdAt: numberRequired,
  updatedAt: numberRequired,
  targetCampaign: stringOptionalNullable,
  lastCampaign: stringOptionalNullable,
  campaigns: arrayOptionalNullableOf(stringOptionalNullable),
  timezone: stringOptionalNullable,
  shouldOnboard: stringOptionalNullable,
  onboarding: recordNullable({ onboardingVersion: stringOptionalNullable }),
  appStoreReview: recordNullable({ count: numberRequired, lastPromptAt: timestamp }),
  contentReminders: arrayOptionalNullableOf(
    record({ contentId: stringRequired, reminderDate: numberRequired, contentType: stringRequired }),
  ),
  lessonFavorites: arrayOptionalNullableOf(record(linkedLesson)),
  lessonPlaybackStates: arrayOptionalNullableOf(
    record({
      ...linkedLesson,
      progress: numberRequired,
      totalLength: numberRequired,
      isFinished: booleanOptionalNullable,
      isDailyLesson: booleanOptionalNullable,
    }),
  ),
  finishedLessons: arrayOptionalNullableOf(stringRequired),
  stats: recordNullable({
    finishedContent: numberOptionalNullable,
    finishedDailyLessons: numberOptionalNullable,
    longestStreak: numberOptionalNullable,
    dailyStreak: numberOptionalNullable,
    dailyStreakAt: numberOptionalNullable,
  }),
};

/**
 * The list itself must be there, though it may hold ids only.
 */
const ids = schemaRules.arrayRequiredOf(stringRequired);

/** What is checked before it is written: also members that reading takes as they come. */
export const ProfileFieldRules: RecordSchema = {
  ...ProfileSchema,
  savedItems: ids,
  savedItemsSavedAt: schemaRules.dynamicObjectKeysRequired(numberRequired),
  settings: record({ autoplay: schemaRules.booleanRequired }),
  currentPathId: stringRequired,
  pathSelectedAt: numberRequired,
  weeklyReps: record({ count: numberRequired, weekStartTimestamp: numberRequired, completedLessonIds: ids }),
  onboardTutorial: record({ doneMask: numberRequired, doneSteps: numberRequired }),
  onboardingChecklist: nullable(schemaRules.dynamicObjectKeysRequired(schemaRules.booleanRequired)),
};
