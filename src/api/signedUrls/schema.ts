/*
 * Checks one signed entry: either address may be missing, the expiry may not.
 */
import { schemaRules, type RecordSchema } from '@/utils/validation';

export const SignedUrlSchema: RecordSchema = {
  audioURL: schemaRules.stringOptionalNullable,
  videoURL: schemaRules.stringOptionalNullable,
  expiresAt: schemaRules.numberRequired,
};
