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
 * the JSON of an object with a model's file for each exercise whose form is judged. All are files
 * on the phone. With `repEventFreq`, a number, the phone makes up so many repetitions a minute: for
 * developers.
 */
export type AlgoModelParameters = Readonly<Record<string, string>>;

/** `sessionId`, and for an exercise its `exerciseName`, an `AlgoExerciseName`, and its `exerciseId`. */
export type AlgoStartParameters = Readonly<Record<string, string>>;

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
   * Uploads the results that `files` names, separated by commas, and answers with their size in
   * bytes. The parameters hold the credentials of each under its name with "Region", "Bucket",
   * "Key", "AccessKeyId", "SecretAccessKey" and "SessionToken" behind it. Without credentials one
   * stays behind, and it rejects if none could be sent.
   */
  reportResultsV2(
    orchestrationId: string,
    sessionInfoId: string,
    parameters: Readonly<Record<string, string>>,
  ): Promise<{ objectSize: number }>;
  getAlgoMetricsSinceStart(orchestrationId: string, sessionInfoId: string): Promise<AlgoMetrics>;
  /** Nothing can be asked about that run any more. */
  releaseSessionInfo(
    orchestrationId: string,
    sessionInfoId: string,
    deletesResults: boolean,
  ): Promise<void>;
  /** Ends it, also while it runs. */
  dispose(orchestrationId: string): Promise<void>;
  /** For developers: draws what the models see over the camera's picture. */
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

/** Of the orchestration that runs. */
export const onAiwOrchestratorResult = nativeEvent<AiwOrchestratorResult>(
  'AiwAlgoOrchestration',
  'AiwOrchestratorResult',
  AiwOrchestratorResult,
);
