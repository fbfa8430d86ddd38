/*
 * Runs the social backend with three signed-in clients and checks who may read, write and be
 * notified. Small helpers create posts, comments, pictures and polls, while others reduce a read
 * to its texts or to the kind of its refusal. Tests act through the client repositories, then look
 * at deliveries, pushes and, where that isn't enough, the raw store. The network and the clients
 * are shared variables that are replaced before each test, so no records carry over.
 */
import type {
  Comment,
  Community,
  Delivery,
  FollowInfo,
  Member,
  Paged,
  Poll,
  Post,
  Reaction,
} from '../../social-client/types';
import { pause, refusal, startSocial, watch, type Network, type Member as Client } from './testing';

let network: Network;
let ann: Client;
let ben: Client;
let cleo: Client;

// The network must exist before anybody signs in. Promise.all keeps the order of the names, so
// each client lands in the variable of its own name, whichever login ends first.
beforeEach(async () => {
  network = await startSocial();
  [ann, ben, cleo] = await Promise.all(['ann', 'ben', 'cleo'].map(network.signIn));
});
afterEach(() => network.close());

/**
 * The literal types matter: with a plain string as targetType, the spread would no longer fit what
 * the repositories accept.
 */
const community = (targetId: string) => ({ targetType: 'community', targetId }) as const;
const timeline = (targetId: string) => ({ targetType: 'user', targetId }) as const;
const on = (referenceId: string) => ({ referenceType: 'post', referenceId }) as const;

/**
 * The default text is relied on later, where a feed is expected to hold exactly 'Hello'.
 */
const post = async (by: Client, target: ReturnType<typeof community | typeof timeline>, text = 'Hello') =>
  (await by.PostRepository.createPost({ ...target, data: { text } })).data;
const comment = async (by: Client, postId: string, text = 'Yes') =>
  (await by.CommentRepository.createComment({ ...on(postId), data: { text } })).data;
/**
 * The content begins with the PNG signature because uploads are judged by their bytes. Encoding as
 * latin1 makes one byte of each character; UTF-8 would make two of \x89 and spoil the signature.
 * The name is appended, so different names give different content.
 */
const picture = async (by: Client, name = 'one.png') => {
  const uri = `data:image/png;base64,${Buffer.from('\x89PNG\r\n\x1a\n' + name, 'latin1').toString('base64')}`;
  return (await by.FileRepository.uploadImage({ uri, name })).data[0].fileId;
};
/**
 * Three answers are sent, and the polls test expects two in the poll that comes back.
 */
const poll = (by: Client, answerType: Poll['answerType'] = 'single') =>
  by.PollRepository.createPoll({
    question: 'Tea?',
    answerType,
    answers: ['Yes', 'No', ''].map((data) => ({ data, dataType: 'text' })),
    closedIn: 86_400_000,
  }).then(({ data }) => data);

/**
 * A refused read rejects instead of giving an empty list, so tests that expect a refusal wrap this
 * call in refusal.
 */
const sees = (by: Client, target: ReturnType<typeof community | typeof timeline>, feedType?: 'reviewing') =>
  by
    .firstDelivery<Post[]>((hear) => by.PostRepository.getPosts({ ...target, feedType }, hear))
    .then((posts) => posts.map(({ data }) => data.text));
/**
 * Gives the kind of the refusal, or 'nothing' when the post can be read. 'nothing' is therefore
 * the good outcome in the checks below.
 */
const finds = (by: Client, postId: string) =>
  refusal(by.firstDelivery<Post>((hear) => by.PostRepository.getPost(postId, hear)));

