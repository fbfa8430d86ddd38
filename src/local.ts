/**
 * What the application needs to know of the local backend. Builds for the hosted services leave this file out;
 * the release check searches the finished bundle for its marker.
 */
export const LOCAL_MARKER = 'kelo-local-backend-inside';

/** `/` means the place where this page came from, so one build serves on any port. */
function localAddress(setting: string): string {
  const address = setting === '/' ? (globalThis.location?.origin ?? '') : setting;
  return address.replace(/\/+$/, '');
}

/** Every address and key of the configuration record that points at the local backend. */
export function localSettings(setting: string) {
  const address = localAddress(setting);
  const project = 'kelo-local';
  return {
    marker: LOCAL_MARKER,
    address,
    firebase: {
      apiKey: 'local',
      projectId: project,
      appId: '1:1:web:1',
      measurementId: undefined,
      authAddress: address,
      documentsAddress: address,
      functionsAddress: `${address}/${project}/europe-west1`,
      remoteConfigAddress: address,
    },
    website: `${address}/website/`,
    rewardEmail: 'calls@kelo.example.com',
    s3: { publicBucket: `${address}/pictures/` },
    meilisearch: { apiKey: 'local', host: `${address}/search/` },
    rozad: {
      apiKey: 'local',
      apiRegion: 'US',
      apiEndpoint: `${address}/social`,
      communityIds: ['community-freedom', 'community-body', 'community-together', 'community-mind'],
      brandUserNames: ['Kelo Team'],
    },
  };
}

export type LocalSettings = ReturnType<typeof localSettings>;

/** Somebody whom the account chooser offers. */
export type DemoPerson = { key: string; name: string; email: string; provider: string; hasAccount: boolean };

/** The people whom the account chooser offers. With `choice` a test makes the next choice cancel or fail. */
export type DemoPeople = { people: DemoPerson[]; choice?: 'cancels' | 'fails' };

export async function fetchDemoPeople(address: string): Promise<DemoPeople> {
  const answer = await fetch(`${address}/__demo/people`);
  if (!answer.ok) throw new Error(`The demo people are out of reach: ${answer.status}`);
  return answer.json();
}

const base64Url = (text: string) =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** A provider's token as the local sign-in service takes it. Apple's is a JWT: the application reads the e-mail out of it. */
export function makeUpToken(provider: 'google' | 'facebook' | 'apple', email: string, name = '') {
  const said = JSON.stringify({
    sub: `${provider}-${email.toLowerCase()}`,
    email,
    email_verified: true,
    ...(name && { name }),
  });
  return provider === 'apple' ? `${base64Url('{"alg":"none"}')}.${base64Url(said)}.` : said;
}
