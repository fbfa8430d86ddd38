import { enterShell } from '@/navigation/navigationRef';
import { storeAnswer } from './storeAnswer';

/**
 * The end of every flow: the member is onboarded and lands in the shell, with no way back into the flow. `mark` is what
 * the flow stores in the profile. If that is refused, the member gets in all the same, and the flow is offered again at
 * the next start.
 */
export async function finishOnboarding(profileId: string | undefined, mark: true | 'true') {
  if (profileId) await storeAnswer(profileId, 'onboardingCompleted', mark);
  enterShell();
}
