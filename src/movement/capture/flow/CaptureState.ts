import { ExerciseStatus } from '../../base/enums';

/**
 * Sessions and takes are counted: a session is one try at the whole assessment, a take one recording of
 * one exercise. Whatever comes of one that is over changes nothing.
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
  | 'failed_prepare_for_recording'
  | 'failed_streaming_simulation_frames'
  | 'failed_play_guide_video'
  | 'failed_start_exercise'
  | 'failed_stop_recording'
  | 'missing_next_exercise'
  | 'missing_exercise_info'
  | 'failed_end_session'
  /** The service couldn't read an exercise. */
  | 'error';

export type SessionPhase =
  /** None yet, or the last one is over. */
  | 'none'
  /** The exercises, the credentials and the session are on their way. */
  | 'starting'
  | 'running'
  /** All is up, and the service is being told. */
  | 'ending'
  | 'ended';

/** What keeps the person from being filmed: another application, another page, or a call. */
export type Absence = 'app' | 'page' | 'call';

export interface CaptureState {
  /** APP_INACTIVE also while network or service is missing: nobody is filmed. */
  status: ExerciseStatus;
  session: number;
  sessionPhase: SessionPhase;

  exercisesTotal: number;
  /** These are filmed: so it's also the index of the exercise in progress. */
  exercisesDone: number;
  /** By their index, as the next ones. */
  exercisesUploaded: readonly number[];
  /** They couldn't be uploaded, and nothing more is tried. */
  exercisesLost: readonly number[];
  /** Levelling has interrupted them. */
  exercisesWithLevelerAutopause: readonly number[];
  /** Counts what is written of the films: while it stands still, an upload may be stuck. */
  uploadSteps: number;

  take: number;
  /** The camera films the take, or its film isn't whole yet. */
  isFilming: boolean;
  /** The exercise in progress was interrupted, and its guide video counts down once more. */
  isInCaptureTwice: boolean;

  /** Counts up when a levelling has to begin anew, as the phone has moved at its end. */
  levelling: number;
  isTilted: boolean;
  /** Unset when the person is done: a phone that is picked up then does no harm. */
  isAngleWatched: boolean;
  /** The person goes on with the phone as it stands: in this session nobody judges its angle. */
  isLevelerSkipped: boolean;
  /** The pose check is behind this session. */
  hasPassedPoseCheck: boolean;
  /** The person was helped during the pose check, so their pose is reported already. */
  hasShownHelp: boolean;

  away: readonly Absence[];
  /** Somebody calls. */
  isRinging: boolean;
  isOnline: boolean;
  /** This has failed for lack of a network, or of the service. The dialog's "try again" takes up there. */
  networkIssue?: FatalReason;
  /** Something has taken the page away, and what is filmed still goes up. */
  isPageGone: boolean;
  /** All is over. From then on nothing happens any more. */
  hasLeft: boolean;
}

/** What each session begins with. */
export const NEW_SESSION = {
  sessionPhase: 'none',
  exercisesTotal: 0,
  exercisesDone: 0,
  exercisesUploaded: [],
  exercisesLost: [],
  exercisesWithLevelerAutopause: [],
  isFilming: false,
  isInCaptureTwice: false,
  isAngleWatched: false,
  isLevelerSkipped: false,
  hasPassedPoseCheck: false,
  hasShownHelp: false,
  networkIssue: undefined,
} satisfies Partial<CaptureState>;

export const INITIAL_STATE: CaptureState = {
  ...NEW_SESSION,
  status: ExerciseStatus.UNINITIALIZED,
  session: 1,
  take: 1,
  uploadSteps: 0,
  levelling: 0,
  isTilted: false,
  away: [],
  isRinging: false,
  isOnline: true,
  isPageGone: false,
  hasLeft: false,
};

export const isLastExercise = ({ exercisesDone, exercisesTotal }: CaptureState): boolean =>
  exercisesDone + 1 === exercisesTotal;

/** The person is ready, and the service isn't yet. */
export const isStarting = ({ status, hasPassedPoseCheck }: CaptureState): boolean =>
  status === ExerciseStatus.POSE_CHECK && hasPassedPoseCheck;
