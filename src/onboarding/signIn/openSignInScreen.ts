import { navigationRef } from '@/navigation/navigationRef';
import type { OnboardingParams } from '@/navigation/routes';

/**
 * Opens a sign-in screen from a dialog. A failed sign-in may have replaced everything that was open by then, the
 * screen that asked included, so the way leads over the root.
 */
export function openSignInScreen<Name extends keyof OnboardingParams>(
  screen: Name,
  params?: OnboardingParams[Name],
) {
  if (navigationRef.isReady()) navigationRef.navigate('Onboarding', { screen, params });
}
