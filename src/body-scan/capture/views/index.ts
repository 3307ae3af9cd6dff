export { CountdownView } from './CountdownView';
export {
  ComputationFailureError,
  OcclusionError,
  PhonePlacementError,
  ResultPendingError,
} from './errorSheets';
export { renderLayeredGuidance } from './renderLayeredGuidance';
export { TimeoutError } from './TimeoutError';
