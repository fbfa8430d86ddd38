/**
 * The vocabulary that analytics services receive: names and properties stay as they are, since reports are built on
 * them.
 */
import type { AnalyticsEvent } from '@/contexts/AnalyticsContext';
import { format, parseEverythingToDate } from '@/utils/dateFormat';
import {
  event,
  filled,
  flag,
  flagIfGiven,
  flagText,
  from,
  getProgressPercentageForEvents,
  getSecondsFromMillisForEvents,
  given,
  list,
  listText,
  number,
  optional,
  orElse,
  percentage,
  plainEvent,
  rounded,
  seconds,
  secondsText,
  withoutMissing,
  written,
} from './eventForms';

/**
 * Spread into `content_playback` and `content_action`, so a key added or renamed here changes both
 * events. A key is the property name that goes out, and its value decides how the input is
 * written. The input is read under the camel-case form of the key, as `lesson_id` is from
 * `lessonId`; where the input is called something else, `from` names it, as `count` does with
 * `newCount`.
 */
const contentItem = {
  action: given,
  category: optional,
  expertise: optional,
  id: given,
  in_a_learning_path: flag,
  media_type: given,
  pillar: optional,
  title: given,
};

/**
 * Shared by the four survey events and `lp_update`, which keeps a survey recognisable by the same
 * three properties in all of them.
 */
const survey = { survey_identifier: given, survey_name: given, survey_type: given };

/**
 * Shared by `survey_done` and `lp_update`. The same five names appear again in `TRAITS` as user
 * properties; nothing ties the two lists together, so a change to one has to be made in the other
 * by hand.
 */
const expertises = {
  expertise_emotional: given,
  expertise_financial: given,
  expertise_intellectual: given,
  expertise_physical: given,
  expertise_relationship: given,
};

/**
 * Gives the percentage as text, like the other numbers in these events: 0 of 10 gives '0'.
 * `openGroup` calls it only with a total other than 0.
 */
const percentText = (progress: number, total: number) =>
  String(getProgressPercentageForEvents(progress, total));
/**
 * Compares with undefined and null instead of testing for truth, so that 0 is kept as '0'. An
 * undefined result makes `withoutMissing` drop the property.
 */
const numberText = (value?: number | null) =>
  value === undefined || value === null ? undefined : String(value);

/**
 * Allows null beside the undefined of an optional field, so callers can hand over a stored value
 * without converting it first.
 */
type Text = string | null;

/**
 * Only the id and the type are required. This event has its own builder because some properties
 * depend on others: the percentage needs both progress numbers, and the learning path flag needs
 * the type.
 */
type OpenGroup = {
  contentGroupId: string;
  contentGroupType: string;
  contentGroupTitle?: Text;
  pillar?: Text;
  category?: Text;
  expertise?: Text;
  /**
   * A missing list does not drop the property: it is reported as an empty text, and so is a
   * missing `filteredCategories`.
   */
  filteredExpertises?: readonly string[];
  filteredCategories?: readonly string[];
  /**
   * 0 is a real value here and is reported as '0'; only a missing progress leaves the property
   * out.
   */
  progress?: number;
  /**
   * 0 counts as unknown: neither the total nor a percentage is reported then, which also avoids
   * dividing by zero.
   */
  progressTotal?: number;
  /**
   * Read only when `contentGroupType` is 'collection'; for other types it has no effect on the
   * event.
   */
  inALearningPath?: boolean;
  context?: string;
};

/**
 * Progress 0 with a total of 10 gives '0', '10' and a percentage of '0'. With a total of 0 only
 * the progress of '0' is left, and without either number all three properties are missing.
 */
