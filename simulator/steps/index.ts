export { simulatedSteps } from './simulatedSteps';
export { ANY_STEP } from './stepPattern';
export type { StopMoment } from './stops';
export { MAX_LISTED_STEPS, StepFailedError, takeStep } from './takeStep';
