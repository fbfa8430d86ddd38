/**
 * Who the application is, and the identifiers, addresses and keys of its outside services. Each of those is a
 * setting of the build, read by its whole name: the bundler fills in no others. A build with
 * `EXPO_PUBLIC_LOCAL_BACKEND` needs none of them.
 */
import type { LocalSettings } from './local';

let local: LocalSettings | undefined;
if (process.env.EXPO_PUBLIC_LOCAL_BACKEND) {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  local = (require('./local') as typeof import('./local')).localSettings(
    process.env.EXPO_PUBLIC_LOCAL_BACKEND,
  );
}

/** The local backend with its demo people, in builds that talk to it. */
export const localBackend = local;

const list = (text = '') =>
  text
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);
const folder = (address = '') => address && address.replace(/\/*$/, '/');

/** What the stores know this release by. */
export const RELEASE = { version: '3.0.17', build: '480' };

const identity = 'com.kelo';
const facebookId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '';
const firstLink = process.env.EXPO_PUBLIC_BRANCH_LINK_DOMAIN ?? '';
const alternateLink = process.env.EXPO_PUBLIC_BRANCH_ALTERNATE_LINK_DOMAIN ?? '';
const oneLinkDomain = process.env.EXPO_PUBLIC_APPSFLYER_LINK_DOMAIN ?? '';
const projectId = process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ?? '';

export const ProjectConfig = {
  app: {
    name: 'Kelo',
    slug: 'kelo',
    easProjectId: process.env.EXPO_PUBLIC_EAS_PROJECT_ID ?? '',
    updatesChannel: 'production',
    scheme: 'kelo',
    bundleIdOrPackageName: identity,
    ios: {
      associatedDomains: [firstLink, alternateLink, oneLinkDomain]
        .filter(Boolean)
        .map((domain) => `applinks:${domain}`),
      appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '',
    },
  },
  /** The maker's website, which ends in "/". */
  website: local?.website ?? folder(process.env.EXPO_PUBLIC_WEBSITE),
  /** Who members write to for the reward of the highest level. */
  rewardEmail: local?.rewardEmail ?? process.env.EXPO_PUBLIC_REWARD_EMAIL ?? '',
  /** Documents, sign-in, cloud functions and remote values. */
  firebase: local?.firebase ?? {
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ?? '',
    projectId,
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID ?? '',
    measurementId: process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID,
    /** Left out: the hosted ones. */
    authAddress: undefined,
    documentsAddress: undefined,
    functionsAddress: `https://europe-west1-${projectId}.cloudfunctions.net`,
    remoteConfigAddress: 'https://firebaseremoteconfig.googleapis.com',
  },
  fb: {
    appID: facebookId,
    clientToken: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN ?? '',
    displayName: 'Kelo',
    scheme: `fb${facebookId}`,
  },
  branch: { apiKey: process.env.EXPO_PUBLIC_BRANCH_KEY ?? '', firstLink, alternateLink },
  mixpanel: { projectToken: process.env.EXPO_PUBLIC_MIXPANEL_TOKEN ?? '' },
  customerIo: {
    siteId: process.env.EXPO_PUBLIC_CUSTOMER_IO_SITE_ID ?? '',
    cdpApiKey: process.env.EXPO_PUBLIC_CUSTOMER_IO_CDP_KEY ?? '',
    extensionTargetIdentifier: `${identity}.richpush`,
  },
  sentry: { dsn: process.env.EXPO_PUBLIC_SENTRY_DSN ?? '', environment: 'production' },
  s3: local?.s3 ?? { publicBucket: folder(process.env.EXPO_PUBLIC_PUBLIC_BUCKET) },
  meilisearch: local?.meilisearch ?? {
    apiKey: process.env.EXPO_PUBLIC_MEILISEARCH_SEARCH_KEY ?? '',
    host: folder(process.env.EXPO_PUBLIC_MEILISEARCH_HOST),
  },
  googleLogin: {
    webClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
    /** The iOS client's address scheme, which Google's page returns to. */
    iosUrlScheme: process.env.EXPO_PUBLIC_GOOGLE_IOS_URL_SCHEME ?? '',
  },
  appleLogin: {
    androidClientId: identity,
    androidReturnUrl: process.env.EXPO_PUBLIC_APPLE_RETURN_URL ?? '',
  },
  appsFlyer: { devKey: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? '', oneLinkDomain },
  rozad: local?.rozad ?? {
    apiKey: process.env.EXPO_PUBLIC_ROZAD_API_KEY ?? '',
    apiRegion: process.env.EXPO_PUBLIC_ROZAD_REGION || 'US',
    apiEndpoint: process.env.EXPO_PUBLIC_ROZAD_ENDPOINT ?? '',
    communityIds: list(process.env.EXPO_PUBLIC_ROZAD_COMMUNITY_IDS),
    brandUserNames: list(process.env.EXPO_PUBLIC_ROZAD_BRAND_USER_NAMES),
  },
};

const needed = {
  EXPO_PUBLIC_FIREBASE_API_KEY: ProjectConfig.firebase.apiKey,
  EXPO_PUBLIC_FIREBASE_PROJECT_ID: ProjectConfig.firebase.projectId,
  EXPO_PUBLIC_FIREBASE_APP_ID: ProjectConfig.firebase.appId,
  EXPO_PUBLIC_PUBLIC_BUCKET: ProjectConfig.s3.publicBucket,
  EXPO_PUBLIC_MEILISEARCH_HOST: ProjectConfig.meilisearch.host,
  EXPO_PUBLIC_MEILISEARCH_SEARCH_KEY: ProjectConfig.meilisearch.apiKey,
  EXPO_PUBLIC_ROZAD_API_KEY: ProjectConfig.rozad.apiKey,
  EXPO_PUBLIC_ROZAD_ENDPOINT: ProjectConfig.rozad.apiEndpoint,
  EXPO_PUBLIC_WEBSITE: ProjectConfig.website,
  EXPO_PUBLIC_REWARD_EMAIL: ProjectConfig.rewardEmail,
};

/** What a build for the hosted services cannot run without, by name. Every other service is off without its key. */
export const missingSettings = Object.entries(needed)
  .filter(([, value]) => !value)
  .map(([name]) => name);
