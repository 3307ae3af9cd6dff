export { CountdownView } from './CountdownView';
export { ComputationFailureError, OcclusionError, PhonePlacementError } from './errorSheets';
export { renderLayeredGuidance } from './renderLayeredGuidance';
export { TimeoutError } from './TimeoutError';
