export {
  INITIAL_STATE,
  type CaptureState,
  type FatalReason,
  type SessionPhase,
  type TakeId,
  type TakePhase,
} from './CaptureState';
export type {
  CaptureEvent,
  Change,
  Effect,
  EventData,
  EventType,
  Exit,
  Rule,
  Rules,
} from './vocabulary';
