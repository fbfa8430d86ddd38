import { executeCloudFunction, type CloudFunctionResponse } from '@/api';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';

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

type Answer = {
  mentors?: { authorId: string }[];
  courses?: (Omit<MentorSearchCourse, 'imageUrl'> & { imagePath?: string })[];
  lessons?: MentorSearchLesson[];
};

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
    if (isProjectError(answer)) return answer;
    if (!answer?.data) return undefined;
    const { mentors = [], courses = [], lessons = [] }: Answer = answer.data;
    return {
      mentorAuthorIds: mentors.map(({ authorId }) => authorId),
      courses: courses.map(({ id, authorId, title, imagePath }) => ({
        id,
        authorId,
        title: title ?? '',
        imageUrl: imagePath ? parseImageUrlFromImagePath(imagePath) : undefined,
      })),
      lessons,
    };
  },
);
