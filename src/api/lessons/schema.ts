/*
 * Holds the rules for stored lessons in two tiers: what a lesson must meet, and extras that can be
 * taken off it. `poll` stands in both: the lesson's own rule names no members, and the extras
 * check them.
 */
import { schemaRules, ValidationFailure, type RecordSchema, type Rule } from '@/utils/validation';

const { stringRequired, stringOptionalNullable, numberRequired, numberOptionalNullable } = schemaRules;

/**
 * Also applied to the answers of the poll functions, so a change here affects more than lessons.
 */
export const PollSchema: RecordSchema = {
  question: stringOptionalNullable,
  options: schemaRules.arrayRequiredOf(schemaRules.text),
  counts: schemaRules.arrayOptionalNullableOf(numberRequired),
};

/** Members that a lesson can do without: a broken one is left out of it. */
export const LessonExtrasSchema: RecordSchema = {
  poll: schemaRules.record(PollSchema),
  rozadPostId: schemaRules.text,
  authorId: schemaRules.text,
};

/** A lesson has sound, video or both. */
const streamPath: Rule = (value, at, lesson) => {
  // Checks the field itself first; only then are both paths looked at together.
  stringOptionalNullable(value, at, lesson);
  // Both stream fields use this rule. With no audio path and a video path of `v`, both pass; with
  // neither, the lesson fails.
  if (!lesson.audioStreamPath && !lesson.videoStreamPath)
    throw new ValidationFailure(`${at} must be a text that is not empty, or the other stream path`);
};

export const LessonSchema: RecordSchema = {
  id: stringRequired,
  createdAt: numberRequired,
  updatedAt: numberRequired,
  publishedAt: numberOptionalNullable,
  title: stringRequired,
  imagePath: stringOptionalNullable,
  totalLength: numberRequired,
  category: stringOptionalNullable,
  pillarType: stringOptionalNullable,
  pillarExpertise: stringOptionalNullable,
  listenReason: stringOptionalNullable,
  keyTakeaways: schemaRules.arrayOptionalNullableOf(schemaRules.text),
  isDailyLesson: schemaRules.booleanOptionalNullable,
  lrcTranscript: stringOptionalNullable,
  poll: schemaRules.recordNullable({}),
  audioStreamPath: streamPath,
  videoStreamPath: streamPath,
};
