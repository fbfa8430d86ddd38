import type { OnboardingEntryScreen } from '@/contexts/RemoteConfigContext';
import type { OnboardingParams, OnboardingStart } from '@/navigation/routes';

type RouteName = keyof OnboardingParams;

const flowStarts = [
  ['NewOnboardingV40', 'NewOnboardingV40Step1'],
  ['NewOnboardingV35', 'NewOnboardingV35Step1'],
  ['NewOnboarding', 'NewOnboardingStep1'],
] as const;

/** The saved step of a flow. A step that this release no longer has leads to the start of its flow. */
function savedRoute(step: string | undefined, routes: readonly RouteName[]): RouteName | undefined {
  const flow = flowStarts.find(([prefix]) => step?.startsWith(prefix));
  return flow && (routes.find((name) => name === step) ?? flow[1]);
}

/** The screen that the onboarding navigator opens with. */
export function firstRoute(
  start: (OnboardingStart & { screen?: RouteName; initial?: boolean }) | undefined,
  entryScreenFor: (profileVersion?: string) => OnboardingEntryScreen,
  routes: readonly RouteName[],
): RouteName {
  // With `initial: false` React Navigation opens the screen above the first one, which is chosen below.
  if (start?.screen && start.initial !== false) return start.screen;
  if (!start?.shouldOnboard) return 'Login';
  return savedRoute(start.currentStep, routes) ?? entryScreenFor(start.shouldOnboardValue);
}
