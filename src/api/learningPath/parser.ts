/*
 * Turns an untyped backend answer into a `LearningPath`. The record is checked against the schema
 * first and converted only when it passes; a failed check and a thrown error both end as
 * undefined.
 */
import { log } from '@/utils/log';
import { parseDateFromServer } from '@/utils/parsing';
import { validateRecord } from '@/utils/validation';
import { LearningPathSchema } from './schema';
import type { LearningPath, RawLearningPath } from './types';

/**
 * A `completedAt` of null, undefined or 0 becomes undefined, so 0 isn't taken for a date in 1970.
 */
const processLearningPath = (raw: RawLearningPath): LearningPath => ({
  ...raw,
  finishedCollections: raw.finishedCollections ?? [],
  startDate: parseDateFromServer(raw.startDate),
  endDate: parseDateFromServer(raw.endDate),
  completedAt: raw.completedAt ? new Date(raw.completedAt) : undefined,
});

/** Gives nothing for an invalid path, never an error record. */
export function parseLearningPath(raw: unknown): LearningPath | undefined {
  try {
    return validateRecord(LearningPathSchema, raw) ? processLearningPath(raw as RawLearningPath) : undefined;
  } catch (error) {
    log('[PARSER]', 'parseLearningPath Error parsing Learning Path', error);
    return undefined;
  }
}
