import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';

// The phone's own models, which find a person before the camera, count repetitions and judge the form.

export type AlgoOrchestratorType =
  | 'PersonDetection'
  /** Finds the person, too. */
  | 'AIExerciseWithFormError';

/** The exercises that the models know. Both sides of one are the same to them. */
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
 * For "PersonDetection": `poseUri`. For "AIExerciseWithFormError" also `repsUri` and `formUris`,
 * the JSON of an object with a model's file for each exercise of the workout. An empty text there is no
 * error: nobody judges that exercise's form. All are files on the phone. With `repEventFreq`, a number,
 * the phone makes up so many repetitions a minute: for developers.
 */
export type AlgoModelParameters = Readonly<Record<string, string>>;

/** `sessionId`, and for an exercise its `exerciseName`, an `AlgoExerciseName`, and its `exerciseId`. */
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
 * Several orchestrations can be active, and one of them runs. A rejection's code is "MODEL_MISSING" or
 * "MODEL_DAMAGED" at the activation, else "NOT_ACTIVE", "RUNNING", "NOT_RUNNING", "UNKNOWN_EXERCISE",
 * "UNKNOWN_SESSION" or the shell's own.
 */
export interface AiwAlgoOrchestrationModule {
  /** Loads the models, and answers with the orchestration's id. */
  activate(type: AlgoOrchestratorType, models: AlgoModelParameters): Promise<string>;
  /**
   * From here on events come, first of all whether somebody is in the picture. While the camera is
   * off, there are none.
   */
  start(orchestrationId: string, parameters: AlgoStartParameters): Promise<void>;
  /** Answers with the id of what this run has left: its results, for the upload, and its metrics. */
  stop(orchestrationId: string, keepsResults: boolean): Promise<string>;
  /**
   * Uploads a run's files, and answers with the size of all in bytes. A file without credentials stays
   * behind. It rejects if none could be sent.
   */
  reportResultsV2(
    orchestrationId: string,
    sessionInfoId: string,
    parameters: AlgoReportParameters,
  ): Promise<{ objectSize: number }>;
  getAlgoMetricsSinceStart(orchestrationId: string, sessionInfoId: string): Promise<AlgoMetrics>;
  /** Forgets a run: nothing can be asked about it any more. */
  releaseSessionInfo(
    orchestrationId: string,
    sessionInfoId: string,
    deletesResults: boolean,
  ): Promise<void>;
  /** Ends the orchestration, also while it runs. */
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
     * JSON of an object with `errorSeverities`: from 0, none, to 3, in the order in which the
     * exercise's model knows its errors. It follows the repetition.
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
