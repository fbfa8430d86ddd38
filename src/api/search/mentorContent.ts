/*
 * Sends a query to a cloud function and rebuilds the answer from records that pass through three
 * readers, set up once when the module loads. Of the mentors just the author ids are kept, courses
 * get an image address in place of a path, and lessons go out as they were read.
 */
import { executeCloudFunction, type CloudFunctionResponse } from '@/api';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { schemaRules } from '@/utils/validation';

export type MentorSearchCourse = { id: string; authorId: string; title: string; imageUrl?: string };

export type MentorSearchLesson = {
  id: string;
  title: string;
  authorId: string;
  courseId: string;
  courseTitle: string;
  isQuestionAndAnswer?: boolean;
};

export type MentorSearchResult = {
  mentorAuthorIds: string[];
  courses: MentorSearchCourse[];
  lessons: MentorSearchLesson[];
};

const { stringRequired, text } = schemaRules;
const readMentors = recordsReader<{ authorId: string }>({ authorId: stringRequired });
/**
 * Reads the path under its own name, since `imageUrl` is made from it later and isn't part of the
 * answer.
 */
const readCourses = recordsReader<Omit<MentorSearchCourse, 'imageUrl'> & { imagePath?: string }>(
  { id: stringRequired, authorId: stringRequired },
  { title: text, imagePath: text },
);
const readLessons = recordsReader<MentorSearchLesson>({
  id: stringRequired,
  title: stringRequired,
  authorId: stringRequired,
  courseId: stringRequired,
  courseTitle: text,
});

/** Mentors, courses and sessions for what a member typed. */
export const searchMentorContent = reader(
  '[API] searchMentorContent error',
  undefined,
  async (query: string): Promise<MentorSearchResult | undefined | ProjectError> => {
    const answer = await executeCloudFunction<CloudFunctionResponse>(
      'searchMentorContent',
      { query },
      'ThirdGen',
    );
    // Has to come before `data` is read, so that an error reaches the caller as an error and not
    // as an answer without data.
    if (isProjectError(answer)) return answer;
    // Undefined, not three empty lists: a missing answer stays distinct from a search without
    // hits.
    if (!answer?.data) return undefined;
    const { mentors, courses, lessons } = answer.data;
    return {
      mentorAuthorIds: readMentors(mentors).map(({ authorId }) => authorId),
      courses: readCourses(courses).map(({ id, authorId, title, imagePath }) => ({
        id,
        authorId,
        title: title ?? '',
        imageUrl: imagePath ? parseImageUrlFromImagePath(imagePath) : undefined,
      })),
      lessons: readLessons(lessons),
    };
  },
);
