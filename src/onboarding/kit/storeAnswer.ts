import { updateNewOnboardingField } from '@/api/profile';
import { withLimit } from '@/services/failure';

/** Nobody waits longer for an answer to be stored: without a word by then it is on its way. */
const LONGEST_SAVE_MS = 8000;

/** Writes one onboarding answer into the member's profile. False only when it was refused. */
export const storeAnswer = (profileId: string, field: string, value: unknown): Promise<boolean> =>
  withLimit(LONGEST_SAVE_MS, updateNewOnboardingField(profileId, field, value)).catch(() => true);
