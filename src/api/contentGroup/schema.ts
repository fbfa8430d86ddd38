import { CONTENT_GROUP_TYPES } from '@/defines';
import { schemaRules, type RecordSchema } from '@/utils/validation';

export const ContentGroupSchema: RecordSchema = {
  id: schemaRules.stringRequired,
  title: schemaRules.stringOptionalNullable,
  publishedAt: schemaRules.numberRequired,
  type: schemaRules.stringRequiredOneOf(Object.values(CONTENT_GROUP_TYPES)),
  createdAt: schemaRules.numberRequired,
  updatedAt: schemaRules.numberRequired,
  category: schemaRules.stringOptionalNullable,
  itemIds: schemaRules.arrayRequiredOf(schemaRules.stringRequired),
  // A group withdrawn from the catalogue is never shown.
  removeFromSale: schemaRules.booleanNotTrue,
  specialTitle: schemaRules.stringOptionalNullable,
  forceInfoLabel: schemaRules.stringOptionalNullable,
};

const { text, numberRequired, record } = schemaRules;

/** Members that a group can do without: a broken one is left out of it. */
export const ContentGroupExtrasSchema: RecordSchema = {
  subType: text,
  releaseAt: numberRequired,
  description: text,
  imagePath: text,
  pillarType: text,
  pillarExpertise: text,
  pathGoal: text,
  authorId: text,
  authorInfo: record({}),
  filters: record({}),
  highlightItemId: text,
  totalPlays: numberRequired,
  freeItemIds: schemaRules.arrayRequiredOf(text),
};
