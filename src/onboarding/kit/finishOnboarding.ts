import { enterShell } from '@/navigation/navigationRef';
import { storeAnswer } from './storeAnswer';

/**
 * The end of every flow: the member is onboarded and lands in the shell, with no way back into the flow. A mark that
 * was refused keeps nobody out; the flow is offered again at the next start. `mark` is what the flow stores.
 */
export async function finishOnboarding(profileId: string | undefined, mark: true | 'true') {
  if (profileId) await storeAnswer(profileId, 'onboardingCompleted', mark);
  enterShell();
}
