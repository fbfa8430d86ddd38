/*
 * Reshapes mentors, boards and begun courses from the API into the models that cards draw, so that
 * they fit the same lookups as the sample entries. Finished lessons and member counts are handed
 * in, and nothing is fetched here. A board becomes a group with a roster, and a roster entry can
 * later become a mentor card of its own. Picture addresses travel in `yt`, where the lookups take
 * an address as well as a video id.
 */
import type { ContinueWatchingItem, MentorBoard, MentorBoardMember } from '@/api/catalogueStats/types';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import type { MentorCardModel } from '@/contexts/ShellContext';
import { counted } from '@/utils/counted';
import { formatCount, formatPlays } from '@/v2/lib/formatCount';
import { colorForPillarType, PILLAR_COLORS } from '@/v2/theme/pillarColors';
import type { MentorCourse } from './mentorCourses';
import type { Mentor } from './mentorDirectory';
import { initialsFor, type BoardMember } from './mentorLookups';
import type { BoardGroupModel, BoardRosterEntry, ContinueWatchingCardModel } from './types';
import { boardLessonIds } from './useRealMentorBoards';

const CATEGORY = 'Business';

/**
 * What the course says wins over the mentor's own record. Texts fall back with ||, so an empty one
 * is skipped, while plays use ??, so a course with 0 plays keeps its 0.
 */
export function realMentorToMock(mentor: Mentor, course?: MentorCourse): MentorCardModel {
  const { imageUrl, description, title } = course?.contentGroup ?? {};
  const totalPlays = course?.totalPlays ?? mentor.totalPlays;
  return {
    yt: imageUrl || mentor.imageUrl,
    name: mentor.name,
    caption: description || mentor.courseDescription || mentor.bio,
    cat: CATEGORY,
    badge: mentor.isNew ? 'New Mentor' : undefined,
    views: formatPlays(totalPlays),
    authorId: mentor.authorId,
    courseId: course?.contentGroup.id ?? mentor.courseId,
    courseTitle: title || mentor.courseTitle,
    coursePicture:
      mentor.courseId === undefined ? undefined : mentor.courseImageUrl || mentor.imageUrl || undefined,
    categoryId: mentor.categoryId,
    totalPlays,
  };
}

/**
 * With lessons a, b and c, of which a and c are finished, `finishedCount` is 2 and `nextLessonId`
 * is b. Once all are finished it is a again, and a course without lessons has none.
 */
function toRosterEntry(member: MentorBoardMember, finished: ReadonlySet<string>): BoardRosterEntry {
  const { courseItemIds: lessonIds, coursePillarType } = member;
  return {
    name: member.name,
    photo: member.imageUrl,
    mono: initialsFor(member.name),
    ring: coursePillarType && PILLAR_COLORS[colorForPillarType(coursePillarType)].c,
    why: member.courseDescription,
    learnFrom: member.learnFromMentor?.trim() || undefined,
    out: member.title || member.courseTitle,
    course: member.courseTitle,
    realAuthorId: member.authorId,
    courseContentGroupId: member.courseContentGroupId,
    lessonCount: member.courseItemCount,
    finishedCount: lessonIds.filter((id) => finished.has(id)).length,
    nextLessonId: lessonIds.find((id) => !finished.has(id)) ?? lessonIds[0],
  };
}

/**
 * `total` counts members but `done` counts lessons, so the two make no ratio. A `memberCount` of 0
 * is still formatted; a missing one leaves `opened` empty.
 */
export function realBoardToMockGroup(
  board: MentorBoard,
  finishedLessonIds: readonly string[] = [],
  memberCount?: number,
): BoardGroupModel {
  const finished = new Set(finishedLessonIds);
  return {
    id: board.id,
    title: board.title,
    sub: board.subtitle,
    total: board.members.length,
    opened: typeof memberCount === 'number' ? formatCount(memberCount) : '',
    done: boardLessonIds(board).filter((id) => finished.has(id)).length,
    desc: board.description,
    goalT: 'Complete the path and build your scale plan',
    goalD: "You'll leave with the systems to grow the business hands-off, without burning out.",
    roster: board.members.map((member) => toRosterEntry(member, finished)),
  };
}

/** Nothing for an entry that names no mentor of the catalogue. */
export function realBoardMemberToMock(entry: BoardMember): MentorCardModel | undefined {
  // Sample members taken from the tables carry just a name and a video id, so they end here.
  if (!entry.realAuthorId) return undefined;
  return {
    yt: entry.photo ?? '',
    name: entry.name,
    caption: entry.why ?? '',
    cat: CATEGORY,
    views: '—',
    authorId: entry.realAuthorId,
  };
}

/**
 * `whole` must be above 0, which both calls check first.
 */
const percent = (part: number, whole: number) => Math.round((part / whole) * 100);

function courseProgress(
  { completed, progress, totalLength, lessonsLeft }: ContinueWatchingItem,
  all: number,
) {
  if (completed) return 100;
  // Whole lessons count before the position within one: 8 lessons with 6 left give 25. Without
  // that count, 90 played out of 360 gives 25 as well.
  if (all > 0 && lessonsLeft !== undefined) return percent(all - lessonsLeft, all);
  return totalLength > 0 ? percent(progress, totalLength) : 0;
}

export function realContinueWatchingToMock(item: ContinueWatchingItem): ContinueWatchingCardModel {
  const { contentGroup, lesson, lessonId } = item;
  const itemIds = contentGroup.itemIds ?? [];
  const all = item.totalLessons ?? itemIds.length;
  // Without a count, one lesson is taken as done, but at least one stays: 5 lessons leave 4, and
  // both 1 and 0 leave 1.
  const left = item.lessonsLeft ?? Math.max(1, all - 1);
  // -1 means that no number is shown, be it for a question-and-answer lesson or for one that the
  // collection does not list.
  const place = lesson?.isQuestionAndAnswer ? -1 : itemIds.indexOf(lessonId);
  return {
    mentorIndex: -1,
    pct: courseProgress(item, all),
    lessonsLeft: item.completed ? counted(all, 'lesson') : `${counted(left, 'lesson')} left`,
    completed: !!item.completed,
    realMentor: {
      yt: contentGroup.imageUrl || parseImageUrlFromImagePath(contentGroup.imagePath) || '',
      name: contentGroup.authorInfo?.name || (contentGroup.title ?? ''),
      caption: contentGroup.description ?? '',
      cat: CATEGORY,
      views: '—',
      authorId: contentGroup.authorId,
    },
    realContentGroupId: item.contentGroupId,
    realLessonId: lessonId,
    realLesson: lesson,
    realLessonNumber: place < 0 ? undefined : place + 1,
  };
}
