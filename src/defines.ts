/**
 * The application's named constants. The local backend reads them too, so this file is plain data: nothing of
 * React Native comes in here.
 */
import { ProjectConfig } from './projectConfig';

// Service settings

export const SENTRY_DSN = ProjectConfig.sentry.dsn;
export const SENTRY_ENV = ProjectConfig.sentry.environment;
/** Ends in "/": stored picture paths are appended. */
export const PUBLIC_BUCKET = ProjectConfig.s3.publicBucket;
export const MIXPANEL_PROJECT_TOKEN = ProjectConfig.mixpanel.projectToken;
export const CUSTOMER_IO_API_KEY = ProjectConfig.customerIo.cdpApiKey;
export const CUSTOMER_IO_SITE_ID = ProjectConfig.customerIo.siteId;
export const APPSFLYER_DEV_KEY = ProjectConfig.appsFlyer?.devKey ?? '';
export const APPSFLYER_IOS_APP_ID = ProjectConfig.app.ios.appStoreId;
export const MEILISEARCH_BASE_URL = ProjectConfig.meilisearch.host;
export const MEILISEARCH_SEARCH_API_KEY = ProjectConfig.meilisearch.apiKey;
export const APPLE_ANDROID_CLIENT_ID = ProjectConfig.appleLogin.androidClientId;
export const APPLE_ANDROID_RETURN_URL = ProjectConfig.appleLogin.androidReturnUrl;
export const REWARD_EMAIL = ProjectConfig.rewardEmail;
export const ROZAD_API_KEY = ProjectConfig.rozad.apiKey;
export const ROZAD_API_REGION = ProjectConfig.rozad.apiRegion;
export const ROZAD_API_ENDPOINT = ProjectConfig.rozad.apiEndpoint;
/** The communities that everybody joins when the backend lists none. */
export const ROZAD_COMMUNITY_IdS = ProjectConfig.rozad.communityIds;
export const ROZAD_BRAND_USERNAMES = ProjectConfig.rozad.brandUserNames;

// Addresses

export const DEEPLINK_PREFIX = `${ProjectConfig.app.scheme}://`;
export const CUSTOMER_IO_DEEPLINK_PREFIX = `${DEEPLINK_PREFIX}push?`;
/** A push link that begins so is a web address and opens in the browser. */
export const CUSTOMER_IO_URL_PREFIX = 'http';
export const PLAY_STORE_URL = `https://play.google.com/store/apps/details?id=${ProjectConfig.app.bundleIdOrPackageName}`;
export const APPSTORE_URL = `https://apps.apple.com/app/id${ProjectConfig.app.ios.appStoreId}`;
export const STORE_PAGES = { ios: APPSTORE_URL, android: PLAY_STORE_URL };

const { website } = ProjectConfig;
export const PRIVACY_POLICY_URL = `${website}privacy-policy/`;
export const TERMS_AND_CONDITIONS_URL = `${website}terms-of-use/`;
export const HELP_AND_SUPPORT_URL = `${website}contact/`;
export const FAQ_URL = `${website}faq/`;
/** The complete diagnostic, which is taken on the website. */
export const FOUNDER_DIAGNOSTIC_URL = `${website}founder-diagnostic/`;
const DOWNLOAD_URL = `${website}download/`;

// Storage

