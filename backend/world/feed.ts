/** The lists of the home feed. Feed, tabs and single functions ask here, so that they name the same sessions. */
import type { ClipRecord, RankingRecord } from '../records';
import type { Store } from '../store';

import type { Catalogue, Group, Lesson } from './catalogue';
import type { Member } from './member';
import { playsOf } from './plays';

type World = { store: Store; catalogue: Catalogue; member: Member };

/** Past daily sessions neither begun, finished nor taken away, newest first. */
export function unreadSessions({ catalogue, member }: World) {
  const { finished, begun, record } = member;
  // Without a session for today this is undefined, and no id is held back by the first test.
  const today = catalogue.todaysSession()?.id;
  return catalogue
    .dailySessions()
    .filter(
      ({ id }) =>
        id !== today && !finished.has(id) && !begun.has(id) && !record.dismissedLessons.includes(id),
    );
}

/** The ranking, then whatever visible groups offer, by plays. */
export function topRankedSessions({ store, catalogue, member }: World) {
  const { finished, record } = member;
  // Without a stored ranking the list consists of the groups' lessons alone.
  const ranked = store.get<RankingRecord>('settings/ranking')?.lessonIds ?? [];
  const mentors = new Set(catalogue.visibleAuthors().map(({ id }) => id));
  // A group counts as visible when it has no author or its author is among the visible ones.
  // Groups with a subtype stay out.
  const offered = catalogue
    .allGroups()
    .filter(
      ({ type, subType, authorId }) =>
        type === 'collection' && !subType && (!authorId || mentors.has(authorId)),
    )
    .flatMap(({ itemIds }) => itemIds);
  // Lessons shared by several groups are reduced to one entry before their plays are read, so each
  // id is looked up and sorted once.
  const others = [...new Set(offered)]
    .map((id) => ({ id, plays: playsOf(store, [id]).totalPlays }))
    .sort((a, b) => b.plays - a.plays)
    .map(({ id }) => id);
  // The set keeps the first place of an id, so a ranked lesson stays where the ranking put it even
  // if it also appears among the others. Ranked 5, 2 and others 2, 9 give 5, 2, 9. Release,
  // finished and dismissed are tested last and so apply to ranked lessons too.
  return catalogue
    .lessons([...new Set([...ranked, ...others])])
    .filter(
      (each) => catalogue.isOut(each) && !finished.has(each.id) && !record.dismissedLessons.includes(each.id),
    );
}

/** The newest collections that belong to no mentor, with their lessons. */
export const newLessons = ({ store, catalogue }: World) =>
  catalogue
    .allGroups()
    .filter(({ type, subType, authorId }) => type === 'collection' && !subType && !authorId)
    .filter(
      ({ id }) =>
        ((store.get(`contentGroups/${id}`)?.releaseAt as number | undefined) ?? 0) <= catalogue.now(),
    )
    .slice(-2)
    .reverse()
    .map((group) => ({ ...group, data: catalogue.lessons(group.itemIds) }));

/** A copy of the lesson's group that holds this lesson alone. */
export function lessonCard(catalogue: Catalogue, lesson: Lesson, groupId?: string | null): Group | undefined {
  // An id with a slash is not looked up, and an unknown group falls through to the first group
  // that holds the lesson.
  const own = groupId && !groupId.includes('/') ? catalogue.group(groupId) : undefined;
  const group = own ?? catalogue.groupsWith(lesson.id)[0];
  // Spreading makes a new object, so the catalogue's group keeps its own data. A lesson in no
  // group gives undefined, which callers have to handle.
  return group && { ...group, data: [lesson], highlightItemId: lesson.id };
}

/**
 * Follows the order of the member's states, newest first. States whose lesson or group can't be
 * found drop out, so the list may be shorter than the states.
 */
export const recentlyPlayed = ({ catalogue, member }: World) =>
  member.states.flatMap(({ linkedContentId, linkedGroupId }) => {
    const lesson = linkedContentId.includes('/') ? undefined : catalogue.lesson(linkedContentId);
    const card = lesson && lessonCard(catalogue, lesson, linkedGroupId);
    return card ? [card] : [];
  });

/** Mentors with a short video, those with an unwatched one first. */
export function trendingExperts({ store, catalogue, member }: World) {
  const clips = store.list<ClipRecord>('clips').map(({ id, data }) => ({ ...data, id }));
  const isWatched = ({ id }: { id: string }) => member.record.watchedShorts.includes(id);
  // The flatMap both builds and filters: a mentor without a short, or whose first course has no
  // lesson, contributes an empty list.
  const experts = catalogue.visibleAuthors().flatMap((author) => {
    const shorts = clips
      .filter(({ authorId, type }) => authorId === author.id && type === 'short')
      .sort((a, b) => a.order - b.order);
    // The first unwatched short in its order is shown; once all are watched it starts again with
    // the first.
    const short = shorts.find((each) => !isWatched(each)) ?? shorts[0];
    const courses = catalogue.groupsBy(author.id);
    // Only the first course counts, for the lesson as well as for the plays. The return below also
    // guards the read of courses[0], since a lesson is found only if that course exists.
    const lesson = catalogue.lessons(courses[0]?.itemIds ?? [])[0];
    if (!short || !lesson) return [];
    const { totalPlays } = playsOf(store, courses[0].itemIds);
    return { author, short, lesson, totalPlays };
  });
  // Each comparison decides only when those before it tie: unwatched shorts first, then new
  // mentors, then more plays.
  return experts.sort(
    (a, b) =>
      Number(isWatched(a.short)) - Number(isWatched(b.short)) ||
      Number(b.author.isNew ?? false) - Number(a.author.isNew ?? false) ||
      b.totalPlays - a.totalPlays,
  );
}
