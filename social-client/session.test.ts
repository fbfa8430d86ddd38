/*
 * Checks how a session begins, is renewed and ends, and what becomes of queries, pending writes
 * and push registrations meanwhile. Clients come from `network.newMember` without a login or from
 * `network.signIn` with one, and results are read both from the client and from `network.store`.
 * The renewal tests share a `signIn` of their own, whose argument decides how the application
 * answers a renewal. They let time pass in two ways that don't mix: `passHour` moves the timers,
 * `passNight` the clock.
 */
import { pause, refusal, startSocial, watch, type Network } from '../backend/social/testing';
import type { Renewal } from './core/session';
import type { Paged, Post, User, Delivery } from './types';

let network: Network;
beforeEach(async () => {
  network = await startSocial();
});
afterEach(async () => {
  // Timers and clock are put back before closing, so that the shutdown doesn't run on a stopped
  // timer or a shifted `Date.now`.
  jest.useRealTimers();
  jest.restoreAllMocks();
  await network.close();
});

const open = { targetType: 'community', targetId: 'open' } as const;

it('refuses missing, foreign and made-up tokens, and those of deleted accounts', async () => {
  const ann = network.newMember();
  const states: string[] = [];
  ann.Client.onSessionStateChange((state) => states.push(state));
  // No token, one that is no token, and a real one of somebody else. Each attempt goes to
  // `connecting` and back to `notLoggedIn`, which makes six states before the two of the login
  // that succeeds.
  for (const authToken of [undefined, 'made up', network.tokenFor('ben')])
    expect(await refusal(ann.Client.login({ userId: 'ann', authToken }))).toBe('notSignedIn');
  await ann.Client.login({ userId: 'ann', authToken: network.tokenFor('ann') });
  expect(states).toEqual([
    ...Array.from({ length: 3 }, () => ['connecting', 'notLoggedIn']).flat(),
    'connecting',
    'established',
  ]);

  // Set up before the account is removed, since the state may change as soon as that happens.
  const terminated = new Promise<void>((resolve) => {
    ann.Client.onSessionStateChange((state) => state === 'terminated' && resolve());
  });
  network.social.removePerson('ann');
  network.store.delete('profiles/ann');
  await terminated;
  // A fresh token of the kind that was accepted above doesn't help once the account is gone.
  expect(await refusal(ann.Client.login({ userId: 'ann', authToken: network.tokenFor('ann') }))).toBe(
    'notSignedIn',
  );
});

it('makes the person at the first login and leaves the name alone later', async () => {
  network.store.set('profiles/dora', { displayName: 'Dora' });
  const dora = network.newMember();
  const authToken = network.tokenFor('dora');
  await dora.Client.login({ userId: 'dora', displayName: 'Dora', authToken });
  // The second login brings another name, yet the answer below still has "Dora": a login must not
  // overwrite the name of a person who exists.
  await dora.Client.login({ userId: 'dora', displayName: 'Other', authToken });
  const { data } = await dora.UserRepository.getUserByIds(['dora']);
  expect(data).toMatchObject([{ displayName: 'Dora', roles: ['member'] }]);
});

it('lets nothing of a former member arrive, and moves the push registration', async () => {
  const device = await network.signIn('ann');
  const closed = { targetType: 'community', targetId: 'closed' } as const;
  const posts = watch<Paged<Post>>((hear) => device.PostRepository.getPosts(closed, hear));
  await posts.until(({ loading }) => !loading);
  await device.Client.registerPushNotification('phone-1');
  const heard = posts.heard.length;
  // Not awaited, so that it is still under way when the next member logs in on the same client.
  // `refusal` takes hold of the rejection from the start, so it can't surface as an unhandled one.
  const write = refusal(device.PostRepository.createPost({ ...closed, data: { text: 'Last words' } }));

  await device.Client.login({ userId: 'cleo', authToken: network.tokenFor('cleo') });
  // The change of member cuts the write off. It must not go through later in the name of the new
  // member.
  expect(await write).toBe('offline');
  const ben = await network.signIn('ben');
  await ben.PostRepository.createPost({ ...closed, data: { text: 'Members only' } });
  const stranger = watch<Paged<Post>>((hear) => device.PostRepository.getPosts(closed, hear));
  // To someone outside, a closed community looks like one that doesn't exist.
  await stranger.until(({ error }) => error?.kind === 'notFound');
  // The query opened by the former member has heard nothing since the count was taken, not even an
  // error or the post that ben wrote.
  expect(posts.heard).toHaveLength(heard);
  // The login of cleo took the entry of ann away, and cleo has registered no device.
  expect(network.store.list('socialDevices')).toEqual([]);
});