describe('reviewed communities', () => {
  it('hide a waiting post and its children until a moderator approves it', async () => {
    const fileId = await picture(ann);
    const { data: waiting } = await ann.PostRepository.createPost({
      ...community('reviewed'),
      data: { text: 'Look @Ben' },
      attachments: [{ type: 'image', fileId }],
      metadata: { mentioned: [{ type: 'user', index: 5, length: 4, userId: 'ben', displayName: 'Ben' }] },
    });
    // The picture becomes a child post with its own id. Both ids are tried, since hiding the
    // parent alone would leave the picture open to whoever asks for the child.
    const everywhere = [waiting.postId, waiting.children[0]];
    for (const postId of everywhere) {
      expect(await finds(ben, postId)).toBe('notFound');
      expect(await finds(cleo, postId)).toBe('nothing');
    }
    // The media feed lists child posts directly, so it is another way by which a waiting picture
    // could show. The read is a function because it runs again after the approval.
    const media = { ...community('reviewed'), dataTypes: ['image' as const] };
    const listMedia = () => ben.firstDelivery<Post[]>((hear) => ben.PostRepository.getPosts(media, hear));
    expect(await listMedia()).toEqual([]);
    // Asking for the waiting posts isn't refused to Ben, it just gives him none, while Ann finds
    // her own.
    expect(await sees(ben, community('reviewed'), 'reviewing')).toEqual([]);
    expect(await sees(ann, community('reviewed'), 'reviewing')).toEqual(['Look @Ben']);
    // Cleo can read the post and moderates here, so 'invalid' comes from the post's state and not
    // from a missing right.
    expect(
      await refusal(cleo.CommentRepository.createComment({ ...on(waiting.postId), data: { text: 'x' } })),
    ).toBe('invalid');
    // Ben is mentioned but can't open the post yet, so his push has to wait for the approval.
    expect(network.pushes).toEqual([]);

    // The two refusals differ on purpose: Ben must not learn that the post exists, whereas Ann
    // knows her own post and is told that approving isn't hers to do.
    expect(await refusal(ben.PostRepository.approvePost(waiting.postId))).toBe('notFound');
    expect(await refusal(ann.PostRepository.approvePost(waiting.postId))).toBe('forbidden');
    await cleo.PostRepository.approvePost(waiting.postId);
    expect(await sees(ben, community('reviewed'))).toEqual(['Look @Ben']);
    expect(await listMedia()).toHaveLength(1);
    // The order counts too: the author hears of the approval first, then the mention that was held
    // back is sent.
    expect(network.pushes.map(({ userId, data }) => [userId, data.eventName])).toEqual([
      ['ann', 'post.approved'],
      ['ben', 'post.mentioned'],
    ]);

    // Declining hides the post even from its author, unlike waiting.
    const declined = await post(ben, community('reviewed'));
    await cleo.PostRepository.declinePost(declined.postId);
    expect(await finds(ben, declined.postId)).toBe('notFound');
  });
});

