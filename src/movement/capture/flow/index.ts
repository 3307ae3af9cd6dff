export { advance } from './advance';
export {
  INITIAL_STATE,
  isStarting,
  type CaptureState,
  type FatalReason,
  type SessionPhase,
} from './CaptureState';
export { timersOf } from './timersOf';
export type { CaptureEvent, Effect, Exit, FailureCause, Milestone } from './vocabulary';
