/** The whole flow in one file of the browser build: no step waits for its code once the first one is open. */
export { default as Step10AudioLesson } from './Step10AudioLesson';
export { default as Step1WealthJourney } from './Step1WealthJourney';
export { default as Step2WealthIdentity } from './Step2WealthIdentity';
export { default as Step3SocialProof } from './Step3SocialProof';
export { default as Step5InvestmentLevel } from './Step5InvestmentLevel';
export { default as Step5bInvestmentResponse } from './Step5bInvestmentResponse';
export { default as Step6WeeklyWin } from './Step6WeeklyWin';
export { default as Step7Breakthrough } from './Step7Breakthrough';
export { default as Step8BigGoal } from './Step8BigGoal';
export { default as Step9Analysis } from './Step9Analysis';
