/*
 * Stores and reads a member's reaction to a lesson as one document whose path is made of both ids.
 * Writing and reading share that path, and also the word `reactions`: the write hands it to
 * `written`, the read names it in `of`. Change either in both places.
 */
import { written } from '@/api/documents';
import { reader } from '@/api/reader';
import { REACTION_SCORES, type Reaction } from '@/defines';
import { getDocument, mergeDocument, serverTime } from '@/services/documents';
import { getProjectErrorForCode } from '@/utils/errors';
import { validateRecord } from '@/utils/validation';
import { LessonReactionSchema } from './schema';

export const LESSON_REACTION_FIRESTORE_COLLECTION = 'lessonReactions';

type Whose = { userId?: string; lessonId?: string };
export type LessonReaction = { userId: string; lessonId: string; reaction: Reaction; reactionScore?: number };

// One document for a member and a lesson, so that a new reaction replaces the old one.
const pathOf = ({ userId, lessonId }: Whose) =>
  `${LESSON_REACTION_FIRESTORE_COLLECTION}/${lessonId}_${userId}`;

/** "none" takes a reaction back. */
export async function upsertLessonReaction({ userId, lessonId, reaction }: Whose & { reaction?: Reaction }) {
  // Both ids are part of the path, so a missing one would end up in it as the text `undefined`.
  // "none" is a text like the others and passes.
  if (!userId || !lessonId || !reaction) return getProjectErrorForCode('genericTryAgain');
  return written(
    '[API] upsertLessonReaction error',
    () =>
      mergeDocument(pathOf({ userId, lessonId }), {
        lessonId,
        userId,
        reaction,
        reactionScore: REACTION_SCORES[reaction],
        updatedAt: serverTime(),
      }),
    'reactions',
  );
}

export const getLessonReaction = reader(
  '[API] getLessonReaction error',
  undefined,
  async (whose: { userId: string; lessonId: string }) => {
    const document = await getDocument(pathOf(whose), { keep: true });
    // Undefined stands for no document. A reaction taken back still has its document, with "none"
    // in it.
    if (!document) return undefined;
    validateRecord(LessonReactionSchema, document.data);
    return document.data as LessonReaction;
  },
  { of: ['reactions'] },
);
