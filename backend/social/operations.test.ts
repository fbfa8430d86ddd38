/** Every list and lookup with each of its options, as screens use them. */
import type { Comment, Community, Many, Member, One, Release, User } from '../../social-client/types';
import { pause, refusal, startSocial, type Network, type Member as Client } from './testing';

/**
 * One backend serves all tests in this file, and they build on each other's leftovers: what one
 * writes, the next still finds.
 */
let network: Network;
let ann: Client;
let ben: Client;

beforeAll(async () => {
  network = await startSocial();
  const { store } = network;
  // Written straight into the store, so Danny and Evelyn exist without ever signing in.
  for (const [id, displayName] of [
    ['dan', 'Danny'],
    ['eve', 'Evelyn'],
  ])
    store.set(`socialUsers/${id}`, { displayName, description: '', roles: ['mentor'] });
  // Because Eve approves her followers, following her gives a request, while following Ben takes
  // effect at once.
  store.patch('socialUsers/eve', { approvesFollowers: true, avatarCustomUrl: 'https://example.org/eve.png' });
  // The trending list further down expects 1260 members here, three more than this base.
  store.patch('socialCommunities/reviewed', { baseMembers: 1257 });
  [ann, ben] = await Promise.all(['ann', 'ben'].map(network.signIn));
});
afterAll(() => network.close());

/**
 * `first` is for queries that deliver one record, `all` for those that deliver a list.
 */
const first = <T>(open: (callback: One<T>) => Release) => ann.firstDelivery(open);
const all = <T>(open: (callback: Many<T>) => Release) => ann.firstDelivery<T[]>((hear) => open(hear));

it('finds communities by name, membership and category, the largest first where asked', async () => {
  const { CommunityRepository, CategoryRepository } = ann;
  // Ann founds the community with Ben and Dan, which makes three members. The post setting is what
  // `needApprovalOnPostCreation` reflects below.
  await ann.CommunityRepository.createCommunity({
    displayName: 'Page Turners',
    description: 'We read',
    isPublic: true,
    categoryIds: ['books'],
    userIds: ['ben', 'dan'],
    postSetting: 'ADMIN_REVIEW_POST_REQUIRED',
  });
  // Names stay in the order of delivery, so each expectation checks the sorting as well as the
  // filter.
  const names = async (args: Parameters<typeof CommunityRepository.getCommunities>[0]) =>
    (await all<Community>((hear) => CommunityRepository.getCommunities(args, hear))).map(
      ({ displayName }) => displayName,
    );
  expect(await names({})).toEqual(['Closed', 'Default', 'Open', 'Page Turners', 'Reviewed']);
  expect(await names({ limit: 2 })).toEqual(['Closed', 'Default']);
  // Upper and lower case make no difference in a search.
  expect(await names({ displayName: 'PAGE' })).toEqual(['Page Turners']);
  expect(await names({ displayName: '', categoryId: 'books' })).toEqual(['Page Turners']);
  // Seen by Ann. This answer and the next one together make up the full list of five.
  expect(await names({ membership: 'notMember' })).toEqual(['Default']);
  expect(await names({ membership: 'member' })).toEqual(['Closed', 'Open', 'Page Turners', 'Reviewed']);

  const trending = await all<Community>((hear) =>
    CommunityRepository.getTrendingCommunities({ limit: 2 }, hear),
  );
  expect(trending.map(({ membersCount }) => membersCount)).toEqual([1260, 3]);
  // The new community has to be second for this to work; its id is used in the rest of the test.
  const { communityId, ...mine } = trending[1];
  expect(mine).toMatchObject({ isJoined: true, isOfficial: false, needApprovalOnPostCreation: true });

  const members = async (args: { userId?: string; search?: string; roles?: ['community-moderator'] }) =>
    (
      await all<Member>((hear) => CommunityRepository.Membership.getMembers({ communityId, ...args }, hear))
    ).map(({ user, roles }) => [user.displayName, ...roles]);
  // Ann is a moderator because she founded the community; nobody gave her the role.
  expect(await members({})).toEqual([['Ann', 'community-moderator'], ['Ben'], ['Danny']]);
  // The search also matches inside a name: 'an' finds Ann and Danny, but not Ben.
  expect(await members({ search: 'an' })).toEqual([['Ann', 'community-moderator'], ['Danny']]);
  expect(await members({ userId: 'ben' })).toEqual([['Ben']]);
  expect(await members({ roles: ['community-moderator'] })).toHaveLength(1);
  // Ben is a member already, so only Eve is new: three and one make the four expected below.
  await CommunityRepository.Membership.addMembers(communityId, ['eve', 'ben']);
  // Given and taken back again. Ben must remain a member after losing the role.
  await CommunityRepository.Moderation.addRoles(communityId, ['community-moderator'], ['ben']);
  await CommunityRepository.Moderation.removeRoles(communityId, ['community-moderator'], ['ben']);
  expect(await members({})).toHaveLength(4);
  await ben.CommunityRepository.leaveCommunity(communityId);

  const { data: changed } = await CommunityRepository.updateCommunity(communityId, { isPublic: false });
  // Only `isPublic` was sent, so the name must have survived. After Ben left, four members have
  // become three.
  expect(changed).toMatchObject({ displayName: 'Page Turners', isPublic: false, membersCount: 3 });
  expect(await all((hear) => CategoryRepository.getCategories({ limit: 1 }, hear))).toEqual([
    { categoryId: 'books', name: 'Books' },
  ]);
  expect((await CategoryRepository.getCategory('books')).data.name).toBe('Books');
});