function openGroup(group: OpenGroup): AnalyticsEvent {
  const { progress, progressTotal } = group;
  // A branch that does not apply yields undefined, and `withoutMissing` then removes the key. The
  // other hand-written builders below rely on the same convention, so a new conditional property
  // should yield undefined too, not an empty text.
  return withoutMissing({
    name: 'open_group',
    content_group_id: group.contentGroupId,
    content_group_type: group.contentGroupType,
    content_group_title: group.contentGroupTitle,
    pillar: filled(group.pillar),
    category: group.category,
    expertise: filled(group.expertise),
    filtered_expertises: listText(group.filteredExpertises),
    filtered_categories: listText(group.filteredCategories),
    progress: numberText(progress),
    progress_total: progressTotal ? String(progressTotal) : undefined,
    progress_percentage:
      progress !== undefined && progressTotal ? percentText(progress, progressTotal) : undefined,
    in_a_learning_path: group.contentGroupType === 'collection' ? flagText(group.inALearningPath) : undefined,
    context: group.context,
  });
}

/**
 * A smaller set than `OpenGroup`: saving reports neither progress nor filters.
 */
type SaveGroup = {
  contentGroupType: string;
  contentGroupTitle?: Text;
  contentGroupId: string;
  inALearningPath?: boolean;
  context?: string;
};

/**
 * For a collection the learning path flag is always written, as 'false' when it was not given. For
 * other types the key is absent, so "not in a path" stays distinct from "does not apply".
 */
const saveGroup = (group: SaveGroup): AnalyticsEvent =>
  withoutMissing({
    name: 'save_group',
    content_group_type: group.contentGroupType,
    content_group_title: group.contentGroupTitle,
    content_group_id: group.contentGroupId,
    in_a_learning_path: group.contentGroupType === 'collection' ? flagText(group.inALearningPath) : undefined,
    context: group.context,
  });

/**
 * Both progress numbers of the group are required, as they decide `update_type`. Those of the
 * learning path are optional and matter only together with `inALearningPath`.
 */
type ContentGroupUpdate = {
  contentGroupCategory?: Text;
  contentGroupExpertise?: Text;
  contentGroupId: string;
  contentGroupPillar?: Text;
  contentGroupTitle?: Text;
  /**
   * Switches the learning path numbers on: without it `lpProgress` and `lpProgressTotal` are
   * ignored, even when they are given.
   */
  inALearningPath?: boolean;
  lpDisplayName?: Text;
  lpIdentifier?: Text;
  /**
   * Missing counts as 0 in the reported number, provided the group is in a learning path.
   */
  lpProgress?: number;
  lpProgressTotal?: number;
  /**
   * Missing is reported as 'false', so the property is part of every update.
   */
  everFinishedBefore?: boolean;
  /**
   * The group counts as finished only when this equals `progressTotal` exactly.
   */
  progress: number;
  progressTotal: number;
};

/**
 * Goes from the group outwards to the path: 4 of 5 lessons is 'progress', 5 of 5 outside a path is
 * 'finished'. Within a path, 5 of 5 with 2 of 3 collections is 'lp-finished-collection', and with
 * 3 of 3 it is 'lp-collections-done'. The numbers it compares are the raw inputs, not the texts
 * that go out.
 */
function groupUpdateType({ progress, progressTotal, inALearningPath, ...path }: ContentGroupUpdate) {
  // Has to come first: as long as the group is unfinished, the state of the path around it plays
  // no part.
  if (progress !== progressTotal) return 'progress';
  // Returns before the path numbers are compared, so they can't turn a group outside a path into a
  // path result.
  if (!inALearningPath) return 'finished';
  return path.lpProgress === path.lpProgressTotal ? 'lp-collections-done' : 'lp-finished-collection';
}

/**
 * Reports the learning path flag whatever the group's type, unlike `openGroup`, and writes both
 * progress numbers as they are, so a total of 0 goes out as '0'.
 */
