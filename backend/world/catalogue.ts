/** The catalogue as readers get it: lessons, groups and mentors, with what is worked out at each read. */
import type { Entry, Fields, Store } from '../store';

import { dayOf } from './days';

export type Poll = { question: string; options: string[]; counts: number[]; total: number };

export type Lesson = {
  id: string;
  contentType: 'lesson';
  title: string;
  totalLength: number;
  publishedAt?: number;
  createdAt: number;
  updatedAt: number;
  audioStreamPath?: string;
  videoStreamPath?: string;
  imagePath?: string;
  authorId?: string;
  rozadPostId?: string;
  isDailyLesson?: boolean;
  isQuestionAndAnswer?: boolean;
  poll?: Poll;
};

export type Selection = { pillars?: string[]; pillarExpertises?: string[]; categories?: string[] };

export type Group = {
  id: string;
  type: 'collection' | 'bundle';
  subType?: 'dailyKelo';
  title?: string;
  description?: string;
  bulletPoints?: string[];
  publishedAt: number;
  createdAt: number;
  updatedAt: number;
  itemIds: string[];
  imagePath?: string;
  pillarType?: string;
  pillarExpertise?: string;
  category?: string;
  authorId?: string;
  removeFromSale?: boolean;
  filters?: { defaultFilters?: Fields; allFilters?: Selection; selectedFilters?: Selection };
  data?: Lesson[];
  highlightItemId?: string;
};

export type Author = {
  id: string;
  name?: string;
  bio?: string;
  imagePath?: string;
  customThumbnailImagePath?: string;
  releaseDate?: number;
  isActive?: boolean;
  isNew?: boolean;
};

const day = 24 * 3600_000;
const machineZone = Intl.DateTimeFormat().resolvedOptions().timeZone;

export const pictureAddress = (origin: string, path: unknown) =>
  typeof path === 'string' && path
    ? `${origin}/pictures/${path.split('/').map(encodeURIComponent).join('/')}`
    : undefined;

export function createCatalogue(store: Store, now: () => number, origin: string) {
  const isOut = ({ publishedAt }: { publishedAt?: number }) =>
    typeof publishedAt === 'number' && publishedAt <= now();

  function author(id: string): Author | undefined {
    const found = store.get(`authors/${id}`);
    return found && ({ ...authorView(found), id } as Author);
  }

  const authorView = (data: Fields): Fields => ({
    ...data,
    imageUrl: pictureAddress(origin, data.imagePath),
    customThumbnailImageUrl: pictureAddress(origin, data.customThumbnailImagePath),
  });

  function lesson(id: string): Lesson | undefined {
    const found = store.get<Omit<Lesson, 'id'>>(`lessons/${id}`);
    return found && { ...found, id };
  }

  const lessons = (ids: readonly string[]) => ids.map(lesson).filter((each) => each !== undefined);

  /** Daily sessions that are out, newest first: today's stands at the beginning. */
  function dailySessions() {
    return everyDaily()
      .filter(isOut)
      .sort((a, b) => (b.publishedAt ?? 0) - (a.publishedAt ?? 0));
  }

  /** The one session that every screen calls today's: the newest, if it came out within a day. */
  function todaysSession(): Lesson | undefined {
    const [newest] = dailySessions();
    return newest && (newest.publishedAt ?? 0) > now() - day ? newest : undefined;
  }

  /** Sessions belong to a day of this machine's calendar, on which they come out at midnight. */
  const sessionOf = (date: string) =>
    dailySessions().find(({ publishedAt = 0 }) => dayOf(publishedAt, machineZone) === date);

  const everyDaily = () =>
    store
      .list<Lesson>('lessons')
      .filter(({ data }) => data.isDailyLesson)
      .map(({ id, data }) => ({ ...data, id }));

  function groupView(id: string, data: Fields): Fields {
    const more: Record<string, unknown> = {};
    if (id === 'daily-sessions') more.itemIds = dailySessions().map((each) => each.id);
    if (typeof data.authorId === 'string') more.authorInfo = author(data.authorId);
    return { ...data, ...(more as Fields), ...inner(data) };
  }

  /** Records that stand inside others are stored as ids. */
  function inner(data: Fields): Fields {
    const { featuredCollection, favoritesLessons } = data as {
      featuredCollection?: string[];
      favoritesLessons?: string[];
    };
    return {
      ...(featuredCollection && { featuredCollection: groups(featuredCollection) as unknown as Fields[] }),
      ...(favoritesLessons && { favoritesLessons: lessons(favoritesLessons) as unknown as Fields[] }),
    };
  }

  const toGroup = ({ id, data }: Entry) => ({ ...groupView(id, data), id }) as unknown as Group;

  /** A group that stands in the catalogue: out, and not withdrawn. */
  function group(id: string): Group | undefined {
    const found = store.entry(`contentGroups/${id}`);
    return found && !found.data.removeFromSale && isOut(found.data as { publishedAt?: number })
      ? toGroup(found)
      : undefined;
  }

  /** Published groups, oldest first. */
  const allGroups = () =>
    store
      .list('contentGroups')
      .filter(({ data }) => !data.removeFromSale && isOut(data as { publishedAt?: number }))
      .map(toGroup)
      .sort((a, b) => a.publishedAt - b.publishedAt);

  const groups = (ids: readonly string[]) => ids.map(group).filter((each) => each !== undefined);

  return {
    now,
    lesson,
    lessons,
    isOut,
    group,
    groups,
    everyDaily,
    dailySessions,
    todaysSession,
    sessionOf,
    author,
    allGroups,
    everyLesson: () => store.list<Lesson>('lessons').map(({ id, data }) => ({ ...data, id })),
    /** Collections that hold the lesson, oldest first: the first one plays. */
    groupsWith: (lessonId: string) =>
      allGroups().filter(({ type, itemIds }) => type === 'collection' && itemIds.includes(lessonId)),
    /** A mentor's collections; the first is his main course, in the application's own order. */
    groupsBy: (authorId: string) =>
      allGroups()
        .filter((each) => each.type === 'collection' && each.authorId === authorId && each.itemIds.length > 0)
        .sort((a, b) => (a.id < b.id ? -1 : 1)),
    /** Mentors whom members may see: named, active, and out within a week. */
    visibleAuthors: () =>
      store
        .list<Author>('authors')
        .filter(
          ({ data }) => data.name && data.isActive !== false && (data.releaseDate ?? 0) <= now() + 7 * day,
        )
        .map(({ id }) => author(id) as Author),
    /** What a reader gets of a stored document. */
    view(path: string, data: Fields): Fields {
      const [collection, id, more] = path.split('/');
      if (more) return data;
      if (collection === 'contentGroups') return groupView(id, data);
      if (collection === 'authors') return authorView(data);
      return collection === 'goals' ? { ...data, ...inner(data) } : data;
    },
  };
}

export type Catalogue = ReturnType<typeof createCatalogue>;
