export { followSimulatedClock } from './followSimulatedClock';
export { installSimulatedPhone } from './installSimulatedPhone';
export type { SignInAnswer } from './modules/signInPage';
export { simulatedPhone } from './simulatedPhone';

// For the tests' set-up.
export { saveConnection } from './bridge/runningApplication';
export { fixClockStart } from './modules/clock';