describe('private communities', () => {
  it('do not exist for strangers, and end for a removed member', async () => {
    // Written straight to the store, under community id and user id, to give Ann the role in which
    // she removes Ben further down.
    network.store.patch('socialMembers/closed:ann', { isModerator: true });
    const inside = await post(ann, community('closed'));
    // The poll is put into a post of the closed community, so that reading the poll by its own id
    // can be tried from outside.
    const { pollId } = await poll(ann);
    await ann.PostRepository.createPost({ ...community('closed'), data: { pollId } });
    const { commentId } = await comment(ben, inside.postId);
    // Each entry takes a different way in: by post, feed, community, members, comments, poll,
    // reaction, joining and report. An answer of 'forbidden' on one of them would already tell a
    // stranger that the thing exists.
    const asStranger = [
      finds(cleo, inside.postId),
      refusal(sees(cleo, community('closed'))),
      refusal(cleo.firstDelivery((hear) => cleo.CommunityRepository.getCommunity('closed', hear))),
      refusal(
        cleo.firstDelivery((hear) =>
          cleo.CommunityRepository.Membership.getMembers({ communityId: 'closed' }, hear),
        ),
      ),
      refusal(cleo.firstDelivery((hear) => cleo.CommentRepository.getComments(on(inside.postId), hear))),
      refusal(cleo.firstDelivery((hear) => cleo.PollRepository.getPoll(pollId, hear))),
      refusal(cleo.ReactionRepository.addReaction('comment', commentId, 'like')),
      refusal(cleo.CommunityRepository.joinCommunity('closed')),
      refusal(cleo.createReport('post', inside.postId)),
    ];
    // The set melts equal answers into one, so a single different kind makes the comparison fail.
    expect(new Set(await Promise.all(asStranger))).toEqual(new Set(['notFound']));
    // A list has no one target to refuse, so the closed community is simply left out of it.
    const all = await cleo.firstDelivery<Community[]>((hear) =>
      cleo.CommunityRepository.getCommunities({}, hear),
    );
    expect(all.map(({ displayName }) => displayName)).toEqual(['Default', 'Open', 'Reviewed']);
    // A post that the reader can't see is missing from the counts. A zero in its place would
    // confirm that the id is real.
    expect(network.social.commentsCounts('cleo', [inside.postId])).toEqual({});
    expect(network.social.commentsCounts('ann', [inside.postId])).toEqual({ [inside.postId]: 1 });

    // The post has to arrive before Ben is removed. Otherwise the 'notFound' awaited below could
    // come from a watch that never had access.
    const open = watch<Delivery<Post>>((hear) => ben.PostRepository.getPost(inside.postId, hear));
    await open.until(({ data }) => data !== undefined);
    await ann.CommunityRepository.Membership.removeMembers('closed', ['ben']);
    // Ben asks for nothing again: the open watch itself must turn into a refusal when his
    // membership ends.
    await open.until(({ error }) => error?.kind === 'notFound');
    // What they wrote there stays theirs to take back.
    await ben.CommentRepository.deleteComment(commentId);
  });

  it('can be joined where every member may enter', async () => {
    expect(await refusal(sees(ben, community('default')))).toBe('notFound');
    await ben.CommunityRepository.joinCommunity('default');
    // Joining again is accepted and must not count twice, which the membersCount of 1 shows below.
    await ben.CommunityRepository.joinCommunity('default');
    expect(await sees(ben, community('default'))).toEqual([]);
    // Ann hasn't joined, yet she gets the record. Here the community is visible to outsiders
    // although its posts, as Ben found before joining, are not.
    const record = await ann.firstDelivery<Community>((hear) =>
      ann.CommunityRepository.getCommunity('default', hear),
    );
    expect(record).toMatchObject({ isJoined: false, membersCount: 1 });
  });
});