/** Keys on the device. The texts stay as they are: earlier installs wrote values under them. */
export const STORAGE_KEYS = {
  healthPermissionStatus: 'HEALTH_PERMISSION_STATUS',
  firstOpenedDate: 'FIRST_OPENED_DATE',
  deviceId: 'DEVICE_ID',
  deepLinkCampaign: 'DEEP_LINK_CAMPAIGN',
  downloadWifiOnly: 'DOWNLOAD_WIFI_ONLY',
  promoCodeLastClick: 'PROMO_LAST_CLICK',
  onboardingChecklistCompletedStep: 'ONBOARDING_CHECKLIST_UPDATE',
  firstHomeVisitAfterOnboardingActiveSubscription: 'FIRST_HOME_VISIT_AFTER_ONBOARDING_ACTIVE_SUBSCRIPTION',
  limitedHomeActivated: 'LIMITED_HOME_ACTIVATED',
  /** Followed by the member's id. */
  autoJoinedCommunityIds: 'auto_joined_community_ids_',
  onboardingVersion: 'ONBOARDING_VERSION',
  appHandoffTokenConsumed: 'APP_HANDOFF_TOKEN_CONSUMED',
  lastLoginMethod: 'LAST_LOGIN_METHOD',
  homeFeedLessonViewCounts: 'HOME_FEED_LESSON_VIEW_COUNTS_V5',
} as const;

/** Parts the members of a stored compound value. */
export const SEPARATOR = '|||';

// Members

/** Names of a profile without names. */
export const DEFAULT_USER_FIRST_NAME = 'User';
export const DEFAULT_USER_LAST_NAME = 'Kelo';

// Content

/** The expert videos of the getting-started checklist. */
export const EXPERT_COLLECTION_ID = 'expert-start';

export const CONTENT_TYPES = { lesson: 'lesson', note: 'note', contentGroup: 'contentGroup' } as const;
export type ContentType = keyof typeof CONTENT_TYPES;

export const CONTENT_GROUP_TYPES = { collection: 'collection', bundle: 'bundle' } as const;
export const CONTENT_GROUP_SUBTYPES = { dailyKelo: 'dailyKelo' } as const;

export const PILLAR_TYPES = ['financial', 'emotional', 'intellectual', 'physical', 'relationship'] as const;
export type PillarType = (typeof PILLAR_TYPES)[number];
/** In the order of `PILLAR_TYPES`. */
export const PILLAR_DISPLAYED_TYPES = [
  'Financial',
  'Emotional',
  'Intellectual',
  'Physical',
  'Relationship',
] as const;

export const PILLAR_EXPERTISES = ['beginner', 'advanced', 'expert'] as const;
export type PillarExpertise = (typeof PILLAR_EXPERTISES)[number];
/** In the order of `PILLAR_EXPERTISES`. */
export const PILLAR_DISPLAYED_EXPERTISES = ['Beginner', 'Advanced', 'Expert'] as const;

export const REACTIONS = {
  like: 'like',
  superLike: 'superLike',
  dislike: 'dislike',
  none: 'none',
} as const;
export type Reaction = keyof typeof REACTIONS;
export const REACTION_SCORES: Record<Reaction, number> = { like: 3, superLike: 6, dislike: -2, none: 0 };

export const LessonActions = {
  superLike: 'superLike',
  takeNote: 'takeNote',
  addFavorite: 'addFavorite',
  like: 'like',
  completed: 'completed',
  play: 'play',
  skip: 'skip',
  dislike: 'dislike',
} as const;
export type LessonAction = keyof typeof LessonActions;
export const LESSON_ACTION_SCORES: Record<LessonAction, number> = {
  superLike: 6,
  takeNote: 5,
  addFavorite: 4,
  like: 3,
  completed: 2,
  play: 1,
  skip: -1,
  dislike: -2,
};
/** A lesson left within this time scores a skip. */
export const SKIP_ACTION_SCORE_THRESHOLD_SECONDS = 15;

// Intervals, thresholds and limits: `_S` in seconds, `_MS` and refresh intervals in milliseconds

