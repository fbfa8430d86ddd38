/** The whole flow in one file of the browser build: no step waits for its code once the first one is open. */
export { default as Step1IdentityGate } from './Step1IdentityGate';
export { default as Step2Intent } from './Step2Intent';
export { default as Step3ExpertPreview } from './Step3ExpertPreview';
export { default as Step4NetworkAssignment } from './Step4NetworkAssignment';
export { default as Step5Success } from './Step5Success';
