/** Fills the sections of the older interface's tabs, each by its type. */
import type { SectionSeed } from '../records';
import type { Store } from '../store';

import type { Catalogue, Group, Lesson } from './catalogue';
import { lessonCard, newLessons, recentlyPlayed, unreadSessions } from './feed';
import type { createJournal } from './journal';
import type { Member } from './member';
import { playsOf } from './plays';
import { surveyState } from './surveys';

export type SectionWorld = {
  store: Store;
  uid: string;
  catalogue: Catalogue;
  member: Member;
  journal: ReturnType<typeof createJournal>;
  updateOffered: boolean;
};

/**
 * What a section gets beside its own members. A missing list differs from an empty one:
 * sectionInTab adds a list and its pagination only if there is a list.
 */
type Content = { list?: unknown[]; data?: object };

const usualPage = 20;
const oneDay = 24 * 3600_000;

/**
 * Takes the way to read an item's time and returns a comparison for sort, with the greatest time
 * first.
 */
const newestFirst =
  <T>(time: (item: T) => number) =>
  (a: T, b: T) =>
    time(b) - time(a);

/**
 * Saved ids may name a group or a lesson; a group is looked for first. The array is copied because
 * sort would reorder the member's profile itself. An id without a saved time counts as 0 and so
 * comes after those that have one.
 */
export function savedGroups({ catalogue, member }: SectionWorld): Group[] {
  const { savedItems = [], savedItemsSavedAt = {} } = member.profile;
  return [...savedItems]
    .sort(newestFirst((id) => savedItemsSavedAt[id] ?? 0))
    .filter((id) => id && !id.includes('/'))
    .flatMap((id) => {
      const group = catalogue.group(id);
      if (group) return [group];
      const lesson = catalogue.lesson(id);
      const card = lesson && lessonCard(catalogue, lesson);
      // The card takes over the id that was saved, so that the entry still matches the one in
      // savedItems.
      return card ? [{ ...card, id }] : [];
    });
}

export const favoriteCards = ({ catalogue, member }: SectionWorld): Group[] =>
  [...(member.profile.lessonFavorites ?? [])]
    .sort(newestFirst((each) => each.createdAt))
    .flatMap((favorite) => {
      // A favourite may also be a video of the onboarding, which has no lesson.
      const id = favorite.linkedContentId;
      // An id with a slash is not looked up, and the favourite then gives no card.
      const lesson = id.includes('/') ? undefined : catalogue.lesson(id);
      const card = lesson && lessonCard(catalogue, lesson, favorite.linkedGroupId);
      return card ? [card] : [];
    });

/**
 * Gives a list of one group with its lessons and plays inside, or an empty list if there is no
 * group, so that callers can pass an uncertain lookup straight on.
 */
function withLessons({ store, catalogue }: SectionWorld, group: Group | undefined) {
  if (!group) return [];
  const { totalPlays } = playsOf(store, group.itemIds);
  return [{ ...group, data: catalogue.lessons(group.itemIds), totalPlays }];
}

function growthPath({ store, uid, catalogue, member }: SectionWorld) {
  const { learningPaths = [] } = member.profile;
  // The last path counts as the latest. Without one, the id and the path are undefined and the
  // list is empty.
  const latest = learningPaths.at(-1);
  return {
    ...surveyState(store, uid, member.profile),
    learningPaths,
    latestLearningPathId: latest?.id,
    learningPath: latest && { data: latest },
    list: latest ? catalogue.groups(latest.collections) : [],
  };
}

function todaysPick({ catalogue }: SectionWorld) {
  const today = catalogue.todaysSession();
  const card = today && lessonCard(catalogue, today, 'daily-sessions');
  return card ? [card] : [];
}

function journalData({ catalogue, journal }: SectionWorld) {
  const { journal: questions, reflection, notes } = journal.sections(journal.today);
  return {
    journal: { data: questions },
    reflection: { data: reflection },
    notes: { list: notes },
    dailyLesson: catalogue.sessionOf(journal.today),
  };
}

const offeredUpdate = {
  title: 'A new KELO is here',
  description: 'It opens faster and finds more for you. Update now to see it.',
  highlightedText: 'Update now',
  cta: 'Update',
};

