import type { Profile } from '@/api/profile/types';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';

const MOST_PROMPTS = 3;
const PAUSE_MS = 30 * DAY_MS;

/** A member is asked three times at most, and never twice within 30 days. */
export function shouldShowAppStoreReviewModal({ appStoreReview }: Pick<Profile, 'appStoreReview'>) {
  const { count = 0, lastPromptAt } = appStoreReview ?? {};
  return count < MOST_PROMPTS && (!lastPromptAt || clock.now() - lastPromptAt.toMillis() >= PAUSE_MS);
}
