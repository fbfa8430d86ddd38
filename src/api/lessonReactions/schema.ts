/*
 * Checks a stored reaction for both ids and a known reaction; `reactionScore` has no rule.
 */
import { REACTIONS } from '@/defines';
import { schemaRules, type RecordSchema } from '@/utils/validation';

export const LessonReactionSchema: RecordSchema = {
  userId: schemaRules.stringRequired,
  lessonId: schemaRules.stringRequired,
  reaction: schemaRules.stringRequiredOneOf(Object.values(REACTIONS)),
};
