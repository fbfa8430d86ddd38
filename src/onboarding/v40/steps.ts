/** The whole flow in one file of the browser build: no step waits for its code once the first one is open. */
export { default as Step10AudioLesson } from '@/onboarding/v40/Step10AudioLesson';
export { default as Step1WealthJourney } from '@/onboarding/v40/Step1WealthJourney';
export { default as Step2WealthIdentity } from '@/onboarding/v40/Step2WealthIdentity';
export { default as Step3SocialProof } from '@/onboarding/v40/Step3SocialProof';
export { default as Step5InvestmentLevel } from '@/onboarding/v40/Step5InvestmentLevel';
export { default as Step5bInvestmentResponse } from '@/onboarding/v40/Step5bInvestmentResponse';
export { default as Step6WeeklyWin } from '@/onboarding/v40/Step6WeeklyWin';
export { default as Step7Breakthrough } from '@/onboarding/v40/Step7Breakthrough';
export { default as Step8BigGoal } from '@/onboarding/v40/Step8BigGoal';
export { default as Step9Analysis } from '@/onboarding/v40/Step9Analysis';