it('refuses what somebody has no right to, and changes nothing', async () => {
  // Ann owns the community, Ben is a member and Cleo stays outside. It is public, so Cleo can read
  // it and the refusals below are 'forbidden' and not 'notFound'.
  const { data: own } = await ann.CommunityRepository.createCommunity({
    displayName: 'Readers',
    description: '',
    isPublic: true,
    categoryIds: ['books'],
    userIds: ['ben'],
    postSetting: 'ANYONE_CAN_POST',
  });
  const { communityId } = own;
  const written = await post(ann, community(communityId));
  const said = await comment(ann, written.postId);
  await ann.CommunityRepository.Moderation.addRoles(communityId, ['community-moderator'], ['ben']);
  const fileId = await picture(ann);
  // Taken after the setup and before the forbidden calls, to be compared with the records
  // afterwards.
  const before = network.store.list('socialCommunities').map(({ data }) => data);

  // The calls start while this object is being built. Nothing is awaited before refusal is
  // attached to them below, so no rejection is left unhandled.
  const refused = {
    'a member who edits': ben.PostRepository.editPost(written.postId, { data: { text: 'Changed' } }),
    'a moderator who edits a comment': ben.CommentRepository.updateComment(said.commentId, {
      data: { text: 'x' },
    }),
    'a stranger who deletes': cleo.PostRepository.deletePost(written.postId),
    'a stranger who posts': cleo.PostRepository.createPost({
      ...community(communityId),
      data: { text: 'x' },
    }),
    'a stranger who comments': cleo.CommentRepository.createComment({
      ...on(written.postId),
      data: { text: 'x' },
    }),
    'a stranger who promotes': cleo.CommunityRepository.Moderation.addRoles(
      communityId,
      ['community-moderator'],
      ['cleo'],
    ),
    'a stranger who renames': cleo.CommunityRepository.updateCommunity(communityId, { displayName: 'x' }),
    'a moderator who removes the owner': ben.CommunityRepository.Membership.removeMembers(communityId, [
      'ann',
    ]),
    'a moderator who dismisses the owner': ben.CommunityRepository.Moderation.removeRoles(
      communityId,
      ['community-moderator'],
      ['ann'],
    ),
    'a moderator who closes': ben.CommunityRepository.deleteCommunity(communityId),
    'an owner who leaves': ann.CommunityRepository.leaveCommunity(communityId),
    'another profile': ben.UserRepository.updateUser('ann', { displayName: 'x' }),
    'a post on another timeline': ben.PostRepository.createPost({ ...timeline('ann'), data: { text: 'x' } }),
    'a foreign picture': ben.PostRepository.createPost({
      ...community(communityId),
      data: {},
      attachments: [{ type: 'image', fileId }],
    }),
  };
  // Results come back in the order of the keys, so an index joins name and kind. Comparing whole
  // objects makes a failure show the name of the case.
  const kinds = await Promise.all(Object.values(refused).map(refusal));
  expect(Object.fromEntries(Object.keys(refused).map((name, index) => [name, kinds[index]]))).toEqual(
    Object.fromEntries(Object.keys(refused).map((name) => [name, 'forbidden'])),
  );
  expect(network.store.list('socialCommunities').map(({ data }) => data)).toEqual(before);
  // One 'Hello' proves three things at once: the edit didn't take, the deletion didn't either, and
  // no refused post slipped in.
  expect(await sees(cleo, community(communityId))).toEqual(['Hello']);

  // Ann was never given the role by addRoles, but as the owner she counts among the moderators.
  const roles = await cleo.firstDelivery<Member[]>((hear) =>
    cleo.CommunityRepository.Membership.getMembers({ communityId, roles: ['community-moderator'] }, hear),
  );
  expect(roles.map(({ userId }) => userId)).toEqual(['ann', 'ben']);
  // A moderator may delete what others wrote, and the owner may close everything.
  await ben.CommentRepository.deleteComment(said.commentId);
  await ann.CommunityRepository.deleteCommunity(communityId);
  // Closing the community takes its posts along, so even the author finds hers gone.
  expect(await finds(ann, written.postId)).toBe('notFound');
});

describe('polls', () => {
  it('take one vote a member, until the clock closes them', async () => {
    const { pollId, answers } = await poll(ann);
    expect(answers).toHaveLength(2);
    const [yes, no] = answers.map(({ id }) => id);
    // Until a post carries it, the poll can't be found by other members, even with its id.
    expect(await refusal(ben.PollRepository.votePoll(pollId, [yes]))).toBe('notFound');
    const data = { text: 'Tea?', pollId };
    const { data: shown } = await ann.PostRepository.createPost({ ...community('open'), data });
    // A poll belongs to one post: the same data is fine the first time and invalid the second.
    expect(await refusal(ann.PostRepository.createPost({ ...community('open'), data }))).toBe('invalid');
    expect(await finds(ben, shown.children[0])).toBe('nothing');

    const open = watch<Delivery<Poll>>((hear) => ann.PollRepository.getPoll(pollId, hear));
    // Ben hasn't voted yet, so this refusal is about two answers in a 'single' poll. The one after
    // his vote is about voting again, even for another answer.
    expect(await refusal(ben.PollRepository.votePoll(pollId, [yes, no]))).toBe('invalid');
    await ben.PollRepository.votePoll(pollId, [yes]);
    expect(await refusal(ben.PollRepository.votePoll(pollId, [no]))).toBe('invalid');
    await open.until((delivery) => delivery.data?.answers[0].voteCount === 1);
    // The count is shared but this mark is personal: Ann is watching, and the vote was Ben's.
    expect(open.data().answers[0].isVotedByUser).toBe(false);

    // A moment before its end the poll closes by itself, without anybody writing.
    network.clock.set(Date.parse(open.data().closedAt ?? '') - 150);
    // The clock stands 150 ms before closedAt. A write at this point must leave the poll open, and
    // the closing must then reach the watch with no further call.
    await ben.ReactionRepository.addReaction('post', shown.postId, 'like');
    expect(open.data().status).toBe('open');
    await open.until((delivery) => delivery.data?.status === 'closed');
    // Ann hasn't voted, so the refusal can come only from the closed poll and not from a second
    // vote.
    expect(await refusal(ann.PollRepository.votePoll(pollId, [no]))).toBe('invalid');
  });
});

