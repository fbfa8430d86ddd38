/*
 * Records what was done with a lesson as a score entry. Each call writes to a path with a new id,
 * so the same action done twice leaves two entries, and both count in a sum.
 */
import { written } from '@/api/documents';
import { LESSON_ACTION_SCORES, type LessonAction } from '@/defines';
import { setDocument } from '@/services/documents';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { newId } from '@/utils/newId';

export const LESSON_SCORING_FIRESTORE_COLLECTION = 'lessonScoring';

export type LessonScore = { lessonId: string; userId: string; action: LessonAction; score: number };

/** Recommendations add these scores up. They are only added, never changed. */
export async function addLessonActionScore({
  userId,
  lessonId,
  action,
}: {
  userId?: string;
  lessonId?: string;
  action?: LessonAction;
}) {
  // `userId` isn't demanded: an entry without one is stored under `anonymous`. The action is
  // needed because the score is looked up by it.
  if (!lessonId || !action) return getProjectErrorForCode('genericTryAgain');
  return written('[API] saveLessonActionScore error', () =>
    setDocument(
      `${LESSON_SCORING_FIRESTORE_COLLECTION}/${newId()}`,
      {
        lessonId,
        userId: userId || 'anonymous',
        action,
        score: LESSON_ACTION_SCORES[action],
        createdAt: clock.date(),
      },
      { quiet: true },
    ),
  );
}
