import { ExerciseStatus } from '../../common/enums';

/**
 * An assessment's session counts up with each begin, and its takes with each recording. Whatever
 * comes of an older one changes nothing.
 */
export interface TakeId {
  session: number;
  take: number;
}

/** Why an assessment was given up. The service is told so. */
export type FatalReason =
  | 'failed_load_exercise_group'
  | 'failed_start_session'
  | 'missing_camera'
  | 'missing_session_id'
  | 'failed_prepare_for_recording'
  | 'failed_streaming_simulation_frames'
  | 'failed_start_exercise'
  | 'failed_start_upload'
  | 'failed_stop_recording'
  | 'missing_next_exercise'
  | 'missing_exercise_info'
  /** The service couldn't read an exercise. */
  | 'error';

export type SessionPhase =
  /** None, or the last one is over. */
  | 'none'
  /** The exercises, the credentials and the session are on their way. */
  | 'starting'
  | 'running'
  /** All is up, and the service is being told. */
  | 'ending'
  | 'ended';

export type TakePhase =
  /** The guide video plays, and the person isn't filmed yet. */
  | 'guiding'
  | 'recording'
  /** The guide video is over, and the film isn't whole yet. */
  | 'stopping';

export interface CaptureState {
  status: ExerciseStatus;
  session: number;
  sessionPhase: SessionPhase;
  /** From the service. */
  sessionId?: string;

  exercisesTotal: number;
  /** These are filmed: so it's also the index of the exercise in progress. */
  exercisesDone: number;
  exercisesUploaded: number;
  take: number;
  takePhase?: TakePhase;
  /** The exercise in progress was interrupted, and its guide video counts down once more. */
  isInCaptureTwice: boolean;

  /** The pose check is behind this session. */
  hasPassedPoseCheck: boolean;
  /** The person was helped during the pose check, so their pose is reported already. */
  hasShownHelp: boolean;
  /** The person goes on with the phone as it stands: in this session nobody judges its angle. */
  isLevelerSkipped: boolean;
  /** The exercises that a toppled phone has interrupted. */
  exercisesWithLevelerAutopause: readonly number[];

  call: 'none' | 'ringing' | 'connected';
  /** The application is in front, and no other page lies over this one. */
  isInFront: boolean;
  /** Something failed for lack of a network. The dialog's "try again" takes up there. */
  networkIssue?: FatalReason;
  /** The page is closed, or about to be. From then on nothing happens any more. */
  hasLeft: boolean;
}

export const INITIAL_STATE: CaptureState = {
  status: ExerciseStatus.UNINITIALIZED,
  session: 0,
  sessionPhase: 'none',
  exercisesTotal: 0,
  exercisesDone: 0,
  exercisesUploaded: 0,
  take: 0,
  isInCaptureTwice: false,
  hasPassedPoseCheck: false,
  hasShownHelp: false,
  isLevelerSkipped: false,
  exercisesWithLevelerAutopause: [],
  call: 'none',
  isInFront: true,
  hasLeft: false,
};