it('finds people and keeps follow lists to those concerned', async () => {
  const { UserRepository } = ann;
  const { Relationship } = UserRepository;
  // All four names contain an n, at the end of Ben and Evelyn and in the middle of Danny.
  const people = await all<User>((hear) => UserRepository.getUsers({ displayName: 'N' }, hear));
  expect(people.map(({ displayName }) => displayName)).toEqual(['Ann', 'Ben', 'Danny', 'Evelyn']);
  expect(people[3].avatarCustomUrl).toBe('https://example.org/eve.png');
  expect(await ann.getRole('mentor')).toEqual({ data: { roleId: 'mentor', displayName: 'Mentor' } });
  // An unknown role is answered with no data, not with an error.
  expect(await ann.getRole('member')).toEqual({ data: undefined });

  expect((await Relationship.follow('eve')).data.status).toBe('pending');
  expect((await Relationship.follow('ben')).data.status).toBe('accepted');
  const follows = (list: 'getFollowers' | 'getFollowings', args: { userId: string; status?: 'pending' }) =>
    all((hear) => Relationship[list](args, hear));
  // Without a status the list holds accepted follows only, so the request to Eve is missing here
  // and turns up under 'pending' below.
  expect(await follows('getFollowings', { userId: 'ann' })).toEqual([
    { from: 'ann', to: 'ben', status: 'accepted' },
  ]);
  expect(await follows('getFollowings', { userId: 'ann', status: 'pending' })).toHaveLength(1);
  expect(await follows('getFollowers', { userId: 'ben' })).toHaveLength(1);
  // Ann's request to Eve is still pending, and that does not open Eve's list.
  expect(await refusal(follows('getFollowers', { userId: 'eve' }))).toBe('forbidden');
  // Ann is an accepted follower of Ben, yet the requests he received are for him alone.
  expect(await refusal(follows('getFollowers', { userId: 'ben', status: 'pending' }))).toBe('forbidden');
  // Declining also ends a follow that was accepted before, so the status falls back to 'none' and
  // the count from one to zero.
  await ben.UserRepository.Relationship.declineMyFollower('ann');
  expect(await first((hear) => Relationship.getFollowInfo('ben', hear))).toEqual({
    status: 'none',
    followerCount: 0,
    followingCount: 0,
    pendingCount: 0,
  });
});

it('orders comments and replies, and takes reactions and reports back', async () => {
  const { CommentRepository, ReactionRepository } = ann;
  const { data: post } = await ann.PostRepository.createPost({
    targetType: 'user',
    targetId: 'ann',
    data: { title: 'Only a headline' },
    tags: ['a', 'b'],
  });
  expect(post).toMatchObject({ tags: ['a', 'b'], data: { title: 'Only a headline' }, mentionees: [] });
  const reference = { referenceType: 'post', referenceId: post.postId } as const;
  // Ben writes all comments, each awaited before the next, so that their order in time is certain.
  const write = async (text: string, parentId?: string) =>
    (await ben.CommentRepository.createComment({ ...reference, parentId, data: { text } })).data.commentId;
  const parentId = await write('1');
  await write('2');
  await write('1.1', parentId);
  await write('1.2', parentId);
  const texts = async (args: { parentId?: string; sortBy?: 'firstCreated' | 'lastCreated' }) =>
    (await all<Comment>((hear) => CommentRepository.getComments({ ...reference, ...args }, hear))).map(
      ({ data }) => data.text,
    );
  // Comments come newest first by default and leave out replies; replies under a parent come
  // oldest first, as the last of these three lines shows.
  expect(await texts({})).toEqual(['2', '1']);
  expect(await texts({ sortBy: 'firstCreated' })).toEqual(['1', '2']);
  expect(await texts({ parentId })).toEqual(['1.1', '1.2']);

  const comment = { referenceType: 'comment', referenceId: parentId } as const;
  const reactions = () => all((hear) => ReactionRepository.getReactions(comment, hear));
  await ReactionRepository.addReaction('comment', parentId, 'love');
  // The second time must add nothing: one reaction is listed, and one removal is enough to clear
  // it.
  await ReactionRepository.addReaction('comment', parentId, 'love');
  expect(await reactions()).toEqual([{ reactionName: 'love', userId: 'ann' }]);
  await ReactionRepository.removeReaction('comment', parentId, 'love');
  expect(await reactions()).toEqual([]);

  for (const [type, id] of [
    ['post', post.postId],
    ['comment', parentId],
    ['user', 'ann'],
  ] as const) {
    await ben.createReport(type, id);
    // Ben reported and Ann did not, so the pair shows that a report counts only for the person who
    // made it.
    expect([await ben.isReportedByMe(type, id), await ann.isReportedByMe(type, id)]).toEqual([true, false]);
    await ben.deleteReport(type, id);
    expect(await ben.isReportedByMe(type, id)).toBe(false);
  }

  post.analytics.markAsViewed();
  post.analytics.markAsViewed();
  // The two calls above give nothing to wait for, so this leaves them time to arrive. Both come
  // from Ann and must make a single view.
  await pause(20);
  expect(network.store.list('socialViews')).toHaveLength(1);
  // Deleting comment '1' takes its replies '1.1' and '1.2' along. Of the four comments only '2' is
  // left.
  await ben.CommentRepository.deleteComment(parentId);
  expect(network.store.list('socialComments')).toHaveLength(1);
});