describe('texts', () => {
  it('refuse the blocked word everywhere and keep what was there', async () => {
    const word = 'so ZumbleFrotz!';
    const fileId = await picture(ann);
    const attachments = [{ type: 'image' as const, fileId }];
    const target = community('open');
    const { data: shown } = await ann.PostRepository.createPost({
      ...target,
      data: { text: 'A' },
      attachments,
    });
    const { commentId } = await comment(ann, shown.postId);
    const answers = ['Yes', word].map((data) => ({ data, dataType: 'text' as const }));
    const asked = { question: word, answerType: 'single', closedIn: null } as const;
    const group = { description: '', isPublic: true, categoryIds: [], userIds: [] };
    // Each attempt puts the word into one field and keeps the rest acceptable, so a field that
    // goes unchecked shows up as a different kind at its own position.
    const kinds = await Promise.all(
      [
        ann.PostRepository.createPost({ ...target, data: { title: word } }),
        ann.PostRepository.createPost({ ...target, data: { text: word } }),
        ann.PostRepository.editPost(shown.postId, { data: { text: word }, attachments: [] }),
        ann.CommentRepository.createComment({ ...on(shown.postId), data: { text: word } }),
        ann.CommentRepository.updateComment(commentId, { data: { text: word } }),
        ann.PollRepository.createPoll({ ...asked, answers: [answers[0], answers[0]] }),
        ann.PollRepository.createPoll({ ...asked, question: 'Fine?', answers }),
        ann.CommunityRepository.createCommunity({ ...group, displayName: word }),
        ann.CommunityRepository.createCommunity({ ...group, displayName: 'Fine', description: word }),
        ann.UserRepository.updateUser('ann', { displayName: word }),
        ann.UserRepository.updateUser('ann', { description: word }),
      ].map(refusal),
    );
    expect(kinds).toEqual(kinds.map(() => 'blockedWord'));
    const still = await ben.firstDelivery<Post>((hear) => ben.PostRepository.getPost(shown.postId, hear));
    expect(still.children).toEqual(shown.children);
    // The file is Ann's own, so she isn't forbidden to delete it; it is invalid because a post
    // still uses it.
    expect(await refusal(ann.FileRepository.deleteFile(fileId))).toBe('invalid');

    // With the last use gone, the file itself must go: from the store, and from its address, which
    // now answers 404.
    await ann.PostRepository.editPost(shown.postId, { attachments: [] });
    expect(network.store.list('socialFiles')).toEqual([]);
    expect((await fetch(ben.socialFileAddress(fileId) ?? '')).status).toBe(404);
  });

  it('count a mention only where the person is named, and push only to readers', async () => {
    // The display name is deliberately wrong. The names checked below must come from the people's
    // records and not from what the client sent.
    const mention = (userId: string, index: number, length: number) => ({
      ...{ type: 'user' as const, userId, index, length, displayName: 'Whoever' },
    });
    const { data: shown } = await ann.PostRepository.createPost({
      ...community('closed'),
      data: { text: 'Thank you @Ben and @Cleo' },
      metadata: { mentioned: [mention('ben', 10, 4), mention('cleo', 19, 5), mention('cleo', 0, 5)] },
    });
    expect(shown.metadata.mentioned?.map(({ displayName }) => displayName)).toEqual(['Ben', 'Cleo']);
    // Cleo's mention is kept in the post, but she isn't in the closed community and couldn't open
    // it, so no push goes to her.
    expect(network.pushes.map(({ userId }) => userId)).toEqual(['ben']);
    expect(shown.editedAt).toBe(shown.createdAt);
    // No metadata is sent with the edit. The mentions still have to go, since the new text no
    // longer names anybody.
    const { data: edited } = await ann.PostRepository.editPost(shown.postId, {
      data: { text: 'Thank you all' },
    });
    expect(edited.mentionees).toEqual([]);

    await comment(ben, shown.postId);
    expect(network.pushes.at(-1)).toMatchObject({
      userId: 'ann',
      data: { eventName: 'comment.created', communityId: 'closed', postId: shown.postId },
    });
  });
});

