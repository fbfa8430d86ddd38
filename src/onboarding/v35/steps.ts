/** The whole flow in one file of the browser build: no step waits for its code once the first one is open. */
export { default as OnboardingAnalysis } from './OnboardingAnalysis';
export { default as Step1WealthJourney } from './Step1WealthJourney';
export { default as Step2 } from './Step2';
export { default as Step3 } from './Step3';
export { default as Step4 } from './Step4';
export { default as Step5 } from './Step5';
export { default as Step6 } from './Step6';
export { default as Step7 } from './Step7';
export { default as Step7Graph } from './Step7Graph';
export { default as Step8 } from './Step8';
export { default as Step9 } from './Step9';
export { default as Step10 } from './Step10';
