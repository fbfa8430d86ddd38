/*
 * Checks which screen the onboarding opens with, from no start at all to saved steps that are
 * present, removed or foreign to the known flows.
 */
import { firstRoute } from './firstRoute';

/**
 * `NewOnboardingStep9` is absent here, which is what sends that case to the start of its flow,
 * while `NewOnboardingV35Step6` is listed and returned as it is.
 */
const routes = ['Login', 'NewOnboardingV40Step1', 'NewOnboardingV35Step6', 'NewOnboardingStep1'] as const;
const entry = () => 'NewOnboardingV40Step1' as const;

it.each([
  ['nobody signed in', undefined, 'Login'],
  ['a sign-out', { screen: 'Login', shouldOnboard: true }, 'Login'],
  ['a member who is done', { shouldOnboard: false, currentStep: 'NewOnboardingV35Step6' }, 'Login'],
  ['a new member', { shouldOnboard: true }, 'NewOnboardingV40Step1'],
  [
    'a step of another flow than today’s',
    { shouldOnboard: true, currentStep: 'NewOnboardingV35Step6' },
    'NewOnboardingV35Step6',
  ],
  [
    'a step that was taken out',
    { shouldOnboard: true, currentStep: 'NewOnboardingStep9' },
    'NewOnboardingStep1',
  ],
  ['a step of no flow', { shouldOnboard: true, currentStep: 'OnboardingSteps' }, 'NewOnboardingV40Step1'],
] as const)('starts right for %s', (_, start, expected) => {
  expect(firstRoute(start, entry, routes)).toBe(expected);
});
