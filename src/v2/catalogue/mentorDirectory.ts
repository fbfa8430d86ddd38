import { change, held } from '@/api/answers';
import { getAllAuthors } from '@/api/authors';
import type { Author } from '@/api/authors/types';
import { getContentGroupTotalPlays } from '@/api/catalogueStats';
import { getContentGroupsByAuthorIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { reader } from '@/api/reader';
import { prefetchPictures } from '@/device/pictures/Picture';
import { useLoad } from '@/hooks/useLoad';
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
  courseImageUrl?: string;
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
  | 'courseId'
  | 'courseTitle'
  | 'courseImageUrl'
  | 'courseDescription'
  | 'coursePillarType'
  | 'courseBulletPoints'
  | 'totalPlays'
>;

export const MENTORS_FRESH_MS = 600_000;
const COUNTED_AT_ONCE = 4;
/** So many portraits are in sight when Mentors opens. */
const IN_SIGHT = 3;

const hasItems = (group?: ContentGroup) => !!group?.itemIds?.length;

/** The first group with lessons, else the first. */
export const mainGroupOf = (groups: readonly ContentGroup[]) => groups.find(hasItems) ?? groups[0];

const portraitOf = (author: Author) => author.customThumbnailImageUrl || author.imageUrl;

const toMentor = (author: Author, course: Course): Mentor => ({
  authorId: author.id,
  name: author.name,
  bio: author.bio,
  imageUrl: portraitOf(author),
  isNew: author.isNew,
  isFeatured: author.isFeatured,
  releaseDate: author.releaseDate,
  categoryId: author.categoryId,
  ...course,
});

/**
 * Counts for a few mentors at a time. Asked for at once, the figures of a long directory would hold up those of other
 * screens.
 */
async function countPlays(mentors: readonly Mentor[], mainGroups: ReadonlyMap<string, ContentGroup>) {
  const counts = new Map<string, number | undefined>();
  for (let at = 0; at < mentors.length; at += COUNTED_AT_ONCE)
    await Promise.all(
      mentors.slice(at, at + COUNTED_AT_ONCE).map(async ({ authorId }) => {
        const { itemIds = [] } = mainGroups.get(authorId) ?? {};
        counts.set(authorId, itemIds.length ? await getContentGroupTotalPlays(itemIds) : 0);
      }),
    );
  change(getMentorDirectory, [], (directory) => ({
    ...directory,
    isCounting: false,
    mentors: directory.mentors.map((mentor) => ({
      ...mentor,
      totalPlays: counts.get(mentor.authorId) ?? mentor.totalPlays,
    })),
  }));
}

async function readDirectory(): Promise<Directory | ProjectError> {
  const authors = await getAllAuthors.orError();
  if (isProjectError(authors)) return authors;
  // The portraits come while the courses are still read.
  void prefetchPictures([...authors].sort(byNewThenReleaseDateDesc).slice(0, IN_SIGHT).map(portraitOf));
  const answer = await getContentGroupsByAuthorIds.orError(authors.map(({ id }) => id));
  const groups = isProjectError(answer) ? [] : answer;
  // If not a single course came, the courses could not be read.
  if (!groups.length)
    return {
      mentors: authors.map((author) => toMentor(author, { courseBulletPoints: [] })),
      hasCourses: false,
    };

  const mainGroups = new Map<string, ContentGroup>();
  for (const { id } of authors) {
    const main = mainGroupOf(groups.filter(({ authorId }) => authorId === id));
    if (main) mainGroups.set(id, main);
  }
  const known = new Map(held(getMentorDirectory)?.mentors.map((mentor) => [mentor.authorId, mentor]));
  const mentors = authors.map((author) => {
    const main = mainGroups.get(author.id);
    const { title, imageUrl, description, pillarType, bulletPoints = [] } = main ?? {};
    return toMentor(author, {
      courseId: main && hasItems(main) ? main.id : null,
      courseTitle: title ?? undefined,
      courseImageUrl: imageUrl,
      courseDescription: description,
      coursePillarType: pillarType,
      courseBulletPoints: bulletPoints.filter((point) => point.trim()),
      totalPlays: known.get(author.id)?.totalPlays,
    });
  });
  void countPlays(mentors, mainGroups);
  return { mentors, hasCourses: true, isCounting: true };
}

export const getMentorDirectory = reader('[MENTORS] The directory failed', undefined, readDirectory, {
  keptFor: MENTORS_FRESH_MS,
  isWhole: ({ mentors, hasCourses }) => mentors.length > 0 && hasCourses,
});

/** Every mentor whom members may see. */
export function useRealMentorDirectory() {
  const { data, state, retry } = useLoad('all', getMentorDirectory);
  const { mentors = [], isCounting = false } = data ?? {};
  return { mentors, isCounting, isLoading: state === 'loading', hasFailed: state === 'failed', retry };
}

type Release = Pick<Mentor, 'isNew' | 'releaseDate'>;

/** Newest release first; mentors without a release time last. */
export const byReleaseDateDesc = (one: Release, other: Release) =>
  (other.releaseDate ?? -1) - (one.releaseDate ?? -1);

export const byNewThenReleaseDateDesc = (one: Release, other: Release) =>
  Number(!!other.isNew) - Number(!!one.isNew) || byReleaseDateDesc(one, other);