it('makes once what is sent twice, because the first answer got lost', async () => {
  const target = { targetType: 'user', targetId: 'ann' } as const;
  const poll = () =>
    ann.PollRepository.createPoll({
      question: 'Tea?',
      answerType: 'single',
      answers: ['Yes', 'No'].map((data) => ({ data, dataType: 'text' })),
      closedIn: null,
      sentId: 'poll',
    });
  // Each attempt also creates the poll again. The poll's own `sentId` gives the same poll back, so
  // both attempts send the same post.
  const post = async () =>
    ann.PostRepository.createPost({
      ...target,
      data: { text: 'Tea?', pollId: (await poll()).data.pollId },
      metadata: { sentId: 'post' },
    });
  const { postId } = (await post()).data;
  expect((await post()).data.postId).toBe(postId);

  const say = (member: Client, text: string, sentId?: string) =>
    member.CommentRepository.createComment({
      referenceType: 'post',
      referenceId: postId,
      data: { text },
      metadata: { sentId },
    });
  // The same text four times. Only the second repeats both the member and the `sentId`; Ben's
  // equal `sentId` is his own, and a comment without one is new, which leaves three different ids.
  const [first, again, other, plain] = [
    await say(ann, 'Yes', 'one'),
    await say(ann, 'Yes', 'one'),
    await say(ben, 'Yes', 'one'),
    await say(ann, 'Yes'),
  ].map(({ data }) => data.commentId);
  expect(again).toBe(first);
  expect(new Set([first, other, plain]).size).toBe(3);

  const found = () =>
    ann.CommunityRepository.createCommunity({
      displayName: 'Tea',
      description: '',
      isPublic: true,
      categoryIds: [],
      userIds: [],
      sentId: 'tea',
    });
  expect((await found()).data.communityId).toBe((await found()).data.communityId);
});

it('obeys the switches of the network', async () => {
  // No user is named here, yet the client turns out to be Ann's.
  const { client } = {
    client: ann.Client.createClient('key', 'EU', { apiEndpoint: { http: network.address } }),
  };
  expect(client.userId).toBe('ann');
  expect(await client.getSocialSettings()).toEqual({ userPrivacySetting: 'public' });
  network.switches.set('social-private', true);
  expect(await client.getSocialSettings()).toEqual({ userPrivacySetting: 'private' });
  network.switches.set('social-private', false);

  // The switch goes off with the write it refuses, so the same update fails once and then
  // succeeds.
  network.switches.set('social-next-write-fails', true);
  const write = () => ann.UserRepository.updateUser('ann', { description: 'New' });
  expect(await refusal(write())).toBe('failed');
  expect(await refusal(write())).toBe('nothing');

  network.switches.set('slow:80', true);
  const start = Date.now();
  await client.getSocialSettings();
  // Slightly less than the 80 that was set, so that rounding in timers and clock does not fail the
  // test.
  expect(Date.now() - start).toBeGreaterThanOrEqual(75);
  network.switches.clear();

  network.switches.set('social-login-fails', true);
  // Somebody who has not signed in yet, because Ann and Ben already hold their sessions.
  expect(await refusal(network.signIn('cleo'))).toBe('failed');
  network.switches.clear();
});