describe('people', () => {
  const info = (by: Client, userId: string) =>
    watch<Delivery<FollowInfo>>((hear) => by.UserRepository.Relationship.getFollowInfo(userId, hear));

  it('follow after approval, and a private network shows timelines to followers only', async () => {
    await post(ann, timeline('ann'), 'Mine');
    expect(await sees(ben, timeline('ann'))).toEqual(['Mine']);
    // The switch is turned on after Ben has read the timeline, so the same reader and the same
    // post now give the opposite result.
    network.switches.set('social-private', true);
    // This one watch stays open to the end and has to pass from refused to readable and back,
    // without being opened again.
    const open = watch<Paged<Post>>((hear) => ben.PostRepository.getPosts(timeline('ann'), hear));
    await open.until(({ error }) => error?.kind === 'notFound');

    const mine = info(ann, 'ann');
    const { follow, unfollow } = ben.UserRepository.Relationship;
    expect((await follow('ann')).data.status).toBe('pending');
    await mine.until(({ data }) => data?.pendingCount === 1);
    // Ann already sees the request, so it has reached the server; a pending follow alone opens
    // nothing.
    expect(open.last()?.error?.kind).toBe('notFound');
    await ann.UserRepository.Relationship.acceptMyFollower('ben');
    await open.until(({ data }) => data?.length === 1);
    // Both numbers are awaited in one delivery: accepting moves the request from pending to
    // follower, and must not count it in both.
    await mine.until(({ data }) => data?.followerCount === 1 && data.pendingCount === 0);
    await unfollow('ann');
    await open.until(({ error }) => error?.kind === 'notFound');
  });

  it('who block each other part, except before a moderator', async () => {
    await ann.UserRepository.Relationship.follow('ben');
    const byAnn = await post(ann, community('reviewed'));
    // Without the approval Ben couldn't find this post anyway, and the checks after the block
    // would prove nothing.
    await cleo.PostRepository.approvePost(byAnn.postId);
    const open = await post(ann, community('open'), 'By Ann');
    const list = watch<Paged<Post>>((hear) => ben.PostRepository.getPosts(community('open'), hear));
    await list.until(({ data }) => data?.length === 1);

    for (const other of ['ben', 'cleo']) await ann.UserRepository.Relationship.blockUser(other);
    // The feed stays readable and merely loses Ann's post, whereas the post asked for by its id is
    // 'notFound'.
    await list.until(({ data }) => data?.length === 0);
    expect(await finds(ben, open.postId)).toBe('notFound');
    // Cleo is blocked as well, but in the community that she moderates she must still be able to
    // judge Ann's post.
    expect(await finds(cleo, byAnn.postId)).toBe('nothing');
    // Ann followed Ben at the start, and blocking him has to remove that record too.
    expect(network.store.list('socialFollows')).toEqual([]);
    const meets = (by: Client, userId: string) =>
      refusal(by.firstDelivery((hear) => by.UserRepository.getUser(userId, hear)));
    // The block isn't symmetrical here: Ben can't find Ann, but Ann still finds Ben, whom she may
    // want to unblock.
    expect(await meets(ben, 'ann')).toBe('notFound');
    expect(await meets(ann, 'ben')).toBe('nothing');
    expect(await refusal(ben.UserRepository.Relationship.follow('ann'))).toBe('notFound');
    // Asking for several people isn't refused because of one of them. Ann keeps her place in the
    // order asked for, and her entry carries no display name.
    const { data: users } = await ben.UserRepository.getUserByIds(['cleo', 'ann']);
    expect(users.map(({ userId, displayName }) => [userId, displayName])).toEqual([
      ['cleo', 'Cleo'],
      ['ann', ''],
    ]);
    await info(ann, 'ben').until(({ data }) => data?.status === 'blocked');
    await ann.UserRepository.Relationship.unBlockUser('ben');
    await list.until(({ data }) => data?.length === 1);
  });

  it('who block each other do not meet under the posts of others, except before a moderator', async () => {
    // A moderator's own post needs no approval, so the others can comment at once.
    const { postId } = await post(cleo, community('reviewed'));
    await comment(ann, postId);
    await comment(ben, postId);
    for (const by of [ann, ben]) await by.ReactionRepository.addReaction('post', postId, 'like');
    await ann.UserRepository.Relationship.blockUser('ben');
    // Authors of comments come first, then those of reactions. Both reads are started before
    // either is awaited.
    const reads = async (by: Client) => {
      const comments = by.firstDelivery<Comment[]>((hear) =>
        by.CommentRepository.getComments({ ...on(postId), sortBy: 'firstCreated' }, hear),
      );
      const reactions = by.firstDelivery<Reaction[]>((hear) =>
        by.ReactionRepository.getReactions(on(postId), hear),
      );
      return [...(await comments), ...(await reactions)].map(({ userId }) => userId);
    };
    // ['ann', 'ann'] is thus one comment and one like. Ann made the block, yet it hides each from
    // the other, while Cleo as moderator gets all four entries.
    expect(await Promise.all([ann, ben, cleo].map(reads))).toEqual([
      ['ann', 'ann'],
      ['ben', 'ben'],
      ['ann', 'ben', 'ann', 'ben'],
    ]);
  });

  it('leave nothing behind when they are deleted', async () => {
    // Ben's post must survive while Ann's comment and like under it disappear.
    const byBen = await post(ben, community('open'), 'Stays');
    await comment(ann, byBen.postId, 'Goes');
    await ann.ReactionRepository.addReaction('post', byBen.postId, 'like');
    await ann.UserRepository.Relationship.follow('ben');
    await ann.UserRepository.updateUser('ann', { avatarFileId: await picture(ann) });
    await post(ann, timeline('ann'));
    // Ann is made the owner through the store, so that her removal has to hand over a community in
    // which others remain.
    network.store.patch('socialCommunities/open', { ownerId: 'ann' });
    network.social.removePerson('ann');
    const kept = ['Posts', 'Comments', 'Reactions', 'Follows', 'Files', 'Members', 'Users'].flatMap((name) =>
      network.store.list(`social${name}`),
    );
    // Searching the whole text also finds the id inside joined record ids such as open:ann, which
    // a check of single fields could miss.
    expect(JSON.stringify(kept)).not.toContain('ann');
    expect(await sees(ben, community('open'))).toEqual(['Stays']);
  });
});

