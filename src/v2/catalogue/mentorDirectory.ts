import { getAllAuthors } from '@/api/authors';
import type { Author } from '@/api/authors/types';
import { getContentGroupTotalPlays } from '@/api/catalogueStats';
import { getContentGroupsByAuthorIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { createShared, type SharedAnswer } from '@/hooks/createShared';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** An expert with their main course. */
export type Mentor = {
  authorId: string;
  name: string;
  bio: string;
  imageUrl: string;
  isNew?: boolean;
  isFeatured?: boolean;
  releaseDate?: number;
  categoryId?: string;
  /** Null for a mentor without lessons, nothing while it is not known. */
  courseId?: string | null;
  courseTitle?: string;
  courseDescription?: string;
  coursePillarType?: string;
  courseBulletPoints: string[];
  /** Absent until it is counted. */
  totalPlays?: number;
};

type Directory = {
  mentors: Mentor[];
  hasCourses: boolean;
  /** The plays are on their way. Some may stay unknown. */
  isCounting?: boolean;
};
type Course = Pick<
  Mentor,
  'courseId' | 'courseTitle' | 'courseDescription' | 'coursePillarType' | 'courseBulletPoints' | 'totalPlays'
>;

export const MENTORS_FRESH_MS = 600_000;
const COUNTED_AT_ONCE = 4;
export const ALL_MENTORS = 'all';

const hasItems = (group?: ContentGroup) => !!group?.itemIds?.length;

/** The first group with lessons, else the first. */
export const mainGroupOf = (groups: readonly ContentGroup[]) => groups.find(hasItems) ?? groups[0];

const toMentor = (author: Author, course: Course): Mentor => ({
  authorId: author.id,
  name: author.name,
  bio: author.bio,
  imageUrl: author.customThumbnailImageUrl || author.imageUrl,
  isNew: author.isNew,
  isFeatured: author.isFeatured,
  releaseDate: author.releaseDate,
  categoryId: author.categoryId,
  ...course,
});

/** A few at a time: the figures of a long directory would hold up everybody else's. */
async function countPlays(mentors: readonly Mentor[], mainGroups: ReadonlyMap<string, ContentGroup>) {
  const counts = new Map<string, number | undefined>();
  for (let at = 0; at < mentors.length; at += COUNTED_AT_ONCE)
    await Promise.all(
      mentors.slice(at, at + COUNTED_AT_ONCE).map(async ({ authorId }) => {
        const { itemIds = [] } = mainGroups.get(authorId) ?? {};
        counts.set(authorId, itemIds.length ? await getContentGroupTotalPlays(itemIds) : 0);
      }),
    );
  return (held: Directory): Directory => ({
    ...held,
    isCounting: false,
    mentors: held.mentors.map((mentor) => ({
      ...mentor,
      totalPlays: counts.get(mentor.authorId) ?? mentor.totalPlays,
    })),
  });
}

async function readDirectory(): Promise<SharedAnswer<Directory> | ProjectError> {
  const authors = await getAllAuthors.orError();
  if (isProjectError(authors)) return authors;
  const answer = await getContentGroupsByAuthorIds.orError(authors.map(({ id }) => id));
  const groups = isProjectError(answer) ? [] : answer;
  const held = new Map(mentorDirectory.get(ALL_MENTORS)?.mentors.map((mentor) => [mentor.authorId, mentor]));

  if (!groups.length) {
    // Mentors without a single course are a failed read: what is known of their courses stays.
    const mentors = authors.map((author) =>
      toMentor(author, held.get(author.id) ?? { courseBulletPoints: [] }),
    );
    return { data: { mentors, hasCourses: false } };
  }

  const mainGroups = new Map<string, ContentGroup>();
  for (const { id } of authors) {
    const main = mainGroupOf(groups.filter(({ authorId }) => authorId === id));
    if (main) mainGroups.set(id, main);
  }
  const mentors = authors.map((author) => {
    const main = mainGroups.get(author.id);
    const { title, description, pillarType, bulletPoints = [] } = main ?? {};
    return toMentor(author, {
      courseId: main && hasItems(main) ? main.id : null,
      courseTitle: title ?? undefined,
      courseDescription: description,
      coursePillarType: pillarType,
      courseBulletPoints: bulletPoints.filter((point) => point.trim()),
      totalPlays: held.get(author.id)?.totalPlays,
    });
  });
  return { data: { mentors, hasCourses: true, isCounting: true }, later: [countPlays(mentors, mainGroups)] };
}

export const mentorDirectory = createShared<Directory>({
  read: readDirectory,
  isEmpty: ({ mentors }) => !mentors.length,
  freshFor: ({ hasCourses }) => (hasCourses ? MENTORS_FRESH_MS : 0),
});

/** Every mentor whom members may see. */
export function useRealMentorDirectory() {
  const { data, isLoading, hasFailed, retry } = mentorDirectory.useShared(ALL_MENTORS);
  const { mentors = [], isCounting = false } = data ?? {};
  return { mentors, isCounting, isLoading, hasFailed, retry };
}

/** Newest release first; mentors without a release time last. */
export const byReleaseDateDesc = (one: Pick<Mentor, 'releaseDate'>, other: Pick<Mentor, 'releaseDate'>) =>
  (other.releaseDate ?? -1) - (one.releaseDate ?? -1);
