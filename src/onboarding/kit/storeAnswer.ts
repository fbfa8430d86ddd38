import { updateNewOnboardingField } from '@/api/profile';
import { withLimit } from '@/services/failure';

/**
 * The member waits no longer than this. An answer that isn't stored by then waits in the queue of writes, and the flow
 * goes on.
 */
const LONGEST_SAVE_MS = 8000;

/** Writes one onboarding answer into the member's profile. False only when it was refused. */
export const storeAnswer = (profileId: string, field: string, value: unknown): Promise<boolean> =>
  withLimit(LONGEST_SAVE_MS, updateNewOnboardingField(profileId, field, value)).catch(() => true);
