/**
 * The form of a profile. The application reads it as a whole, so one member of another form would make all of it
 * unreadable: such a write is refused before it does harm.
 */
import type { Fields, Value } from './store';
import { equal } from './values';

/**
 * A check that says yes or no about one value and never changes it. Larger checks are put together
 * from smaller ones.
 */
type Form = (value: Value) => boolean;

const text: Form = (value) => typeof value === 'string';
/** An empty text would be as bad as a missing one. */
const filled: Form = (value) => typeof value === 'string' && value !== '';
/**
 * Zero, negative numbers and fractions pass; NaN and both infinities do not, though their type is
 * number too.
 */
const number: Form = (value) => typeof value === 'number' && Number.isFinite(value);
const yes: Form = (value) => typeof value === 'boolean';
/**
 * Takes a Date object only. The other times in a profile, such as `createdAt`, are plain numbers
 * and would fail here.
 */
const moment: Form = (value) => value instanceof Date;
/**
 * `typeof` says 'object' for null, lists and dates too, so each is shut out by hand.
 */
const isFields = (value: Value | undefined): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);

/**
 * An empty list passes. A null entry fails unless the inner form is wrapped in `optional`, as for
 * `campaigns`.
 */
const listOf =
  (form: Form): Form =>
  (value) =>
    Array.isArray(value) && value.every(form);
/**
 * Lets null through, but not undefined, which goes on to the inner form.
 */
const optional =
  (form: Form): Form =>
  (value) =>
    value === null || form(value);
const either =
  (...forms: Form[]): Form =>
  (value) =>
    forms.some((form) => form(value));
/**
 * Keys are free and only values are checked: with `number`, `{ a: 5 }` passes and `{ a: null }`
 * does not.
 */
const mapOf =
  (form: Form): Form =>
  (value) =>
    isFields(value) && Object.values(value).every((each) => form(each as Value));
/** Members may be missing or null, since they are written one by one, unless they are `needed`. */
const record =
  (forms: Record<string, Form>, needed: readonly string[] = []): Form =>
  (value) =>
    isFields(value) &&
    needed.every((name) => name in value) &&
    Object.entries(value).every(
      ([name, each]) =>
        !Object.hasOwn(forms, name) ||
        (each === null && !needed.includes(name)) ||
        forms[name](each as Value),
    );

/**
 * Spread into playback states and favorites alike. A member added here becomes needed in both,
 * through `linkedNames`.
 */
const linked = {
  createdAt: number,
  updatedAt: number,
  linkedContentId: filled,
  linkedContentType: filled,
  linkedContentTitle: filled,
};
const linkedNames = Object.keys(linked);

/**
 * `progress` may be 0 but not missing or null; `linkedGroupId` and the two booleans may be either.
 */
const playbackState = record(
  {
    ...linked,
    linkedGroupId: text,
    progress: number,
    totalLength: number,
    isFinished: yes,
    isDailyLesson: yes,
  },
  [...linkedNames, 'progress', 'totalLength'],
);
const favorite = record({ ...linked, linkedGroupId: text }, linkedNames);
/**
 * Two levels of free keys, then an object whose content is not looked at: `{ a: { b: {} } }`
 * passes, `{ a: { b: 'x' } }` does not.
 */
const answers = mapOf(mapOf(isFields));

/**
 * A top-level member without an entry here must be text, so a new list or number needs one before
 * it can be written. Inside a `record` it is the other way round: unknown names pass unchecked.
 */
const forms: Record<string, Form> = {
  createdAt: number,
  updatedAt: number,
  signUpDate: text,
  firstOpenedDate: text,
  campaigns: listOf(optional(text)),
  finishedLessons: listOf(filled),
  finishedCollections: listOf(text),
  pathSelectedAt: number,
  settings: record({ autoplay: yes }),
  lessonPlaybackStates: listOf(playbackState),
  lessonFavorites: listOf(favorite),
  storyPlaybackStates: listOf(isFields),
  storyFavorites: listOf(isFields),
  savedItems: listOf(text),
  savedItemsSavedAt: mapOf(number),
  contentReminders: listOf(
    record({ contentId: filled, contentType: filled, reminderDate: number }, [
      'contentId',
      'contentType',
      'reminderDate',
    ]),
  ),
  weeklyReps: record({ count: number, weekStartTimestamp: number, completedLessonIds: listOf(text) }),
  onboardTutorial: record({ doneMask: number, doneSteps: number }),
  onboardingChecklist: record({
    goalSet: yes,
    jurnalEntry: yes,
    expertVideoViewed: yes,
    dailySessionViewed: yes,
  }),
  appStoreReview: record({ count: number, lastPromptAt: moment }, ['count', 'lastPromptAt']),
  onboarding: record({
    onboardingCompleted: either(text, yes),
    week_overview_variant: yes,
    limited_home_active: yes,
    famousPeople: listOf(text),
    famousPeopleNames: listOf(text),
    'statement-relate': listOf(record({ statementText: text, answer: text })),
    'lesson-interest': listOf(
      record({ lessonIndex: number, lessonId: text, lessonTitle: text, answer: text }),
    ),
    'building-path': listOf(record({ interrupt1Answer: text, interrupt2Answer: text })),
    answers,
    ...Object.fromEntries(
      [
        ...[
          'onboardingVersion',
          'currentStep',
          'wealth_stage',
          'net_worth_band',
          'identity',
          'development_investment',
        ],
        ...['weekly_win', 'big_goal', 'big_goal_deadline', 'onboarding_goal', 'goal_achievable_answer'],
        ...[
          'goal_commitment_answer',
          'unlock_audio_lesson_id',
          'unlock_audio_lesson_title',
          'time_commitment',
        ],
        ...[
          'streak_commitment',
          'bg-amount',
          'bg-resolution',
          'bg-deadline',
          'bgPillar',
          'bgGoal',
          'bgDescription',
        ],
        ...['bgDeadline', 'motivated'],
      ].map((name) => [name, text]),
    ),
  }),
};

/**
 * Compared with the stored profile rather than forbidden, since `after` is the whole document and
 * carries them along unchanged.
 */
const ours = ['stats', 'isTester', 'timezone', 'learningPaths', 'initialSurvey'];
/**
 * These may be removed by the application, but not altered. Each must stand in `ours` too, or it
 * has no effect.
 */
const deletable = ['learningPaths', 'initialSurvey'];

/** The first member that may not be written so, named for the developer who wrote it. */
export function profileFault(before: Fields = {}, after: Fields): string | undefined {
  for (const name of ours) {
    // Null does not count as dropped; it goes on to the comparison like any other value.
    const dropped = after[name] === undefined && deletable.includes(name);
    if (!dropped && !equal(before[name], after[name])) return `only the backend writes "${name}"`;
  }
  // Walks through `after` only, so a member that was removed, such as `settings`, raises no fault.
  for (const [name, value] of Object.entries(after)) {
    // Unchanged members are skipped, so an old value of another form does not block a write to
    // something else.
    if (ours.includes(name) || equal(before[name], value)) continue;
    // Fields without a rule here are answers in words: names, a country, any question of a survey.
    const form = Object.hasOwn(forms, name) ? forms[name] : text;
    // Null is accepted for every top-level member, even where the form itself would refuse it.
    if (!optional(form)(value as Value)) return `"${name}" has another form`;
  }
  return undefined;
}
