/*
 * Runs several clients against one test backend and checks what live queries deliver over time.
 * `watch` opens a query and keeps what it delivers in `heard`; `until` waits for a delivery that
 * fits, and `refusal` turns a rejected promise into the kind of its error. The usual path is to
 * open a query as one member, write as another and wait for the change to arrive. The entries of
 * `network.switches` bring about outages and hanging answers, and have to be taken back before a
 * test can go on normally.
 */
import { pause, refusal, startSocial, watch, type Network } from '../backend/social/testing';
import type { Comment, Delivery, Paged, Post } from './types';

let network: Network;
beforeEach(async () => {
  // A network for each test, so that the lists of the community `open` start empty and exact
  // lengths can be expected.
  network = await startSocial();
});
afterEach(() => network.close());

const open = { targetType: 'community', targetId: 'open' } as const;

describe('live queries', () => {
  it("bring one member's post, comment and like to the other's open lists", async () => {
    const [ann, ben] = await Promise.all([network.signIn('ann'), network.signIn('ben')]);
    const posts = watch<Paged<Post>>((hear) => ben.PostRepository.getPosts(open, hear));
    // The opening call itself delivers nothing. Callers may rely on having their release function
    // before the callback first runs.
    expect(posts.heard).toEqual([]);
    await posts.until(({ loading }) => !loading);
    expect(posts.heard.map(({ loading, data }) => [loading, data])).toEqual([
      [true, undefined],
      [false, []],
    ]);

    const { data: post } = await ann.PostRepository.createPost({ ...open, data: { text: 'Hello' } });
    await posts.until(({ data }) => data?.[0]?.data.text === 'Hello');
    const reference = { referenceType: 'post', referenceId: post.postId } as const;
    const comments = watch<Paged<Comment>>((hear) => ben.CommentRepository.getComments(reference, hear));
    await comments.until(({ loading }) => !loading);
    await ann.CommentRepository.createComment({ ...reference, data: { text: 'And welcome' } });
    await comments.until(({ data }) => data?.[0]?.creator.displayName === 'Ann');
    await posts.until(({ data }) => data?.[0]?.commentsCount === 1);

    const own = watch<Delivery<Post>>((hear) => ann.PostRepository.getPost(post.postId, hear));
    await own.until(({ loading }) => !loading);
    await ben.ReactionRepository.addReaction('post', post.postId, 'like');
    await own.until(({ data }) => data?.reactions.like === 1);
    // Pressed several times in a hurry, the reaction ends as the last press left it.
    void ben.ReactionRepository.removeReaction('post', post.postId, 'like');
    // Neither this call nor the one before is awaited, so all three are under way together. They
    // have to take effect in the order of the calls, or the like could outlast the last removal.
    void ben.ReactionRepository.addReaction('post', post.postId, 'like');
    await ben.ReactionRepository.removeReaction('post', post.postId, 'like');
    await own.until(({ data }) => data?.reactionsCount === 0);
    // The changes above arrived as plain updates: `loading` was true just once, at the opening.
    expect(own.heard.filter(({ loading }) => loading)).toHaveLength(1);
  });

  it('stay silent after release, also when released at once', async () => {
    const ann = await network.signIn('ann');
    const early = watch<Paged<Post>>((hear) => ann.PostRepository.getPosts(open, hear));
    // Released in the same turn, before even the first `loading` delivery, which is why `heard`
    // stays empty below.
    early.release();
    const late = watch<Paged<Post>>((hear) => ann.PostRepository.getPosts(open, hear));
    await late.until(({ loading }) => !loading);
    late.release();
    const before = late.heard.length;
    await ann.PostRepository.createPost({ ...open, data: { text: 'Unheard' } });
    // Silence can't be awaited. The pause gives a wrongly sent delivery time to show up.
    await pause(50);
    expect(early.heard).toEqual([]);
    expect(late.heard).toHaveLength(before);
  });

  it('keep pages whole while entries come and go', async () => {
    const [ann, ben] = await Promise.all([network.signIn('ann'), network.signIn('ben')]);
    const { data: post } = await ann.PostRepository.createPost({ ...open, data: { text: 'Talk' } });
    const reference = { referenceType: 'post', referenceId: post.postId } as const;
    const write = async (text: string) =>
      (await ben.CommentRepository.createComment({ ...reference, data: { text } })).data.commentId;
    const ids: string[] = [];
    // Written one after the other, so that their order is certain: `ids[0]` is c1 and `ids[24]` is
    // c25. The list shows the newest first, so its first page is c25 to c16.
    for (let number = 1; number <= 25; number += 1) ids.push(await write(`c${number}`));

    const list = watch<Paged<Comment>>((hear) => ann.CommentRepository.getComments(reference, hear));
    const texts = () => list.data()?.map(({ data }) => data.text);
    await list.until(({ data }) => data?.length === 10);
    // Two new ones on top, one gone from the first page, one from the second before it is loaded.
    await write('c26');
    await write('c27');
    // `ids[19]` is c20 from the loaded page, and `ids[12]` below is c13, which is not loaded yet.
    // The list goes from 10 to 12 by the new ones and to 11 by c20; c13 changes nothing visible.
    await ben.CommentRepository.deleteComment(ids[19]);
    await ben.CommentRepository.deleteComment(ids[12]);
    await list.until(({ data }) => data?.length === 11);
    list.last()?.onNextPage();
    // A second call while the page is loading must not fetch another one. The list grows by one
    // page of ten, c15 to c5 without c13, from 11 to 21.
    list.last()?.onNextPage();
    await list.until((delivery) => delivery.data?.length === 21);
    // Leaves out the first loading, that of the opening. What remains is one entry, which still
    // carries the 11 comments: loading more doesn't empty the list.
    const [, ...loading] = list.heard.filter((delivery) => delivery.loading);
    expect(loading.map(({ data }) => data?.length)).toEqual([11]);
    list.last()?.onNextPage();
    await list.until(({ hasNextPage }) => !hasNextPage);
    // c27 down to c1. Without c20 and c13 there are 25, each once, so the shifted pages neither
    // repeat nor skip an entry.
    const expected = Array.from({ length: 27 }, (_, index) => `c${27 - index}`);
    expect(texts()).toEqual(expected.filter((text) => text !== 'c20' && text !== 'c13'));
    const before = list.heard.length;
    // With no next page left, the call is ignored and causes no delivery.
    list.last()?.onNextPage();
    await pause(30);
    expect(list.heard).toHaveLength(before);
  });

  it('live through a lost connection without loading anew', async () => {
    const [ann, ben] = await Promise.all([network.signIn('ann'), network.signIn('ben')]);
    const list = watch<Paged<Post>>((hear) => ann.PostRepository.getPosts(open, hear));
    await list.until(({ loading }) => !loading);
    network.switches.set('offline', true);
    await pause(30);
    // A write without connection is refused instead of being kept for later. That is why the list
    // has a length of 1 in the end, with "Back" alone.
    expect(await refusal(ann.PostRepository.createPost({ ...open, data: { text: 'Lost' } }))).toBe('offline');
    // Opened during the outage, this query reports `offline` but stays open, and gets its data
    // once the connection is back.
    const other = watch<Paged<Post>>((hear) => ann.PostRepository.getPosts(open, hear));
    await other.until(({ error }) => error?.kind === 'offline');
    network.switches.set('offline', false);
    await ben.PostRepository.createPost({ ...open, data: { text: 'Back' } });
    await list.until(({ data }) => data?.length === 1);
    await other.until(({ data }) => data?.length === 1);
    // The opening, the empty answer and the new post. The outage itself left no trace in a query
    // that already had its data.
    expect(list.heard.map(({ loading }) => loading)).toEqual([true, false, false]);
    expect(list.heard.some(({ error }) => error)).toBe(false);
  });
});

