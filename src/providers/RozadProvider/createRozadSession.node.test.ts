import { WebSocket } from 'ws';

import { createDevice, launch } from '@/services/testing/nodeServices';
import { startBackend } from '../../../backend/startBackend';

type Backend = Awaited<ReturnType<typeof startBackend>>;

const iris = { id: 'member-new', email: 'iris.tavenor@example.com' };
const nora = { id: 'member-established', email: 'nora.ellenby@example.com' };

let backend: Backend;
let device: ReturnType<typeof createDevice>;
let end: () => Promise<void>;

/** The session with the kit's login, as the provider joins them. */
function start() {
  const services = launch(backend.url, device);
  jest.requireActual<typeof import('@/utils/log')>('@/utils/log').captureLog(() => {});
  const { Client } = jest.requireActual<typeof import('social-client/Client')>('social-client/Client');
  Client.createClient('local', 'US', { apiEndpoint: { http: `${backend.url}/social` }, WebSocket });
  const kit = jest
    .requireActual<typeof import('../../../social-kit/src/session/createSession')>(
      '../../../social-kit/src/session/createSession',
    )
    .createSession();
  const session = jest
    .requireActual<typeof import('./createRozadSession')>('./createRozadSession')
    .createRozadSession();
  let identity = session.store.get().identity;
  const releases = [
    kit.start(),
    session.start(),
    session.store.subscribe(() => {
      if (identity === session.store.get().identity) return;
      identity = session.store.get().identity;
      if (identity) void kit.login({ ...identity, displayName: '' }, session.renewToken);
    }),
  ];
  end = async () => {
    session.setMember(undefined);
    releases.forEach((release) => release());
    await services.auth().signOut();
  };
  return {
    ...session,
    Client,
    async enter({ id, email }: typeof nora) {
      const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
      await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
      session.setMember(id);
    },
  };
}

async function until(test: () => unknown) {
  for (let tries = 0; tries < 200 && !test(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(test()).toBeTruthy();
}
const communitiesOf = (id: string) =>
  backend.store
    .list<{ userId: string; communityId: string }>('socialMembers')
    .filter(({ data }) => data.userId === id)
    .map(({ data }) => data.communityId)
    .sort();
const pushedTo = () => backend.store.list<{ userId: string }>('socialDevices').map(({ data }) => data.userId);
const defaults = () =>
  backend.store
    .list<{ networkId: string }>('networks')
    .map(({ data }) => data.networkId)
    .sort();
const leaveAll = (id: string) =>
  communitiesOf(id).forEach((community) => backend.store.delete(`socialMembers/${community}:${id}`));

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(() => {
  backend.reset({ scenario: 'new-member' });
  device = createDevice();
});
afterEach(() => end());
afterAll(() => backend.close());

it('joins the default communities once, if not at the first try: who leaves one is not brought back', async () => {
  const remembered = () => JSON.parse(device.texts.get(`auto_joined_community_ids_${iris.id}`) ?? '[]');
  leaveAll(iris.id);
  backend.switches.set('social-next-write-fails', true);
  await start().enter(iris);
  await until(() => remembered().length === defaults().length - 1);
  await end();

  const first = start();
  await first.enter(iris);
  await until(() => communitiesOf(iris.id).length === defaults().length);
  expect(communitiesOf(iris.id)).toEqual(defaults());
  expect(first.store.get()).toMatchObject({ sessionState: 'established', hasFailed: false });
  await until(() => remembered().length === defaults().length);
  await end();

  const [left] = defaults();
  backend.store.delete(`socialMembers/${left}:${iris.id}`);
  const second = start();
  await second.enter(iris);
  await until(() => second.store.get().sessionState === 'established');
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(communitiesOf(iris.id)).toEqual(defaults().slice(1));
});

it.each(['social-login-fails', 'social-token-off'])('a retry helps after %s', async (fault) => {
  backend.switches.set(fault, true);
  const { enter, store, retry } = start();
  await enter(iris);
  await until(() => store.get().hasFailed);
  backend.switches.set(fault, false);
  retry();
  expect(store.get().hasFailed).toBe(false);
  await until(() => store.get().sessionState === 'established');
});

it.each([
  ['with the connection', () => device.connection.forEach((tell) => tell())],
  ['on the way back to the front', () => device.presence.forEach((tell) => tell('active'))],
  ['after a pause', (pauses: jest.Mock) => pauses.mock.lastCall[0]()],
])('comes back by itself %s', async (_, goOn) => {
  const { enter, store } = start();
  backend.switches.set('social-token-off', true);
  await enter(iris);
  const startTimer = globalThis.setTimeout;
  const pauses = jest.fn();
  // Catches the pauses of 5 s, and leaves the timers alone that the services need.
  globalThis.setTimeout = ((run: () => void, ms = 0) =>
    ms === 5000 ? pauses(run) : startTimer(run, ms)) as typeof startTimer;
  await until(() => store.get().hasFailed);
  globalThis.setTimeout = startTimer;
  backend.switches.set('social-token-off', false);
  goOn(pauses);
  // The failure stays on the screen while new tries are made.
  expect(store.get().hasFailed).toBe(true);
  await until(() => store.get().sessionState === 'established');
  expect(store.get().hasFailed).toBe(false);
});

it('never mixes two members', async () => {
  const { enter, store, setMember, Client } = start();
  await enter(iris);
  await until(() => store.get().sessionState === 'established');
  await Client.registerPushNotification('phone');
  expect(pushedTo()).toEqual([iris.id]);
  const seen: (string | undefined)[] = [];
  store.subscribe(() => seen.push(store.get().identity?.userId));

  await enter(nora);
  // The token for the one is on its way when the other comes.
  setMember(iris.id);
  setMember(nora.id);
  await until(() => store.get().sessionState === 'established');
  expect(seen).not.toContain(iris.id);
  expect(store.get().identity?.userId).toBe(nora.id);
  expect(store.get().hasFailed).toBe(false);
  await until(() => !pushedTo().length);

  setMember(undefined);
  expect(store.get()).toMatchObject({ identity: undefined, sessionState: 'notLoggedIn', hasFailed: false });
});
