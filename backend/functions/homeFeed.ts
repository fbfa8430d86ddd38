/*
 * Builds the home feed and answers the smaller calls around it. Each request gathers the store,
 * the catalogue and the member into one `feed`, which the list builders read. The lessons they
 * give are then copied with the member's own votes. The bootstrap call fills all lists at once,
 * while the single calls use the same builders with a limit from the request. Watched shorts and
 * dismissed lessons are written to the member's record, and dismissals shape the next bootstrap.
 */
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import type { Group, Lesson } from '../world/catalogue';
import { pictureAddress } from '../world/catalogue';
import {
  newLessons,
  recentlyPlayed,
  topRankedSessions,
  trendingExperts,
  unreadSessions,
} from '../world/feed';

import { journalOf } from './journal';
import { catalogueOf, firstOf, isId, memberIn, signedUrls, texts } from './tools';

const feedOf = (context: FunctionContext) => ({
  store: context.store,
  catalogue: catalogueOf(context),
  member: memberIn(context),
});

/** Adds the member's votes to the lessons, so that their cards need no call for them. */
function voted({ member }: ReturnType<typeof feedOf>) {
  // Copies the lesson and its poll, so one member's vote never gets into the catalogue's own
  // objects. A lesson without a poll is passed on as it is.
  const lesson = (one: Lesson): Lesson =>
    one.poll ? ({ ...one, poll: { ...one.poll, myOptionIndex: member.vote(one.id) } } as Lesson) : one;
  return { lesson, group: (one: Group): Group => ({ ...one, data: one.data?.map(lesson) }) };
}

const expertVideos = ({ origin, sign }: FunctionContext, feed: ReturnType<typeof feedOf>, limit: unknown) =>
  firstOf(trendingExperts(feed), limit, 8).map(({ author, short, lesson, totalPlays }) => {
    const { id, title, durationSeconds, thumbnailPath, videoPath } = short;
    // A short without a video path gets neither an address nor an expiry, and both fields drop out
    // of the JSON.
    const { url, expiresAt } = videoPath ? sign(videoPath) : {};
    return {
      authorId: author.id,
      name: author.name,
      imagePath: author.imagePath,
      totalPlays,
      lesson: voted(feed).lesson(lesson),
      short: {
        id,
        title,
        durationSeconds,
        thumbnailPath,
        thumbnailUrl: pictureAddress(origin, thumbnailPath),
        videoUrl: url,
        videoUrlExpiresAt: expiresAt,
      },
    };
  });

export const homeFeed: Record<string, CloudFunction> = {
  getHomeFeedBootstrapThirdGen: (context) => {
    const feed = feedOf(context);
    const { lesson, group } = voted(feed);
    const failedSections: string[] = [];
    /** One list that cannot be filled leaves the others standing. */
    const section = <T>(name: string, fill: () => T[]): T[] => {
      try {
        return fill();
      } catch (error) {
        console.error(`The feed's ${name} failed`, error);
        // The client learns from this list that an empty section has failed, and does not merely
        // have nothing to show.
        failedSections.push(name);
        return [];
      }
    };
    /** Lessons that the member has taken off the feed are left out here. The older tabs still show them. */
    const kept = (groups: Group[]) =>
      groups.flatMap((one) => {
        const data = one.data?.filter(({ id }) => !feed.member.record.dismissedLessons.includes(id));
        // A group that has lost all its lessons is dropped whole, so no heading stands over an
        // empty row.
        return data?.length ? { ...one, data } : [];
      });
    const today = feed.catalogue.todaysSession();
    const collection = feed.catalogue.group('daily-sessions');
    // Without a session for today or without its collection there is no daily part at all: null,
    // not an error.
    const daily = today && collection ? { lesson: lesson(today), collection, isFallback: false } : null;
    // The recently played groups are cut to four only after `kept` has run, so dismissed ones do
    // not take up a place. With six groups of which two are emptied, four are still shown.
    const lists = {
      unreadSessions: section('unreadSessions', () =>
        firstOf(unreadSessions(feed), undefined, 8).map(lesson),
      ),
      topRankedSessions: section('topRankedSessions', () =>
        firstOf(topRankedSessions(feed), undefined, 12).map(lesson),
      ),
      newLessons: section('newLessons', () => kept(newLessons(feed)).map(group)),
      recentlyPlayed: section('recentlyPlayed', () => kept(recentlyPlayed(feed)).slice(0, 4).map(group)),
      expertVideos: section('expertVideos', () => expertVideos(context, feed, undefined)),
      reflections: section('reflections', () => journalOf(context).feedReflections()),
    };
    // Every lesson that appears anywhere in the answer has to be listed here, or it arrives
    // without its signed addresses. A new list of lessons must be added too.
    const shown = [
      daily?.lesson,
      ...lists.unreadSessions,
      ...lists.topRankedSessions,
      ...[...lists.newLessons, ...lists.recentlyPlayed].flatMap(({ data = [] }) => data),
      ...lists.expertVideos.map((expert) => expert.lesson),
    ];
    return {
      data: { generatedAt: context.clock.now(), daily, ...lists, failedSections },
      preSignedUrls: signedUrls(context.sign, shown),
    };
  },

  getRozadPostStatsThirdGen: ({ social, uid }, { postIds }) => {
    // Only the text ids in the request are passed on, and each count is wrapped in an object of
    // its own.
    const counts = Object.entries(social.commentsCounts(uid, texts(postIds)));
    return {
      data: { stats: Object.fromEntries(counts.map(([id, commentsCount]) => [id, { commentsCount }])) },
    };
  },

  getTopRankedSessionsThirdGen: (context, { limit }) => {
    const feed = feedOf(context);
    return { data: { sessions: firstOf(topRankedSessions(feed), limit, 12).map(voted(feed).lesson) } };
  },

  getUnreadChronologicalSessionsThirdGen: (context, { limit }) => {
    const feed = feedOf(context);
    return { data: { sessions: firstOf(unreadSessions(feed), limit, 8).map(voted(feed).lesson) } };
  },

  getTrendingExpertsThirdGen: (context, { limit }) => ({
    data: { expertVideos: expertVideos(context, feedOf(context), limit) },
  }),

  markShortWatchedThirdGen: (context, { shortId }) => {
    // The id is checked before it becomes part of a store path.
    if (!isId(shortId) || !context.store.get(`clips/${shortId}`))
      throw new Refusal('generic', 'There is no such video');
    const { record, keep } = memberIn(context);
    // Written only the first time; watching the short again still answers true.
    if (!record.watchedShorts.includes(shortId)) keep({ watchedShorts: [...record.watchedShorts, shortId] });
    return { data: true };
  },

  recordHomeFeedEventThirdGen: (context, { lessonId, action }) => {
    // `known` is either false, undefined or the lesson itself, so one test covers a malformed id
    // and a lesson that does not exist.
    const known = isId(lessonId) && catalogueOf(context).lesson(lessonId);
    if (!known || action !== 'dismiss') throw new Refusal('generic', 'Only lessons can be dismissed');
    const { record, keep } = memberIn(context);
    // The set keeps a second dismissal from adding the id again, and the full list goes back to
    // the client.
    const dismissedLessons = [...new Set([...record.dismissedLessons, known.id])];
    keep({ dismissedLessons });
    return { data: { dismissedLessonIds: dismissedLessons } };
  },
};
