/*
 * Builds a member's main feed, one page at a time. Posts are filtered by closeness and by the
 * right to read them, then readPage cuts out the page that follows the token. The place it returns
 * goes out as JSON text and comes back as the next queryToken.
 */
import { type Args, invalid, limitOf } from './args';
import { isPlace, readPage } from './lists';
import { canReadPost, isAcceptedFollower, takesPart } from './reading';
import { postView } from './views';
import type { World } from './world';

/**
 * No token means the first page. Broken JSON and valid JSON that is no place end in the same
 * refusal.
 */
function readToken(token: unknown) {
  if (token === undefined || token === null) return undefined;
  try {
    const place: unknown = JSON.parse(String(token));
    if (isPlace(place)) return place;
  } catch {
    // Answered below.
  }
  throw invalid('The page is unknown');
}

/** Joined communities, followed people and one's own, newest first. The token marks the place after the last post. */
export function getCustomRankingGlobalFeed(world: World, me: string, { limit, queryToken }: Args) {
  const { data, next } = readPage(
    {
      rows: world.posts.all().filter((post) => {
        // Leaves out posts that belong to another post and those not yet published.
        if (post.parentPostId || post.publishedAt === undefined) return false;
        const { postedUserId, targetType, targetId } = post;
        const mine = postedUserId === me || isAcceptedFollower(world, me, postedUserId);
        // Being near is not enough: outside communities, a post counts only on its author's own
        // page, so what a followed person writes on somebody else's page stays out.
        const near = mine || (targetType === 'community' && takesPart(world, me, post));
        return (
          near && (targetType === 'community' || targetId === postedUserId) && canReadPost(world, me, post)
        );
      }),
      // Negated so that the newest comes first; the id separates posts of the same moment, so a
      // page can end between them.
      place: ({ publishedAt = 0, id }) => [-publishedAt, id],
      view: (post) => postView(world, me, post),
      limit: limitOf(limit, 10),
    },
    readToken(queryToken),
  );
  return { data, paging: { next: next && JSON.stringify(next) } };
}
