import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';

// The phone's own models for camera workouts. They find a person, count repetitions and judge the
// form.

export type AlgoOrchestratorType =
  | 'PersonDetection'
  /** Judges an exercise. It also finds the person. */
  | 'AIExerciseWithFormError';

/** The exercises that the models know. They don't distinguish the sides of an exercise. */
export type AlgoExerciseName =
  | 'pushup'
  | 'kneeling_pushup'
  | 't_pushup'
  | 'pushup_with_forward_reach'
  | 'plank_to_down_dog'
  | 'plank_with_ankle_taps'
  | 'alternating_v_up'
  | 'squat_thrust'
  | 'squat'
  | 'sumo_squat'
  | 'jump_squat'
  | 'reverse_lunge'
  | 'reverse_lunge_with_rotation'
  | 'curtsy_lunge'
  | 'good_morning'
  | 'lateral_lunge'
  | 'lateral_lunge_knee_raise'
  | 'single_leg_deadlift'
  | 'power_jacks'
  | 'jumping_jacks';

/**
 * The models' files on the phone. "PersonDetection" needs `poseUri`. "AIExerciseWithFormError" also
 * needs `repsUri` and `formUris`, which is the JSON of an object with a model's file for each
 * exercise of the workout. An empty text there is no error: that exercise's form isn't judged. For
 * developers, `repEventFreq` makes the phone invent this number of repetitions a minute.
 */
export type AlgoModelParameters = Readonly<Record<string, string>>;

/**
 * The parameters of a run: `sessionId`, and for an exercise its `exerciseName`, an
 * `AlgoExerciseName`, and its `exerciseId`.
 */
export type AlgoStartParameters = Readonly<Record<string, string>>;

/**
 * - `files`: what to upload, separated by commas. An exercise has "poseExtractor", "repCount",
 *   "errorDetection", "exerciseOrchestrator" and "autoPause", the search for a person "keypoints" and
 *   "positioningOrchestrator". What stands in them is open, between the shell and who evaluates them:
 *   the application never reads one.
 * - Each file's place and credentials, under its name with "Region", "Bucket", "Key", "AccessKeyId",
 *   "SecretAccessKey" and "SessionToken" behind it: "repCountBucket".
 * - What the files may say of the run: `sessionId`, `workoutMode`, `sessionStartTime`, `sessionType`,
 *   `userType`, `runId` (the exercise's id, or "positioning"), `ingestionInstanceId` (the same for all
 *   that is uploaded of a run), `recordingStartTime`, `recordingEndTime`, `cameraRole` and
 *   `exerciseAlgoName`, both empty for the search. Times are ISO 8601 texts.
 * - `isIngestionEnabled`: "true", or nothing is to be uploaded.
 */
type AlgoReportParameters = Readonly<Record<string, string>>;

/** Times are in milliseconds, rates from 0 to 1, frame rates in frames a second. */
export interface AlgoMetrics {
  orchestratorMetrics: {
    invocationAttempts: number;
    avgLatencyMs: number;
    passThroughRate: number;
    successRate: number;
    avgFrameProcessTime: number;
    timeOverhead: number;
  };
  calculatorMetrics: {
    invocationAttempts: number;
    avgLatencyMs: number;
    maxLatencyMs: number;
    minLatencyMs: number;
    latencySTD: number;
    passThroughRate: number;
    successRate: number;
    avgFrameRate: number;
    minFrameRate: number;
    maxFrameRate: number;
    frameRateSTD: number;
  };
}

/**
 * Runs the models. Several orchestrations can be active, but only one can run. If a call is
 * rejected, the code is "MODEL_MISSING" or "MODEL_DAMAGED" for `activate`, and otherwise
 * "NOT_ACTIVE", "RUNNING", "NOT_RUNNING", "UNKNOWN_EXERCISE", "UNKNOWN_SESSION" or the shell's own.
 */
export interface AiwAlgoOrchestrationModule {
  /** Loads the models, and returns the orchestration's id. */
  activate(type: AlgoOrchestratorType, models: AlgoModelParameters): Promise<string>;
  /**
   * Starts the events. The first one says whether somebody is in the picture. While the camera is
   * off, there are none.
   */
  start(orchestrationId: string, parameters: AlgoStartParameters): Promise<void>;
  /** Stops the events. Returns the id under which this run's results and metrics are kept. */
  stop(orchestrationId: string, keepsResults: boolean): Promise<string>;
  /**
   * Uploads a run's files, and returns their total size in bytes. Files without credentials aren't
   * uploaded. It rejects if none could be sent.
   */
  reportResultsV2(
    orchestrationId: string,
    sessionInfoId: string,
    parameters: AlgoReportParameters,
  ): Promise<{ objectSize: number }>;
  getAlgoMetricsSinceStart(orchestrationId: string, sessionInfoId: string): Promise<AlgoMetrics>;
  /** Deletes a run's results and metrics. */
  releaseSessionInfo(
    orchestrationId: string,
    sessionInfoId: string,
    deletesResults: boolean,
  ): Promise<void>;
  /** Ends the orchestration, even if it's running. */
  dispose(orchestrationId: string): Promise<void>;
  /** For developers: draws what the models see over the camera's picture. Nobody calls it yet. */
  initDebugRenderer(orchestrationId: string): Promise<void>;
}

export const AiwAlgoOrchestration =
  nativeModule<AiwAlgoOrchestrationModule>('AiwAlgoOrchestration');

const AiwOrchestratorResult = v.object({
  type: openText<'PERSON_DETECTION' | 'REP_DETECTION' | 'FORM_ERRORS'>(),
  data: v.object({
    isPersonDetected: ifReadable(v.boolean()),
    isRepDetected: ifReadable(v.boolean()),
    /**
     * The errors of a repetition, which come after it. This is the JSON of an object with
     * `errorSeverities`: numbers from 0, none, to 3, in the order of the errors in the exercise's
     * model.
     */
    formErrors: ifReadable(v.string()),
  }),
});

export interface AiwOrchestratorResult {
  type: OpenText<'PERSON_DETECTION' | 'REP_DETECTION' | 'FORM_ERRORS'>;
  data: v.InferOutput<typeof AiwOrchestratorResult>['data'];
}

export interface AiwAlgoOrchestrationEvents {
  AiwOrchestratorResult: AiwOrchestratorResult;
}

/** What the models of the running orchestration have seen. */
export const onAiwOrchestratorResult = nativeEvent<AiwOrchestratorResult>(
  'AiwAlgoOrchestration',
  'AiwOrchestratorResult',
  AiwOrchestratorResult,
);
