/*
 * Turns the backend's lists of mentor boards and begun courses into typed records. Each list first
 * passes a reader built from rules, then gaps are filled with defaults, image paths become URLs
 * and nested data is parsed by its own parser. Nested members and groups have no rule in the outer
 * readers, so they are checked in the second step.
 */
import { parseContentGroup } from '@/api/contentGroup/parser';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { isProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { schemaRules, textsOf } from '@/utils/validation';
import type { ContinueWatchingItem, MentorBoard, MentorBoardMember } from './types';

const { stringRequired, numberRequired, booleanRequired, text } = schemaRules;

/**
 * The three image paths exist in the raw record only; toMember takes them out and puts URLs in
 * their place.
 */
type RawMember = Partial<MentorBoardMember> & {
  name: string;
  imagePath?: string;
  customThumbnailImagePath?: string;
  courseImagePath?: string;
};

const readMembers = recordsReader<RawMember>(
  { name: stringRequired },
  {
    authorId: text,
    title: text,
    courseContentGroupId: text,
    courseTitle: text,
    courseDescription: text,
    courseItemCount: numberRequired,
    learnFromMentor: text,
    coursePillarType: text,
    imagePath: text,
    customThumbnailImagePath: text,
    courseImagePath: text,
  },
);

/**
 * The order of the spread matters: defaults stand before the member so that its own values win,
 * and derived members stand after it so that they win. Two course ids without a courseItemCount
 * give 2, but a stored count of 5 stays 5. An empty thumbnail path falls back to imagePath.
 */
function toMember({ imagePath, customThumbnailImagePath, courseImagePath, ...member }: RawMember) {
  const courseItemIds = textsOf(member.courseItemIds);
  return {
    authorId: '',
    title: '',
    courseContentGroupId: '',
    courseTitle: '',
    courseDescription: '',
    courseItemCount: courseItemIds.length,
    ...member,
    imageUrl: parseImageUrlFromImagePath(customThumbnailImagePath || imagePath),
    courseImageUrl: parseImageUrlFromImagePath(courseImagePath),
    courseItemIds,
  };
}

const readBoards = recordsReader<Partial<MentorBoard> & Pick<MentorBoard, 'id' | 'title'>>(
  { id: stringRequired, title: stringRequired },
  { subtitle: text, description: text },
);

/** A board may come without members. */
export const parseMentorBoards = (list: unknown): MentorBoard[] =>
  readBoards(list).map((board) => ({
    subtitle: '',
    description: '',
    ...board,
    members: readMembers(board.members).map(toMember),
  }));

/**
 * The group, progress and totalLength are not covered by these rules; parseContinueWatching sees
 * to them.
 */
const readBegun = recordsReader<ContinueWatchingItem>(
  { contentGroupId: stringRequired, lessonId: stringRequired },
  { completed: booleanRequired, lessonsLeft: numberRequired, totalLessons: numberRequired },
);
const numberOf = (value: unknown) => (typeof value === 'number' ? value : 0);

/** One whose group is invalid is left out. */
export const parseContinueWatching = (list: unknown): ContinueWatchingItem[] =>
  readBegun(list).flatMap((item) => {
    const contentGroup = parseContentGroup(item.contentGroup);
    if (isProjectError(contentGroup)) return [];
    // A value that is no number becomes 0: progress '30' with totalLength 600 gives 0 and 600.
    const [progress, totalLength] = [item.progress, item.totalLength].map(numberOf);
    return [{ ...item, progress, totalLength, contentGroup }];
  });