function contentGroupUpdate(group: ContentGroupUpdate): AnalyticsEvent {
  const { progress, progressTotal, lpProgress, lpProgressTotal, inALearningPath } = group;
  // Spreading `inALearningPath && {...}` adds nothing when the flag is false or missing, so the
  // three path numbers appear together or not at all. With 2 of 3 they go out as '2' and '3' plus
  // their percentage.
  return withoutMissing({
    name: 'content_group_update',
    content_group_category: filled(group.contentGroupCategory),
    content_group_expertise: filled(group.contentGroupExpertise),
    content_group_id: group.contentGroupId,
    content_group_pillar: filled(group.contentGroupPillar),
    content_group_title: group.contentGroupTitle,
    in_a_learning_path: flagText(inALearningPath),
    lp_display_name: filled(group.lpDisplayName),
    lp_identifier: filled(group.lpIdentifier),
    ...(inALearningPath && {
      lp_progress: String(lpProgress ?? 0),
      lp_progress_total: String(lpProgressTotal ?? 0),
      lp_progress_percentage: percentText(lpProgress ?? 0, lpProgressTotal ?? 0),
    }),
    ever_finished_before: flagText(group.everFinishedBefore),
    progress: String(progress),
    progress_total: String(progressTotal),
    progress_percentage: percentText(progress, progressTotal),
    update_type: groupUpdateType(group),
  });
}

/**
 * One shape for the steps of the onboarding: only the screen name is required, and a screen fills
 * in what it has. Most properties without a value are dropped from the event, so a field added
 * here needs an entry in `onboardingStep` to be reported.
 */
export type OnboardingStepInputs = {
  screenName: string;
  signUpCampaign?: Text;
  /**
   * Missing is reported as 'false'. `skipped` differs: it is left out when it was not given.
   */
  completed?: boolean;
  /**
   * A text can go out twice: in `bg_deadline` as seconds if it reads as a date, and in
   * `bg_deadline_text` as it was given. A number or a Date appears in `bg_deadline` only.
   */
  bgDeadline?: string | number | Date | null;
  bgDescription?: Text;
  bgGoal?: Text;
  bgPillar?: Text;
  famousPeople?: string | readonly string[];
  famousPeopleNames?: string | readonly string[];
  question?: Text;
  selectedValue?: string | readonly string[] | null;
  weeklyWinText?: Text;
  /**
   * An index of 0 is a valid position and is reported as '0'; `lessonIndex` is treated the same
   * way.
   */
  statementIndex?: number;
  statementText?: Text;
  lessonIndex?: number;
  lessonId?: Text;
  lessonTitle?: Text;
  lessonCategory?: Text;
  /**
   * Sent in its own type, not turned into text. Falsy answers such as false or 0 are left out, and
   * the same goes for `interrupt2Answer`.
   */
  interrupt1Answer?: unknown;
  interrupt2Answer?: unknown;
  /**
   * Has three outcomes: 'true', 'false', or no property at all when the step says nothing about
   * skipping.
   */
  skipped?: boolean;
};

/**
 * 'Jan 5, 2024' becomes the seconds of local midnight on that day, while a free text such as 'one
 * day' gives undefined, so the event goes without `bg_deadline`.
 */
function deadlineSeconds(deadline: OnboardingStepInputs['bgDeadline']) {
  const date = parseEverythingToDate<Date>(deadline, format.shortMonthDayYear);
  // Both checks are needed: parsing may give no date at all, or a Date object that is invalid. The
  // latter is truthy and shows only by its time being NaN, which would otherwise reach the report
  // as a number.
  return date && !Number.isNaN(date.getTime()) ? secondsText(date) : undefined;
}

/**
 * Written by hand because `bgDeadline` feeds two properties and the fields differ in what a
 * missing value means: `completed` turns into 'false', `skipped` disappears, and the indexes keep
 * their 0.
 */
