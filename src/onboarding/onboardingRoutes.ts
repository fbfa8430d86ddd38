/*
 * Lists the routes of sign-in and onboarding as plain data: a name, a component and, for some, a
 * cross-fade. `Login` and `LoginDrawer` are imported directly and are there from the start; the
 * others go through `lazyScreen` with a dynamic import. Each of the three numbered flows loads
 * from one steps module, out of which a small helper picks the screen by its export name.
 */
import type { ComponentType } from 'react';
import type { StackNavigationOptions } from '@react-navigation/stack';

import { lazyScreen } from '@/device/waiting/lazyScreen';
import type { OnboardingParams } from '@/navigation/routes';
import { crossFadeInOnboarding } from '@/navigation/transitions';
import { Login } from '@/onboarding/signIn/Login';
import { LoginDrawer } from '@/onboarding/signIn/LoginDrawer';

export type OnboardingRoute = {
  /**
   * Tied to the navigation types, so a misspelt name doesn't compile. The reverse isn't checked: a
   * name added to `OnboardingParams` also needs its entry in the list below.
   */
  name: keyof OnboardingParams;

  /**
   * `any`, because the screens take different props and one list has to hold them all.
   */
  screen: ComponentType<any>;
  options?: StackNavigationOptions;
};

/**
 * Leaves `options` out, so such a screen adds nothing of its own to the navigator's settings.
 */
const step = (name: keyof OnboardingParams, screen: OnboardingRoute['screen']) => ({ name, screen });
/**
 * The fading screens share one options object, so a change to the transition reaches all of them
 * together.
 */
const fadingStep = (name: keyof OnboardingParams, screen: OnboardingRoute['screen']) => ({
  name,
  screen,
  options: crossFadeInOnboarding,
});

/**
 * The steps are named exports, hence the wrapping into an object with a `default`:
 * `v40('Step6WeeklyWin')` loads the module and yields its `Step6WeeklyWin` as the default. The
 * `typeof import` in the parameter is a type and loads nothing, yet it makes a wrong export name a
 * compile error.
 */
const v40 = (name: keyof typeof import('@/onboarding/v40/steps')) =>
  lazyScreen<any>(async () => ({ default: (await import('@/onboarding/v40/steps'))[name] }));

/**
 * `import()` keeps a module once it has loaded, so later steps of a flow reuse what the first one
 * fetched.
 */
const v30 = (name: keyof typeof import('@/onboarding/v30/steps')) =>
  lazyScreen<any>(async () => ({ default: (await import('@/onboarding/v30/steps'))[name] }));

/**
 * Takes the export's name, which may differ from the route's: `NewOnboardingV35Analysis` shows
 * `OnboardingAnalysis`.
 */
const v35 = (name: keyof typeof import('@/onboarding/v35/steps')) =>
  lazyScreen<any>(async () => ({ default: (await import('@/onboarding/v35/steps'))[name] }));

/** Every screen of sign-in and onboarding. */
export const onboardingRoutes: readonly OnboardingRoute[] = [
  step('Login', Login),
  fadingStep('LoginDrawer', LoginDrawer),
  step(
    'LoginSignup',
    lazyScreen(() => import('@/onboarding/signIn/LoginSignup')),
  ),
  step(
    'LoginExistingAccount',
    lazyScreen(() => import('@/onboarding/signIn/LoginWithEmail')),
  ),
  step(
    'LoginForgotPassword',
    lazyScreen(() => import('@/onboarding/signIn/LoginForgotPassword')),
  ),
  step(
    'LoginSignupConfirm',
    lazyScreen(() => import('@/onboarding/signIn/LoginSignupConfirm')),
  ),
  step(
    'LoginSocial',
    lazyScreen(() => import('@/onboarding/signIn/LoginSocial')),
  ),

  step(
    'OnboardingSteps',
    lazyScreen(() => import('@/onboarding/first/OnboardingSteps')),
  ),
  step(
    'OnboardingCompleted',
    lazyScreen(() => import('@/onboarding/first/OnboardingCompleted')),
  ),
  step(
    'OnboardingNotifications',
    lazyScreen(() => import('@/onboarding/notifications/OnboardingNotifications')),
  ),
  step(
    'OnboardingStartHere',
    lazyScreen(() => import('@/onboarding/first/OnboardingStartHere')),
  ),

  step('NewOnboardingStep1', v30('Step1IdentityGate')),
  step('NewOnboardingStep2', v30('Step2Intent')),
  step('NewOnboardingStep3', v30('Step3ExpertPreview')),
  step('NewOnboardingStep4', v30('Step4NetworkAssignment')),
  step('NewOnboardingStep5', v30('Step5Success')),

  step('NewOnboardingV35Step1', v35('Step1WealthJourney')),
  step('NewOnboardingV35Step2', v35('Step2')),
  step('NewOnboardingV35Step3', v35('Step3')),
  step('NewOnboardingV35Step4', v35('Step4')),
  step('NewOnboardingV35Step5', v35('Step5')),
  step('NewOnboardingV35Step6', v35('Step6')),
  step('NewOnboardingV35Step7', v35('Step7')),
  step('NewOnboardingV35Step7Graph', v35('Step7Graph')),
  step('NewOnboardingV35Step8', v35('Step8')),
  step('NewOnboardingV35Step9', v35('Step9')),
  step('NewOnboardingV35Step10', v35('Step10')),
  step('NewOnboardingV35Analysis', v35('OnboardingAnalysis')),

  fadingStep('NewOnboardingV40Step1', v40('Step1WealthJourney')),
  fadingStep('NewOnboardingV40Step2', v40('Step2WealthIdentity')),
  fadingStep('NewOnboardingV40Step3', v40('Step3SocialProof')),
  fadingStep('NewOnboardingV40Step5', v40('Step5InvestmentLevel')),
  fadingStep('NewOnboardingV40Step5b', v40('Step5bInvestmentResponse')),
  fadingStep('NewOnboardingV40Step6', v40('Step6WeeklyWin')),
  fadingStep('NewOnboardingV40Step7', v40('Step7Breakthrough')),
  fadingStep('NewOnboardingV40Step8', v40('Step8BigGoal')),
  fadingStep('NewOnboardingV40Step9', v40('Step9Analysis')),
  fadingStep('NewOnboardingV40Step10', v40('Step10AudioLesson')),
];