it('logs in as soon as a short outage is over', async () => {
  network.switches.set('offline', true);
  // Begins while offline and is awaited only after the outage: the login has to keep trying rather
  // than reject.
  const login = network.signIn('ann');
  await new Promise((resolve) => setTimeout(resolve, 100));
  network.switches.set('offline', false);
  expect((await login).Client.createClient).toBeDefined();
});

it('makes a comment once whose answer was lost with the connection, and says that it stands', async () => {
  const ann = await network.signIn('ann');
  const { data: post } = await ann.PostRepository.createPost({ ...open, data: { text: 'Hello' } });
  const comments = () => network.store.list('socialComments').length;
  // Holds the answers back, so that the comment can be stored while its writer still waits.
  network.switches.set('slow:60000', true);
  const writing = ann.CommentRepository.createComment({
    referenceType: 'post',
    referenceId: post.postId,
    data: { text: 'Once' },
    metadata: { sentId: 'once' },
  });
  // Goes on once the comment is stored. Cutting the connection earlier would test a request that
  // never arrived, not an answer that was lost.
  while (!comments()) await new Promise((resolve) => setTimeout(resolve, 20));
  network.switches.set('slow:60000', false);
  network.switches.set('offline', true);
  await pause(100);
  network.switches.set('offline', false);
  expect((await writing).data.data.text).toBe('Once');
  // The write was settled after the reconnection, and still there is one comment: the repeat found
  // the first instead of adding to it.
  expect(comments()).toBe(1);
});

it('makes up for a logout without connection', async () => {
  const ann = await network.signIn('ann');
  await ann.Client.registerPushNotification('phone-1');
  network.switches.set('offline', true);
  // Resolves even though the server can't be told; the next line shows that the registration is
  // still there.
  await ann.Client.secureLogout();
  expect(network.store.list('socialDevices')).toHaveLength(1);
  network.switches.set('offline', false);
  // The loop is the check itself: if the registration were never removed, the test would run into
  // its time limit.
  while (network.store.list('socialDevices').length) await new Promise((resolve) => setTimeout(resolve, 20));
});