/** Lists in full; what depends on the member is worked out anew each time. */
function content(world: SectionWorld, section: SectionSeed, full: boolean): Content {
  const { catalogue, journal } = world;
  const { groupIds = [], lessonIds = [] } = section;
  // Lesson cards stand before groups, and a lesson without a card is left out. It is a function,
  // so that sections of other types don't build these cards for nothing.
  const groups = () => [
    ...catalogue.lessons(lessonIds).flatMap((lesson) => lessonCard(catalogue, lesson) ?? []),
    ...catalogue.groups(groupIds),
  ];
  // Each entry is a function, so only the one for this section's type is run.
  const fill: Record<string, () => Content> = {
    todaysPicks: () => ({ list: todaysPick(world) }),
    userMissedSessions: () => {
      const group = catalogue.group('daily-sessions');
      // A session isn't missed if its day was over before the member joined.
      const since = (world.member.profile.createdAt ?? 0) - oneDay;
      // For someone who joined at hour 30, the bound is hour 6: a session published at hour 0 was
      // over by hour 24 and is dropped, one from hour 24 stays. Without a joining time the bound
      // lies below 0, and even sessions without a date pass.
      const missed = unreadSessions(world).filter(({ publishedAt = 0 }) => publishedAt > since);
      // The limit cuts the sessions inside the group, not the list, which holds one group at most.
      // A limit of 5 with 8 missed sessions leaves 5 in the tab and 8 in the full list.
      const data = full ? missed : missed.slice(0, section.limit ?? missed.length);
      return { list: group && data.length ? [{ ...group, data }] : [] };
    },
    // The section's first group goes before the member's new lessons, which step in if no group is
    // found.
    userNewLessons: () => ({
      list: withLessons(world, catalogue.groups(groupIds)[0] ?? newLessons(world)[0]),
    }),
    collectionSection: () => ({ list: withLessons(world, catalogue.groups(groupIds)[0]) }),
    recentlyPlayed: () => ({ list: recentlyPlayed(world) }),
    recentlyPlayedAuthors: () => ({ list: recentlyPlayed(world).filter(({ authorId }) => authorId) }),
    favorites: () => ({ list: favoriteCards(world) }),
    savedContentGroups: () => ({ list: savedGroups(world) }),
    notes: () => ({ list: journal.notes().filter(({ text }) => text.trim()) }),
    journal: () => ({ data: journalData(world) }),
    learningPath: () => ({ data: growthPath(world) }),
    updateData: () => ({ data: { shouldUpdate: world.updateOffered, ...offeredUpdate } }),
    // In a tab this gives neither list nor data, so no catalogue is walked there. The full list
    // has the first group of each visible author, and authors without groups drop out.
    collectionListMore: () =>
      full
        ? { list: catalogue.visibleAuthors().flatMap(({ id }) => catalogue.groupsBy(id).slice(0, 1)) }
        : {},
  };
  const lists = [
    'collectionList',
    'bundleList',
    'goalsList',
    'goalBasedCollections',
    'trendingAuthors',
    'dailyKeloSessions',
  ];
  if (lists.includes(section.type)) return { list: groups() };
  // A type is looked up among the own entries only, since a name such as toString would otherwise
  // find an inherited function. An unknown type yields an empty content and keeps the section's
  // own members.
  return Object.hasOwn(fill, section.type) ? fill[section.type]() : {};
}

/**
 * Takes out the ids and sizes that serve to fill the section, so that they are not sent along with
 * it.
 */
const ownMembers = ({ groupIds, lessonIds, pageSize, limit, ...shown }: SectionSeed) => shown;

/** As it stands in its tab: short, with the beginning of the whole list to come. */
export function sectionInTab(world: SectionWorld, section: SectionSeed) {
  const { list, data } = content(world, section, false);
  const { pageSize, limit, sectionVisibleItems } = section;
  // With a pageSize of 10 and 3 visible items, the tab shows 3, and more can be loaded from the
  // 4th on. Without a pageSize the limit decides; without either the whole list is shown and
  // nothing is left to load.
  const most = pageSize ? (sectionVisibleItems ?? pageSize) : limit;
  const size = pageSize ?? usualPage;
  return {
    ...ownMembers(section),
    ...(list && {
      list: section.type === 'userMissedSessions' ? list : list.slice(0, most),
      pagination: { size, offset: 0, canLoadMore: list.length > (most ?? list.length) },
    }),
    ...(data && { data }),
  };
}

/** One page of the whole list. */
export function sectionPage(world: SectionWorld, section: SectionSeed, start: number) {
  // A section that has data alone still gets an empty list and a pagination here, unlike in its
  // tab.
  const { list = [], data } = content(world, section, true);
  const size = section.pageSize ?? usualPage;
  // The offset that is returned is where the next page starts. Of 45 entries with a size of 20,
  // start 20 gives offset 40 and more to load; start 40 gives offset 45 and the end.
  const end = start + size;
  return {
    ...ownMembers(section),
    list: list.slice(start, end),
    pagination: { size, offset: Math.min(end, list.length), canLoadMore: end < list.length },
    ...(data && { data }),
  };
}

/** Every lesson that stands in the lists of these sections. */
export const lessonsIn = (sections: readonly { list?: unknown[] }[]): Lesson[] =>
  sections.flatMap(({ list = [] }) => list.flatMap((item) => (item as Group).data ?? []));