it('pages the ranked feed without repeating or skipping, whatever is written meanwhile', async () => {
  const ids: string[] = [];
  // Twelve posts at five a page make pages of 5, 5 and 2, so the loop reads three times.
  for (let number = 1; number <= 12; number += 1)
    ids.push((await post(ann, community('open'), `p${number}`)).postId);
  const read = (queryToken?: string) =>
    ben.FeedRepository.getCustomRankingGlobalFeed({ limit: 5, queryToken });
  const seen: (string | undefined)[] = [];
  let next: string | undefined;
  do {
    const page = await read(next);
    seen.push(...page.data.map(({ data }) => data.text));
    next = page.paging.next;
    // A new post after each page would push the older ones down. Paging by a plain offset would
    // then repeat some of them.
    await post(ann, community('open'), 'later');
    // ids[7] is p8, the last post of the first page (p12 to p8). The next page must continue after
    // it although it no longer exists.
    if (seen.length === 5) await ann.PostRepository.deletePost(ids[7]);
  } while (next);
  expect(seen).toEqual(['p12', 'p11', 'p10', 'p9', 'p8', 'p7', 'p6', 'p5', 'p4', 'p3', 'p2', 'p1']);
  // The feed depends on the reader: the posts in this community don't reach Cleo's.
  expect((await cleo.FeedRepository.getCustomRankingGlobalFeed()).data).toEqual([]);
});

