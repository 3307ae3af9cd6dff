export { applicationTimers, whenAwake } from './applicationTimers';
export { bandSteps, type BandStep } from './band/bandSteps';
export type { SimulatedBand } from './band/createBandControls';
export { syncSteps } from './band/pipeline/syncSteps';
export type { SimulatedBedside } from './bedside/createBedsideControls';
export { changeView } from './changeView';
export { followSimulatedClock } from './followSimulatedClock';
export { installSimulatedPhone } from './installSimulatedPhone';
export type { PermissionGroup } from './modules/permissions';
export { simulatedPhone } from './simulatedPhone';
export type { OnboardingStep } from './startOnboardingAt';
export { moods } from './voice/conversations';

// Only the tests' set-up needs these.
export { hasConnected, saveConnection } from './bridge/runningApplication';
export { fixClockStart } from './modules/clock';
