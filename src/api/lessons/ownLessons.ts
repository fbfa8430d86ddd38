import { getLessonsByIds } from '@/api/lessons';
import { ownRecords } from '@/api/ownRecords';

/** The lessons that the member played, keeps, or took notes on. */
export const getOwnLessons = ownRecords('own-lessons', getLessonsByIds.orError);
