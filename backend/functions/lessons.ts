/*
 * Answers the application's calls about lessons: finished ones, media addresses and sizes, play
 * counts, past and upcoming daily lessons, and polls. A handler takes ids from the request, finds
 * the lessons in a catalogue created for that call, and reads or changes the member's records
 * through the context's store. Finishing a lesson, removing one and voting refuse an unknown id
 * through `lessonFor`; handlers that take a list drop the entries they can't use. Records that
 * have to agree, such as a vote and the poll's counts, are written inside one `store.together`.
 */
import { mediaFile } from '../media';
import type { PlaysRecord, VoteRecord } from '../records';
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import { changeActivity, activityOf } from '../world/activity';
import type { Lesson, Poll } from '../world/catalogue';
import { dayOf } from '../world/days';
import type { Profile } from '../world/member';
import { streaks } from '../world/progress';

import { catalogueOf, isId, memberIn, signedUrls, texts } from './tools';

function lessonFor(context: FunctionContext, id: unknown): Lesson {
  // An id that is no text, is empty or holds a slash never reaches the catalogue, and ends in the
  // same refusal as an unknown lesson.
  const lesson = isId(id) ? catalogueOf(context).lesson(id) : undefined;
  if (!lesson) throw new Refusal('generic', 'There is no such lesson');
  return lesson;
}

/**
 * Only exactly 1 takes the singular: 0 gives "0 plays", 1 gives "1 play" and 1234 gives "1,234
 * plays".
 */
const counted = (count: number, one: string, more: string) =>
  `${count.toLocaleString('en-US')} ${count === 1 ? one : more}`;

function pollResults(context: FunctionContext, { id, poll }: Lesson) {
  // A lesson without a poll answers null. The member's own vote is looked up on each call, because
  // the poll in the lesson holds only the counts of everyone.
  return { data: poll ? { ...poll, myOptionIndex: memberIn(context).vote(id) } : null };
}

/** Lessons out of a list of `{id}` records, whatever else was sent about them. */
const storedLessons = (context: FunctionContext, objects: unknown) =>
  catalogueOf(context).lessons(
    texts(Array.isArray(objects) ? objects.map((each) => each?.id) : []).filter(isId),
  );