const onboardingStep = (step: OnboardingStepInputs): AnalyticsEvent =>
  withoutMissing({
    name: 'onboarding_step',
    screen_name: step.screenName,
    sign_up_campaign: filled(step.signUpCampaign),
    completed: flagText(step.completed),
    bg_deadline: deadlineSeconds(step.bgDeadline),
    bg_deadline_text: typeof step.bgDeadline === 'string' ? filled(step.bgDeadline) : undefined,
    bg_description: filled(step.bgDescription),
    bg_goal: filled(step.bgGoal),
    bg_pillar: filled(step.bgPillar),
    famous_people: filled(step.famousPeople),
    famous_people_names: filled(step.famousPeopleNames),
    question: filled(step.question),
    selected_value: filled(step.selectedValue),
    weekly_win_text: filled(step.weeklyWinText),
    statement_index: numberText(step.statementIndex),
    statement_text: filled(step.statementText),
    lesson_index: numberText(step.lessonIndex),
    lesson_id: filled(step.lessonId),
    lesson_title: filled(step.lessonTitle),
    lesson_category: filled(step.lessonCategory),
    interrupt_1_answer: step.interrupt1Answer || undefined,
    interrupt_2_answer: step.interrupt2Answer || undefined,
    skipped: step.skipped === undefined ? undefined : flagText(step.skipped),
  });

