/*
 * Cleans a raw author record member by member, so that one broken text or release time is dropped
 * without losing the whole author.
 */
import { schemaRules, withoutBroken, type RecordSchema } from '@/utils/validation';
import type { AuthorInfo } from './types';

const { text, numberRequired } = schemaRules;

const AuthorSchema: RecordSchema = {
  name: text,
  bio: text,
  description: text,
  imagePath: text,
  customThumbnailImagePath: text,
  imageUrl: text,
  customThumbnailImageUrl: text,
  releaseDate: numberRequired,
  categoryId: text,
};

export const parseAuthorInfo = (raw: object): AuthorInfo => withoutBroken(AuthorSchema, raw);