/**
 * The address names no media type, so the server has only the bytes to go by. As above, latin1
 * keeps one byte for each character.
 */
const upload = (bytes: string, name: string) => ({
  uri: `data:;base64,${Buffer.from(bytes, 'latin1').toString('base64')}`,
  name,
});

it('shows a video by the still that came with it, and takes both away', async () => {
  const still = upload('\xff\xd8\xff, as it begins', 'still').uri;
  // The still travels with the video's upload and gets no attachment of its own; the child post
  // leads to it by thumbnailFileId.
  const { data } = await ann.FileRepository.uploadVideo({ ...upload('\0\0\0\x18ftypmp42', 'film'), still });
  const { data: shown } = await ann.PostRepository.createPost({
    ...community('open'),
    data: {},
    attachments: [{ type: 'video', fileId: data[0].fileId }],
  });
  const child = await ben.firstDelivery<Post>((hear) => ben.PostRepository.getPost(shown.children[0], hear));
  const picture = await fetch(ben.socialFileAddress(child.data.thumbnailFileId, 'medium') ?? '');
  expect(picture.headers.get('content-type')).toBe('image/jpeg');
  // The words after the signature show that this is the still that was sent, and not one drawn by
  // the server.
  expect(await picture.text()).toContain('as it begins');
  await ann.PostRepository.deletePost(shown.postId);
  // The files may go slightly after the call has returned, so the store is read a moment later.
  await pause(10);
  expect(network.store.list('socialFiles')).toEqual([]);
});

it('judges files by their content and gives videos a drawn still', async () => {
  // The name claims a picture but the content is a page, and the content decides.
  const page = upload('<html>', 'picture.png');
  expect(await refusal(ann.FileRepository.uploadImage(page))).toBe('invalid');
  const { data } = await ann.FileRepository.uploadVideo(upload('\0\0\0\x18ftypmp42....', 'film'));
  const [{ fileId, fileUrl }] = data;
  const { data: shown } = await ann.PostRepository.createPost({
    ...community('open'),
    data: {},
    attachments: [{ type: 'video', fileId }],
  });
  const child = await ben.firstDelivery<Post>((hear) => ben.PostRepository.getPost(shown.children[0], hear));
  expect(child.data.videoFileId).toEqual({ original: fileId });
  // Both ends of a range are included. The first four bytes are 0 to 3, so 4 to 7 is exactly
  // 'ftyp', sent with status 206 for partial content.
  const part = await fetch(fileUrl, { headers: { range: 'bytes=4-7' } });
  expect([part.status, part.headers.get('content-type'), await part.text()]).toEqual([
    206,
    'video/mp4',
    'ftyp',
  ]);
  // No still was uploaded this time, so the PNG comes from the server.
  const still = await fetch(ben.socialFileAddress(child.data.thumbnailFileId, 'small') ?? '');
  expect(still.headers.get('content-type')).toBe('image/png');
  expect(await refusal(ben.FileRepository.deleteFile(fileId))).toBe('forbidden');
  await ann.PostRepository.deletePost(shown.postId);
  await pause(10);
  // The drawn still must go along with its video, although no member uploaded it.
  expect(network.store.list('socialFiles')).toEqual([]);
});