/** The most upcoming daily sessions that are listed. */
export const CONTENT_TYPE_PRESENTATION_LIMIT = 6;
export const TABS_REFRESH_INTERVAL_MS = 1_800_000;
export const FORCE_UPDATE_CHECK_INTERVAL_MS = 1_800_000;
export const PLAYER_GO_FORWARD_INTERVAL_S = 15;
export const PLAYER_GO_BACKWARD_INTERVAL_S = 15;
/** A report nearer than this to the lesson's last recorded position is dropped. */
export const PLAYER_PLAYBACK_UPDATE_DEDUP_S = 7;
export const PLAYER_PLAYBACK_UPDATE_INTERVAL_S = 35;
/** The most recently played lessons that a profile keeps. */
export const PLAYBACK_STATES_KEPT = 50;
export const PLAYER_PLAYBACK_UNDER_60S_UPDATE_INTERVAL_S = 21;
/** A lesson counts as finished past its length less this share. */
export const PLAYER_PROGRESS_FINISHED_THRESHOLD_PERCENTAGE = 10;
export const PLAYER_PROGRESS_FINISHED_THRESHOLD_UNDER_60S_PERCENTAGE = 25;
export const PLAYER_PROGRESS_REFRESH_INTERVAL = 1000;
export const VIDEO_PLAYER_PROGRESS_REFRESH_INTERVAL = 1000;
export const PROVIDER_PLAYER_PROGRESS_REFRESH_INTERVAL = 3000;
/** Download progress is published anew after it grew by this many percentage points. */
export const DOWNLOAD_PROGRESS_TRIGGER_UPDATE_DIFFERENCE = 5;
export const MEILISEARCH_SEARCH_LIMIT = 20;

// The older player's progress bar

export const PLAYER_PROGRESS_INITIAL_VALUE = '00:00';
export const PROGRESS_KNOB_DIAMETER = 8;
/** A position this near to the end is shown as the end. */
export const PROGRESS_END_EPSILON_SECONDS = 1.5;
export const PLAYER_BODY_MARGIN_HORIZONTAL = 32;

// Offline downloads

export const VIDEO_FILE_EXTENSION = '.mp4';
export const AUDIO_FILE_EXTENSION = '.mp3';
export const DEFAULT_DOWNLOADING_PROGRESS_INFO = {
  collectionId: '',
  lessonId: '',
  totalBytesWritten: 0,
  totalBytesExpectedToWrite: 0,
};
export const getDownloadProgressPercentage = (written: number, expected: number) =>
  expected > 0 ? Math.floor((written / expected) * 100) : 0;

// Texts

/**
 * How far enlarged texts may grow, as a factor. Android has this limit for the whole application
 * (`scripts/nativeMods.ts`). iPhones have it only where a text asks for it, as in headers, where it would push a button
 * out of the window.
 */
export const LARGEST_TEXT = 1.3;
export const PRIVACY_POLICY_TITLE = 'Privacy Policy';
export const TERMS_AND_CONDITIONS_TITLE = 'Terms & Conditions';
export const HELP_AND_SUPPORT_TITLE = 'Help and Support';
export const LESSON_CELL_DAILY_KELO_FIRST_TEXT = 'KELO SESSION OF THE DAY';
export const SURVEY_DID_PRESS_7_TIP = 'You can’t use 7! We want the real you, not a “safe” answer.';
export const SURVEY_DID_PRESS_7_SHORT_TIP = 'You can’t use 7!';
export const SURVEY_CELL_LP_DESCRIPTION = 'Unlock more content tailor made for you';
export const UPDATE_DEFAULT_TITLE = "It's time to update your app!";
export const UPDATE_DEFAULT_DESCRIPTION =
  'To enjoy our latest features created for your growth journey, update your app to the latest version.';
/** The part of the description that is shown highlighted. */
export const UPDATE_DEFAULT_HIGHLIGHTED_TEXT = 'features created for your growth journey';
export const UPDATE_DEFAULT_CTA = 'Update app';

/** Backend texts spell a line break as a backslash and "n". */
export const FIREBASE_NEWLINE_STRING_REPLACEMENT = '\n';
export const FIREBASE_NEWLINE_STRING_DOUBLE_REPLACEMENT = '\n\n';

export const CONTENT_SHARE_MESSAGE = (title: string) =>
  `I'm currently listening to ${title}\nDownload Kelo now from ${DOWNLOAD_URL}`;