/** Events for every analytics service. */
export const EVENTS = {
  /** The attribution service takes the registration method from it. */
  did_signup: (inputs?: { method?: string }): AnalyticsEvent =>
    withoutMissing({ name: 'did_signup', sendToFirebase: true, method: inputs?.method }),
  content_playback: event('content_playback', {
    ...contentItem,
    content_group_id: given,
    content_group_subtype: optional,
    content_group_title: given,
    content_group_type: given,
    ever_finished_before: flag,
    progress: number,
    progress_total: number,
    progress_percentage: percentage,
    from_onboarding: flagIfGiven,
    source: optional,
    onboarding_version: optional,
    lesson_id: from('onboardingLessonId', optional),
    lesson_title: from('onboardingLessonTitle', optional),
    context: optional,
  }),
  content_action: event('content_action', {
    ...contentItem,
    content_group_id: optional,
    content_group_subtype: optional,
    content_group_title: optional,
    content_group_type: optional,
  }),
  level_requirement_tapped: event('level_requirement_tapped', { key: given, level: given, action: given }),
  did_open_app: plainEvent('did_open_app'),
  app_install: event('app_install', { channel: optional, campaign: optional }),
  did_open_url: event('did_open_url', { target_campaign: given }),
  did_trigger_deeplink: event('did_trigger_deeplink', { target_campaign: given }),
  forms_add_answer: event('forms_add_answer', {
    target_day: optional,
    question_key: given,
    question_type: given,
    context: orElse('unknown'),
    response_key: given,
    response_value: given,
  }),
  form_action: event('form_action', { action: given, progress: number, progress_total: number }),
  download_start: event('download_start', {
    download_session_id: given,
    id: given,
    groupId: given,
    content_size: optional,
  }),
  download_pause: event('download_pause', { download_session_id: given, id: given, groupId: given }),
  download_end: event('download_end', { download_session_id: given, id: given, groupId: given }),
  download_delete: event('download_delete', { id: given, groupId: given }),
  download_error: event('download_error', {
    download_session_id: given,
    reason: optional,
    id: given,
    groupId: given,
    remaining_space: optional,
    total_space: optional,
    wifi_on_param: flag,
  }),
  collection_autoplay: event('collection_autoplay', {
    action: given,
    content_group_id: given,
    content_group_title: given,
    content_group_type: given,
    current_lesson_id: given,
    current_lesson_title: given,
    next_lesson_id: optional,
    next_lesson_title: optional,
  }),
  video_play_error: event('video_play_error', {
    error: given,
    error_code: given,
    error_string: given,
    content_title: given,
    content_url: given,
    is_downloaded: flag,
  }),
  video_buffer_tier_change: event(
    'video_buffer_tier_change',
    {
      tier: given,
      content_id: given,
      buffer_min_ms: from('bufferMin', given),
      buffer_max_ms: from('bufferMax', given),
      connection_type: orElse('unknown'),
      cellular_generation: orElse('N/A'),
    },
    false,
  ),
  video_buffering_event: event(
    'video_buffering_event',
    {
      content_id: given,
      buffering_duration_ms: from('duration', given),
      network_tier: given,
      playback_position_seconds: from(
        'position',
        written((position: number = 0) => Math.floor(position)),
      ),
      is_buffering_start: from('isStart', given),
    },
    false,
  ),
  open_group: openGroup,
  save_group: saveGroup,
  survey_open: event('survey_open', { context: given, ...survey }),
  survey_progress: event('survey_progress', { ...survey, progress: number }),
  survey_done: event('survey_done', {
    ...survey,
    ...expertises,
    lp_identifier: given,
    next_survey_date: written((date?: number | Date | null) =>
      date ? getSecondsFromMillisForEvents(date) : undefined,
    ),
    next_survey_type: optional,
  }),
  survey_answer: event('survey_answer', {
    ...survey,
    question_key: given,
    question_pillar: optional,
    response_key: optional,
    response_text: optional,
    response_unit_saved: optional,
    response_value: optional,
  }),
  lp_update: event('lp_update', {
    bg_description: given,
    bg_goal: given,
    bg_i_can_achieve: given,
    bg_pillar: given,
    duration_display: given,
    end_date: seconds,
    ...expertises,
    lp_display_name: given,
    lp_identifier: given,
    pillar_strong: given,
    pillar_weak: given,
    start_date: seconds,
    ...survey,
    update_type: given,
    visible_collection_ids: list,
    xp_emotional: number,
    xp_financial: number,
    xp_intellectual: number,
    xp_physical: number,
    xp_relationship: number,
    previous_pillar_strong: optional,
    previous_pillar_weak: optional,
    previous_bg_pillar: optional,
    previous_bg_goal: optional,
    previous_bg_i_can_achieve: optional,
    latest_bg_trend: optional,
  }),
  content_group_update: contentGroupUpdate,
  lp_open: event('lp_open', { lp_identifier: given, lp_display_name: given }),
  onboarding_step: onboardingStep,
  onboarding_video_playback: event('onboarding_video_playback', {
    action: given,
    video_id: given,
    video_title: given,
    expert_name: given,
    related_intent: given,
    progress_seconds: number,
    progress_percentage: number,
    duration_seconds: number,
  }),
  onboarding_action_clicked: event('onboarding_action_clicked', { action_type: given }, true),
  onboarding_action_completed: event('onboarding_action_completed', { action_type: given }, true),
  onboarding_checklist_completed: plainEvent('onboarding_checklist_completed', true),
  lesson_score: event('lesson_score', { lesson_id: given, lesson_title: given, action: given, score: given }),
  review_pre_prompt_view: event('review_pre_prompt_view', { count: given }),
  review_pre_prompt_accepted: plainEvent('review_pre_prompt_accepted'),
  review_pre_prompt_dismissed: plainEvent('review_pre_prompt_dismissed'),
  native_review_prompt_triggered: plainEvent('native_review_prompt_triggered'),
  content_group_reminder_set: event('content_group_reminder_set', {
    content_id: given,
    reminder_date: seconds,
    content_type: given,
    content_title: given,
  }),
  content_group_reminder_removed: event('content_group_reminder_removed', { content_id: given }),
  limited_home_content_tap: event('limited_home_content_tap', {
    section: given,
    lesson_id: given,
    lesson_title: given,
  }),
  tab_view: event('tab_view', { tab: given }),
  home_feed_loaded: event('home_feed_loaded', {
    ms_since_mount: rounded,
    ms_since_app_start: rounded,
    source: given,
    mode: given,
    failed_sections: written((sections?: readonly string[]) => sections?.join(',')),
    network_type: optional,
  }),
  limited_home_unlocked: event('limited_home_unlocked', { lesson_id: given, lesson_title: given }),
  weekly_rep_card_tap: event('weekly_rep_card_tap', { count: number, target: number }),
  weekly_rep_completed: event('weekly_rep_completed', {
    lesson_id: given,
    lesson_title: optional,
    count: from('newCount', number),
    target: number,
    is_week_goal_reached: flag,
    source: given,
  }),
  weekly_goal_reached: event(
    'weekly_goal_reached',
    { target: number, week_start: from('weekStartTimestamp', seconds) },
    true,
  ),
  session_completion_view: event('session_completion_view', {
    progress_state: given,
    recommendation_type: optional,
    lesson_id: optional,
  }),
};

