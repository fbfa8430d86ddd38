/*
 * Creates, shows, votes on and removes polls. A poll starts unattached and visible to its creator
 * alone; attachPoll ties it to a post, and from then on that post decides who reads it and whether
 * voting is open. Votes are separate records, counted anew for each view. Whether a poll is closed
 * is not stored but worked out from closesAt and the world's clock.
 */
import type { Poll } from '../../social-client/types';
import { newId } from '../../src/utils/newId';
import { type Args, forbidden, invalid, notFound, oneOf, record, texts, written } from './args';
import { canReadPost, rootOf, takesPart } from './reading';
import type { PollRecord } from './records';
import { madeBefore, sentIdOf } from './sent';
import { deleteBy, joined, type Row } from './tables';
import type { World } from './world';

const longest = 30 * 86_400_000;

/**
 * Closed from the very moment closesAt is reached; a poll without closesAt stays open.
 */
const isClosed = (world: World, { closesAt }: PollRecord) =>
  closesAt !== undefined && closesAt <= world.now();

function readablePoll(world: World, me: string, pollId: unknown) {
  const poll = world.polls.get(pollId);
  if (!poll) throw notFound();
  const post = poll.postId === undefined ? undefined : world.posts.get(poll.postId);
  // With a post, the post's reading rules apply. Without one, everybody but the creator gets the
  // same notFound as for an unknown id.
  if (post ? !canReadPost(world, me, post) : poll.userId !== me) throw notFound();
  return { poll, post };
}

function pollView(
  world: World,
  me: string,
  { id, question, answerType, answers, closesAt, ...poll }: Row<PollRecord>,
) {
  const votes = world.votes.by('pollId', id);
  const mine = votes.find(({ userId }) => userId === me);
  const view: Poll = {
    pollId: id,
    question,
    answerType,
    status: isClosed(world, { ...poll, question, answerType, answers, closesAt }) ? 'closed' : 'open',
    closedAt: closesAt === undefined ? undefined : new Date(closesAt).toISOString(),
    answers: answers.map((answer) => ({
      id: answer.id,
      data: answer.data,
      dataType: 'text',
      voteCount:
        (answer.baseVotes ?? 0) + votes.filter(({ answerIds }) => answerIds.includes(answer.id)).length,
      isVotedByUser: mine?.answerIds.includes(answer.id) ?? false,
    })),
  };
  return view;
}

export const getPoll = (world: World, me: string, { pollId }: Args) =>
  pollView(world, me, readablePoll(world, me, pollId).poll);

export function createPoll(world: World, me: string, args: Args) {
  const { question, answerType, answers, closedIn } = args;
  const sentId = sentIdOf(me, args.sentId);
  // A retry with the same sentId gets the first poll back, before the new input is checked.
  const made = madeBefore(world.polls, sentId);
  if (made) return getPoll(world, me, { pollId: made.id });
  const asked = written(question, 500);
  if (!asked.trim()) throw invalid('The question is empty');
  if (!Array.isArray(answers)) throw invalid('A poll needs answers');
  const offered = answers.map((answer) => written(record(answer).data ?? '', 200));
  // The first two places must both be filled, while blanks after them are dropped: "A", "B", "",
  // "C" keeps three answers, but "A", "", "B" is refused.
  if (!offered[0]?.trim() || !offered[1]?.trim()) throw invalid('A poll needs two answers');
  const kept = offered.filter((answer) => answer.trim());
  if (kept.length > 10) throw invalid('A poll has up to 10 answers');
  // A duration in milliseconds, not a moment. Left out or null, it becomes the full 30 days,
  // 2,592,000,000; NaN and zero fail the check below.
  const lasts = closedIn ?? longest;
  if (!(typeof lasts === 'number' && lasts > 0 && lasts <= longest))
    throw invalid('A poll lasts up to 30 days');
  const id = newId();
  world.polls.set(id, {
    userId: me,
    question: asked,
    answerType: oneOf(answerType, ['single', 'multiple'] as const),
    answers: kept.map((data) => ({ id: newId(), data })),
    closesAt: world.now() + lasts,
    sentId,
  });
  return getPoll(world, me, { pollId: id });
}

/** A poll is posted once, by its author. */
export function attachPoll(world: World, me: string, pollId: unknown, postId: string) {
  const { poll } = readablePoll(world, me, pollId);
  if (poll.userId !== me) throw forbidden('Only its author can post a poll');
  if (poll.postId !== undefined) throw invalid('The poll is posted already');
  world.polls.patch(poll.id, { postId });
}

export function votePoll(world: World, me: string, { pollId, answerIds }: Args) {
  const { poll, post } = readablePoll(world, me, pollId);
  // Publication is read from the root, because the poll's own child post carries no publishedAt.
  if (!post || rootOf(world, post)?.publishedAt === undefined) throw invalid('The poll is not published');
  if (!takesPart(world, me, post)) throw forbidden('Only members vote here');
  if (isClosed(world, poll)) throw invalid('The poll is closed');
  const chosen = texts(answerIds);
  const known = chosen.every((id) => poll.answers.some((answer) => answer.id === id));
  if (!chosen.length || !known) throw invalid('Choose among the answers');
  // Repeated ids count here too, so the same answer sent twice is refused for a single choice.
  if (poll.answerType === 'single' && chosen.length > 1) throw invalid('Choose one answer');
  // Poll and member form the key, which is what limits each member to one vote.
  const id = joined(poll.id, me);
  if (world.votes.get(id)) throw invalid('You have voted already');
  world.votes.set(id, { pollId: poll.id, userId: me, answerIds: chosen });
}

export function removePoll(world: World, pollId: string) {
  deleteBy(world.votes, 'pollId', pollId);
  world.polls.delete(pollId);
}

/** When the clock closes the next poll. */
export function nextClosing(world: World) {
  const now = world.now();
  // Infinity when no open poll has a closing time, so callers must handle that before setting a
  // timer.
  return Math.min(
    ...world.polls.all().map(({ closesAt }) => (closesAt && closesAt > now ? closesAt : Infinity)),
  );
}