it('says at once that there is no network, and is back with it', async () => {
  const ann = await network.signIn('ann');
  // The server never answers, as when a phone has lost its network and the connection doesn't know yet.
  network.switches.set('hang:all', true);
  const post = () => ann.PostRepository.createPost({ ...open, data: { text: 'Tunnel' } });
  const lost = refusal(post());
  // Nothing else could end the pending request here, since the server is silent: the notice from
  // the device has to reject it.
  ann.Client.networkChanged(false);
  expect(await lost).toBe('offline');
  // Listens before the network is reported back, so that the new connection can't be missed.
  const back = new Promise<void>((resolve) => ann.Client.onNextConnection(resolve));
  network.switches.clear();
  ann.Client.networkChanged(true);
  await back;
  // `refusal` gives "nothing" for a promise that was not rejected.
  expect(await refusal(post())).toBe('nothing');
});

describe('firstDelivery', () => {
  it('gives the first settled answer, and waits for the session', async () => {
    const ann = network.newMember();
    const waiting = ann.firstDelivery((hear) => ann.CommunityRepository.getCommunity('open', hear));
    // Leaves time for the query to answer before the login. `firstDelivery` must take
    // `notSignedIn` as a reason to wait, not as the result.
    await pause(20);
    await ann.Client.login({ userId: 'ann', authToken: network.tokenFor('ann') });
    expect(await waiting).toMatchObject({ communityId: 'open', isJoined: true });
    const missing = ann.firstDelivery((hear) => ann.CommunityRepository.getCommunity('nowhere', hear));
    expect(await refusal(missing)).toBe('notFound');
  });

  it('gives up at its limit and releases', async () => {
    const ann = await network.signIn('ann');
    const release = jest.fn();
    // This query never delivers, so the limit of 20 ms decides, with the `offline` that
    // `firstDelivery` starts with.
    expect(await refusal(ann.firstDelivery(() => release, 20))).toBe('offline');
    expect(release).toHaveBeenCalledTimes(1);
  });
});