/** Events that go to backend analytics alone, through `sendFirebaseEvent`. */
export const FIREBASE_EVENTS = {
  register_button_click: plainEvent('register_button_click'),
  create_account_button_click: plainEvent('create_account_button_click'),
  onboarding_completed: plainEvent('onboarding_completed'),
};

/**
 * The name and value pair that `setUserProperty` takes, so the result of a trait can be passed to
 * it directly. The value is unknown because the first group in `TRAITS` hands its input on
 * unchanged.
 */
type UserTrait = { name: string; value: unknown };

/**
 * Makes one function per name, all sharing the same `write`: `TRAITS.created_at(1500)` gives the
 * name 'created_at' with the value '1'. The name serves as both key and payload, so the two can't
 * drift apart. `Object.fromEntries` forgets the literal names, and the cast brings them back, so
 * that a misspelt trait fails to compile. `TRAITS` spreads several such groups into one object; a
 * name listed in two of them would get the `write` of the later one.
 */
const traits = <Name extends string, Value>(names: readonly Name[], write: (value: Value) => unknown) =>
  Object.fromEntries(
    names.map((name) => [name, (value: Value): UserTrait => ({ name, value: write(value) })]),
  ) as Record<Name, (value: Value) => UserTrait>;

/** What is known of a member, for `setUserProperty`. */
export const TRAITS = {
  ...traits(
    [
      'platform',
      'trait_user_id',
      'timezone',
      'patch_version',
      'kelo_app_version',
      'onboarding_version',
      'sign_up_campaign',
      'last_campaign',
      'user_health',
      'familiarWithKelo',
      'education',
      'occupation',
      'ageGroup',
      'gender',
      'lp_display_name',
      'pillar_strong',
      'pillar_weak',
      'expertise_financial',
      'expertise_emotional',
      'expertise_intellectual',
      'expertise_physical',
      'expertise_relationship',
      'bg_pillar',
      'bg_goal',
      'bg_description',
      'bg_i_can_achieve',
      'previous_pillar_strong',
      'previous_pillar_weak',
      'previous_bg_pillar',
      'previous_bg_goal',
      'previous_bg_i_can_achieve',
      'latest_bg_trend',
      'wealth_stage',
      'identity',
      'development_investment',
      'weekly_win',
      'onboarding_goal',
      'goal_achievable_answer',
      'goal_commitment_answer',
      'downloaded_collections',
      'downloaded_lessons',
    ],
    (value: unknown) => value,
  ),
  ...traits(
    [
      'total_sessions',
      'daily_lessons',
      'longest_streak',
      'current_streak',
      'favorites_count',
      'notes_count',
      'weekly_reps_count',
      'xp_financial',
      'xp_emotional',
      'xp_intellectual',
      'xp_physical',
      'xp_relationship',
    ],
    (value: number) => String(value),
  ),
  ...traits(
    ['created_at', 'last_seen_at', 'first_open_time', 'sign_up_date', 'last_campaign_at'],
    secondsText,
  ),
  ...traits(['campaigns'], listText),
  ...traits(['onboarding_completed', 'wifi_on_trait', 'week_overview_variant'], flagText),
};