describe('renewal', () => {
  type Member = ReturnType<typeof network.newMember>;

  /** Goes on in small steps: an hour at once would leave the connection no time to answer its pings. */
  async function passHour(member: Member) {
    // 224 steps of a quarter of a minute, together 56 minutes.
    for (let minutes = 0; minutes < 56; minutes += 0.25) {
      jest.advanceTimersByTime(15_000);
      // A real round trip in each step lets the connection do its work between the jumps. Errors
      // are ignored because the session may end on the way, as it does in the test without a
      // token.
      await member.UserRepository.getUserByIds(['ann']).catch(() => undefined);
    }
    jest.useRealTimers();
  }

  /** Only the clock moves on, not the timers: so it is on a device that sleeps. */
  function passNight() {
    // Keeps the function itself, taken before it is replaced. Calling `Date.now` inside the
    // replacement would call the replacement again without end.
    const evening = Date.now;
    jest.spyOn(Date, 'now').mockImplementation(() => evening() + 8 * 3_600_000);
  }

  async function signIn(answer: (renewal: Renewal) => void) {
    // Has to come before the client is made, so that its timers are the ones that `passHour`
    // moves. The clock and the queues that Node's network traffic runs on stay real, otherwise the
    // login would never finish.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'Date', 'performance', 'queueMicrotask'] });
    const ann = network.newMember();
    const renewals = jest.fn(({ renew, renewWithAuthToken, unableToRetrieveAuthToken }: Renewal) =>
      answer({ renew, renewWithAuthToken, unableToRetrieveAuthToken }),
    );
    await ann.Client.login(
      { userId: 'ann', authToken: network.tokenFor('ann') },
      { sessionWillRenewAccessToken: renewals },
    );
    const states: string[] = [];
    // The login is already over, yet the lists expected below begin with `established`: a listener
    // that comes later is told the present state.
    ann.Client.onSessionStateChange((state) => states.push(state));
    const user = watch<Delivery<User>>((hear) => ann.UserRepository.getUser('ann', hear));
    return { ann, renewals, states, user };
  }

  it.each([
    ['a new token', ({ renewWithAuthToken }: Renewal) => renewWithAuthToken(network.tokenFor('ann'))],
    ['the present access', ({ renew }: Renewal) => renew()],
  ])('with %s keeps the queries open', async (_, answer) => {
    const { ann, renewals, states, user } = await signIn(answer);
    await passHour(ann);
    expect(renewals).toHaveBeenCalledTimes(1);
    // A change that arrives through the query opened before the renewal proves that it is still
    // live.
    await ann.UserRepository.updateUser('ann', { description: 'Still here' });
    await user.until(({ data }) => data?.description === 'Still here');
    expect(states).toEqual(['established']);
    expect(user.heard.some(({ error }) => error)).toBe(false);
  });

  it('comes after a night without connection, also when it is cut off once more', async () => {
    const { ann, renewals, states, user } = await signIn(({ renewWithAuthToken }) => {
      // `renewals` is assigned when `signIn` returns, so no renewal may come before that. The
      // first one is cut off while its token is being sent; a second must follow, hence the two
      // calls expected below.
      const isFirst = renewals.mock.calls.length === 1;
      if (isFirst) network.switches.set('offline', true);
      renewWithAuthToken(network.tokenFor('ann'));
      if (isFirst) network.switches.set('offline', false);
    });
    jest.useRealTimers();
    // Waits for the first data, so that the outage hits a settled query, which must then report no
    // error.
    await user.until(({ data }) => !!data);
    network.switches.set('offline', true);
    await pause(30);
    passNight();
    network.switches.set('offline', false);
    await ann.UserRepository.updateUser('ann', { description: 'Awake' });
    await user.until(({ data }) => data?.description === 'Awake');
    expect(renewals).toHaveBeenCalledTimes(2);
    expect(states).toEqual(['established']);
    expect(user.heard.some(({ error }) => error)).toBe(false);
  });

  it('brings what was written since the access ended', async () => {
    const { ann } = await signIn(({ renewWithAuthToken }) => renewWithAuthToken(network.tokenFor('ann')));
    jest.useRealTimers();
    const posts = watch<Paged<Post>>((hear) => ann.PostRepository.getPosts(open, hear));
    await posts.until(({ loading }) => !loading);
    // The connection stays up this time and only the access runs out. What ben writes afterwards
    // must still reach the query of ann.
    passNight();
    const ben = await network.signIn('ben');
    await ben.PostRepository.createPost({ ...open, data: { text: 'Good morning' } });
    await posts.until(({ data }) => data?.length === 1);
  });

  it('signs nobody in who has left before its answer came', async () => {
    let leaving: Promise<unknown> | undefined;
    const { ann, states } = await signIn(({ renewWithAuthToken }) => {
      renewWithAuthToken(network.tokenFor('ann'));
      // Leaves right after handing over the token, while the renewal is still waiting for its
      // answer.
      leaving = ann.Client.secureLogout();
    });
    jest.useRealTimers();
    await ann.Client.registerPushNotification('phone-1');
    passNight();
    // The first request after the night brings the renewal about. Its own outcome doesn't matter
    // here, and `refusal` keeps a rejection from failing the test.
    await refusal(ann.UserRepository.getUserByIds(['ann']));
    await leaving;
    expect(network.store.list('socialDevices')).toEqual([]);
    // No second `established` after the logout: the late answer must not bring the session back.
    expect(states).toEqual(['established', 'notLoggedIn']);
  });

  it('without a token ends the session', async () => {
    const { ann, states, user } = await signIn(({ unableToRetrieveAuthToken }) =>
      unableToRetrieveAuthToken(),
    );
    await passHour(ann);
    await user.until(({ error }) => error?.kind === 'notSignedIn');
    // A session that ends for want of a token is `terminated`, while a logout by the member leads
    // to `notLoggedIn`.
    expect(states).toEqual(['established', 'terminated']);
    expect(await refusal(ann.PostRepository.createPost({ ...open, data: { text: 'x' } }))).toBe(
      'notSignedIn',
    );
  });
});
