export { CountdownView } from './CountdownView';
export {
  ComputationFailureError,
  OcclusionError,
  PhonePlacementError,
  ResultPendingError,
  ResultRefusedError,
} from './errorSheets';
export { renderLayeredGuidance } from './renderLayeredGuidance';
export { TimeoutError } from './TimeoutError';
