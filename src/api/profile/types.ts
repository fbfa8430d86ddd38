/** A lesson that the member marked as a favourite. */
export type LessonFavorite = {
  createdAtDate: Date;
  updatedAtDate: Date;
  linkedContentId: string;
  linkedContentType: string;
  linkedContentTitle: string;
  linkedGroupId?: string;
};

/** How far the member got in one lesson; `progress` and `totalLength` in seconds. */
export type LessonPlaybackState = LessonFavorite & {
  isFinished: boolean;
  isDailyLesson: boolean;
  progress: number;
  totalLength: number;
};

export type ProfileStats = {
  finishedContent: number;
  finishedDailyLessons: number;
  dailyStreak: number;
  longestStreak: number;
  dailyStreakAt?: number | null;
};

export type WeeklyReps = { count: number; weekStartTimestamp: number; completedLessonIds: string[] };

/** A week that has ended, as it stands in the history. */
export type ClosedWeek = WeeklyReps & { goalReached: boolean; target: number };

export type OnboardingChecklist = {
  goalSet?: boolean;
  jurnalEntry?: boolean;
  expertVideoViewed?: boolean;
  dailySessionViewed?: boolean;
};

export type ContentReminder = { contentId: string; contentType: string; reminderDate: number };

/** `lastPromptAt` is a database timestamp. */
export type AppStoreReview = { count: number; lastPromptAt: { toMillis(): number } };

/** What members tell about themselves, one answer each. A key with a dot reaches inside. */
export type MemberDetail =
  | 'firstName'
  | 'lastName'
  | 'country'
  | 'ageGroup'
  | 'gender'
  | 'education'
  | 'occupation'
  | 'familiarWithKelo'
  | 'dailyLearningGoal'
  | 'onboarding.bgPillar';

/** Onboarding answers and progress. Flows add keys of their own, hence the open end. */
export type ProfileOnboarding = {
  onboardingVersion?: string | null;
  currentStep?: string;
  /** The text "true" or the boolean: test it for truth. */
  onboardingCompleted?: string | boolean | null;
  wealth_stage?: string;
  net_worth_band?: string;
  identity?: string;
  development_investment?: string;
  weekly_win?: string;
  big_goal?: string;
  big_goal_deadline?: string;
  onboarding_goal?: string;
  limited_home_active?: boolean;
  famousPeople?: string[];
  famousPeopleNames?: string[];
  bgPillar?: string;
  [key: string]: unknown;
};

export type OnboardTutorial = { doneMask?: number; doneSteps?: number };

/** The signed-in member. Every stored field is carried over, also those not named here. */
export type Profile = {
  /** When the backend gave it. Without one it is what the device has kept. */
  readAt?: number;
  id: string;
  userId: string;
  firstName: string;
  lastName: string;
  createdAt: number;
  updatedAt: number;
  createdAtDate: Date;
  updatedAtDate: Date;
  signUpDate?: string;
  signUpCampaign?: string;
  firstOpenedDate?: string;
  targetCampaign?: string | null;
  lastCampaign?: string | null;
  campaigns?: string[];
  timezone?: string | null;
  /** The onboarding version assigned at sign-up; its presence means that onboarding is due. */
  shouldOnboard?: string | null;
  onboarding?: ProfileOnboarding | null;
  onboardingChecklist?: OnboardingChecklist;
  onboardTutorial?: OnboardTutorial;
  appStoreReview?: AppStoreReview | null;
  contentReminders?: ContentReminder[] | null;
  lessonFavorites: LessonFavorite[];
  lessonPlaybackStates: LessonPlaybackState[];
  finishedLessons?: string[] | null;
  finishedCollections?: string[];
  stats: ProfileStats;
  savedItems?: string[];
  savedItemsSavedAt?: Record<string, number>;
  weeklyReps?: WeeklyReps;
  settings?: { autoplay?: boolean };
  currentPathId?: string;
  pathSelectedAt?: number;
  gender?: string;
  ageGroup?: string;
  country?: string;
  dailyLearningGoal?: string;
  familiarWithKelo?: string;
  education?: string;
  occupation?: string;
  isTester?: boolean;
};
