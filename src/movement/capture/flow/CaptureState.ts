import { ExerciseStatus } from '../../base/enums';

/**
 * Sessions and takes are counted: a session is one try at the whole assessment, a take one
 * recording of one exercise. Events of a finished one change nothing.
 */
export interface TakeId {
  session: number;
  take: number;
}

/** Why an assessment was given up. The service gets this reason. */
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
  /** There is no session yet, or the last one is over. */
  | 'none'
  /** The exercises, the credentials and the session are loading. */
  | 'starting'
  | 'running'
  /** All films are uploaded, and the service is being told. */
  | 'ending'
  | 'ended';

/** What keeps the person from being filmed: another application, another page, or a call. */
export type Absence = 'app' | 'page' | 'call';

export interface CaptureState {
  /**
   * The present step. It's also APP_INACTIVE while the network or the service is missing, as nobody
   * is filmed then.
   */
  status: ExerciseStatus;
  session: number;
  sessionPhase: SessionPhase;

  exercisesTotal: number;
  /** The number of filmed exercises, and so the index of the one in progress. */
  exercisesDone: number;
  /** The indexes of uploaded exercises. The next lists contain indexes too. */
  exercisesUploaded: readonly number[];
  /** Exercises that couldn't be uploaded, and aren't tried any more. */
  exercisesLost: readonly number[];
  /** Exercises that were interrupted because the phone wasn't level. */
  exercisesWithLevelerAutopause: readonly number[];
  /** Counts the written pieces of films. If this stops growing, an upload may be stuck. */
  uploadSteps: number;

  take: number;
  /** Whether the camera films the take, or its film isn't complete yet. */
  isFilming: boolean;
  /**
   * Whether the exercise in progress was interrupted. Its guide video then counts down once more.
   */
  isInCaptureTwice: boolean;
  /** How many introductions of the exercise in progress were shown to their end. */
  introductionsSeen: number;

  /** Counts the levellings that had to start over, since the phone has moved at the end. */
  levelling: number;
  isTilted: boolean;
  /**
   * Whether the phone's angle matters. It doesn't once the person is done and may pick up the
   * phone.
   */
  isAngleWatched: boolean;
  /**
   * Whether the person goes on with the phone as it stands. Its angle then doesn't matter for this
   * session.
   */
  isLevelerSkipped: boolean;
  /** Whether this session has passed the pose check. */
  hasPassedPoseCheck: boolean;
  /**
   * Whether the person got help during the pose check. Their pose has then been reported already.
   */
  hasShownHelp: boolean;

  away: readonly Absence[];
  /** Whether there is an incoming call. */
  isRinging: boolean;
  isOnline: boolean;
  /**
   * The step that has failed because of the network or the service. The dialog's "try again"
   * repeats it.
   */
  networkIssue?: FatalReason;
  /** Whether the page is gone, while the films are still being uploaded. */
  isPageGone: boolean;
  /** Whether the capture is over. From then on, nothing happens any more. */
  hasLeft: boolean;
}

/** The state at the beginning of each session. */
export const NEW_SESSION = {
  sessionPhase: 'none',
  exercisesTotal: 0,
  exercisesDone: 0,
  exercisesUploaded: [],
  exercisesLost: [],
  exercisesWithLevelerAutopause: [],
  isFilming: false,
  isInCaptureTwice: false,
  introductionsSeen: 0,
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

/** Whether the person is ready, but the service isn't. */
export const isStarting = ({ status, hasPassedPoseCheck }: CaptureState): boolean =>
  status === ExerciseStatus.POSE_CHECK && hasPassedPoseCheck;