export const lessons: Record<string, CloudFunction> = {
  /** A lesson that was heard without a connection is reported later. It counts for the day on which it was heard. */
  addFinishedContentSecondGen: (context, { linkedContentId, updatedAtDate }) => {
    const { store, uid, clock, timeZone } = context;
    const lesson = lessonFor(context, linkedContentId);
    const now = clock.now();
    // A missing or unreadable date parses to NaN and falls back to now. A time ahead of the
    // backend's clock is cut to now, so no lesson is entered for a future day.
    const heardAt = Math.min(Date.parse(updatedAtDate) || now, now);
    const profile = store.get<Profile>(`profiles/${uid}`);
    if (!profile) throw new Refusal('generic', 'The member has no profile');
    store.together(() => {
      // A lesson is entered once for a day. When the same report arrives twice, the day's list
      // stays as it is, with the time of the first report.
      changeActivity(store, uid, dayOf(heardAt, timeZone), ({ finished }) => ({
        finished: finished.some((each) => each.lessonId === lesson.id)
          ? finished
          : [...finished, { lessonId: lesson.id, at: heardAt }],
      }));
      // Across days the set keeps each lesson once, so hearing a lesson again on another day adds
      // to that day's activity but not to `finishedContent`.
      const finishedLessons = [...new Set([...(profile.finishedLessons ?? []), lesson.id])];
      // This has to follow `changeActivity`, so that the day just reported can count in the
      // streaks. Days with activity but no finished lesson are left out.
      const days = activityOf(store, uid).filter(({ finished }) => finished.length > 0);
      // The second argument is today and not the day of hearing: a late report may fill a gap in
      // the past, but the current streak is still judged from now.
      const { longest, current } = streaks(
        days.map(({ day }) => day),
        dayOf(now, timeZone),
      );
      // `longestStreak` and `dailyStreakAt` can only grow. With 9 stored and 4 worked out from the
      // activity, the longest streak stays 9, and a late report of an older lesson doesn't move
      // the time back.
      store.patch<Profile>(`profiles/${uid}`, {
        finishedLessons,
        stats: {
          finishedContent: finishedLessons.length,
          finishedDailyLessons: catalogueOf(context)
            .lessons(finishedLessons.filter(isId))
            .filter((each) => each.isDailyLesson).length,
          dailyStreak: current,
          longestStreak: Math.max(longest, profile.stats?.longestStreak ?? 0),
          dailyStreakAt: Math.max(heardAt, profile.stats?.dailyStreakAt ?? 0),
        },
      });
    });
    return { data: true };
  },

  // A lesson with neither a video nor an audio path gets no entry, so the answer may hold fewer
  // entries than were asked for.
  createBulkContentURLsSecondGen: (context, { objects }) => ({
    preSignedUrls: signedUrls(context.sign, storedLessons(context, objects)),
  }),

  getAllCollectionsForLessonIdSecondGen: (context, { lessonId }) => ({
    data: catalogueOf(context).groupsWith(String(lessonId)),
  }),

  getDailyKeloCollectionForLessonIdsSecondGen: (context, { lessonIds }) => {
    const catalogue = catalogueOf(context);
    const group = catalogue.group('daily-sessions');
    // Without the group the condition is undefined for every id, so nothing is kept and the next
    // line answers null.
    const data = catalogue.lessons(texts(lessonIds).filter((id) => group?.itemIds.includes(id)));
    return group && data.length ? { ...group, data } : null;
  },

  getDailyPlayCountSecondGen: ({ store, clock, timeZone }, { lessonId, scope }) => {
    const plays = isId(lessonId) ? store.get<PlaysRecord>(`plays/${lessonId}`) : undefined;
    // A count of 0 goes out with an empty label and `shouldShowCount` false, whatever label the
    // caller has built.
    const shown = (count: number, label: string) => ({
      data: { label: count ? label : '', count, shouldShowCount: count > 0 },
    });
    // Any other scope, a missing one included, gets the count of today.
    if (scope === 'allTime') {
      const count = plays?.plays ?? 0;
      return shown(count, counted(count, 'play', 'plays'));
    }
    const today = dayOf(clock.now(), timeZone);
    // The lesson is matched by the record's field, the day by the end of the record's id. Whatever
    // writes these records must therefore end their ids with an underscore and the day as `dayOf`
    // gives it.
    const joined = store
      .list<{ lessonId: string }>('dailySessionPlays')
      .filter(({ id, data }) => data.lessonId === lessonId && id.endsWith(`_${today}`)).length;
    // The number kept in the plays record and the records counted above are added: 120 and 3 give
    // "123 members joined today's conversation".
    const count = (plays?.joinedToday ?? 0) + joined;
    return shown(count, `${counted(count, 'member', 'members')} joined today's conversation`);
  },

  getFileInfoSecondGen: (context, { objects }) => {
    const sizes = storedLessons(context, objects).flatMap(({ id, videoStreamPath, audioStreamPath }) => {
      // Video goes before audio, as in `signedUrls`, so size and address belong to the same file.
      // A lesson whose file is not found or is empty is left out instead of being reported with
      // size 0.
      const size = mediaFile(videoStreamPath ?? audioStreamPath ?? '')?.size;
      return size ? [[id, videoStreamPath ? { videoSize: size } : { audioSize: size }]] : [];
    });
    return { data: Object.fromEntries(sizes) };
  },

  getPastDailyLessonsSecondGen: (context, { pagination }) => {
    const now = context.clock.now();
    const { size: wanted, initialCallAt = now, lastPublishedAt } = pagination ?? {};
    // Anything but a positive whole number, such as 0, -5 or "20", gives pages of 10.
    const size = Number.isInteger(wanted) && wanted > 0 ? wanted : 10;
    // `lastPublishedAt` is the place where the previous page ended. The comparison is strict so
    // that its last lesson isn't sent again, and paging this way relies on `dailySessions()`
    // listing the newest first.
    const rest = catalogueOf(context)
      .dailySessions()
      .filter(({ publishedAt = 0 }) => typeof lastPublishedAt !== 'number' || publishedAt < lastPublishedAt);
    const data = rest.slice(0, size);
    // An empty page hands back the place it was given, so asking again doesn't start over. With a
    // size of 10, a rest of 10 lessons is the last page and a rest of 11 is not.
    return {
      data,
      preSignedUrls: signedUrls(context.sign, data),
      pagination: {
        size,
        initialCallAt,
        lastPublishedAt: data.at(-1)?.publishedAt ?? lastPublishedAt ?? now,
        returnedLastPage: rest.length <= size,
      },
    };
  },

  getPollResultsSecondGen: (context, { lessonId }) => pollResults(context, lessonFor(context, lessonId)),

  getUpcomingLessonsSecondGen: (context) => {
    const catalogue = catalogueOf(context);
    const { removedUpcoming } = memberIn(context).record;
    const today = catalogue.todaysSession();
    // Today's session is put in front separately, so a removal doesn't hide it. The others come
    // earliest first, and the filter has made a new array, so sorting leaves the catalogue's own
    // list alone.
    const later = catalogue
      .everyDaily()
      .filter((each) => !catalogue.isOut(each) && !removedUpcoming.includes(each.id))
      .sort((a, b) => (a.publishedAt ?? 0) - (b.publishedAt ?? 0));
    return { data: today ? [today, ...later] : later };
  },

  removeUpcomingLessonSecondGen: (context, { lessonId }) => {
    const { id } = lessonFor(context, lessonId);
    const { record, keep } = memberIn(context);
    // Removing a lesson a second time writes nothing and still succeeds, so the application may
    // repeat the call.
    if (!record.removedUpcoming.includes(id)) keep({ removedUpcoming: [...record.removedUpcoming, id] });
    return { data: true };
  },

  submitPollAnswerSecondGen: (context, { lessonId, optionIndex }) => {
    const { store, uid, clock } = context;
    const lesson = lessonFor(context, lessonId);
    const { poll } = lesson;
    // With three options, 0, 1 and 2 are accepted; 3, -1, 1.5 and the text "1" are refused before
    // anything is written.
    if (!poll || !Number.isInteger(optionIndex) || optionIndex < 0 || optionIndex >= poll.options.length)
      throw new Refusal('generic', 'There is no such answer');
    // Only the first answer counts; a later one changes nothing and gets the present results. The
    // comparison is with null because 0 is a real vote, for the first option.
    if (memberIn(context).vote(lesson.id) === null)
      store.together(() => {
        const vote = { lessonId: lesson.id, userId: uid, optionIndex, at: clock.now() };
        store.set<VoteRecord>(`votes/${lesson.id}_${uid}`, vote);
        // The counts follow the options, and one that is missing starts at 0: with three options,
        // counts of [4, 1] and a vote for index 1 become [4, 2, 0].
        const counts = poll.options.map(
          (_, index) => (poll.counts[index] ?? 0) + Number(index === optionIndex),
        );
        store.patch<{ poll: Poll }>(`lessons/${lesson.id}`, {
          poll: { ...poll, counts, total: poll.total + 1 },
        });
      });
    // The lesson is looked up again, because `lesson` still holds the counts from before the vote.
    return pollResults(context, lessonFor(context, lessonId));
  },
};
