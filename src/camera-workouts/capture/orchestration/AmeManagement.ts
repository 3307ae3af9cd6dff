/*
 * Turns commands drawn from the store into starts and stops of two filmed orchestrations: one
 * finds the person, the other follows the exercises. Each setup method activates its models with
 * prepare and then subscribes to the store, and states and measurements go back there through
 * change. The camera, session id, ingestion client and error handler are shared and come from
 * setup, so it has to run before setupExerciseOrchestrator. As isOver is never reset, each workout
 * needs a new instance.
 */
import {
  storage,
  type BaseServices,
  type FatalErrorHandler,
  type SessionMetadata,
} from '#camera-workouts/base';
import {
  AiwModelKey,
  assetUriOf,
  deleteModels,
  ExerciseTypeIdToFormArvexKey,
} from '#camera-workouts/content';
import { getExerciseCommand, getPoseCommand, type ExerciseCommand } from '#camera-workouts/rules';
import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  getAiwState,
  workoutExerciseTypeIds,
  type HostedAssets,
  type RExerciseState,
} from '#camera-workouts/slice';
import {
  ExerciseTypeIdToExerciseTag,
  Ingestion,
  SetupPrecondition,
  WorkoutPrecondition,
  type WaiPrecondition,
} from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';
import { dispatch } from '#core/store';
import { getErrorCode } from '#platform/utilities';

import type { AiwCameraManager } from '../phone/AiwCameraManager';
import type { Reports } from '../reports';
import type { IngestionClient } from '../uploads/IngestionClient';
import { ALGORITHM_NAMES, getFilmAngle } from './algorithmExercises';
import {
  createCameraAdaptor,
  shouldRecordAndIngestVideoClips,
  type CameraAdaptor,
} from './CameraAdaptor';
import { createDetections } from './detections';
import {
  createFilmedOrchestration,
  type FilmedOrchestration,
  type FilmedOrchestrationParts,
} from './FilmedOrchestration';
import { activateOrchestrator, type Activation } from './Orchestrator';

/** Finds the person, counts repetitions and records clips. The store says when. */
export interface AmeManagement {
  /**
   * Rejects if the models can't be activated. A later failure to start them goes to onError
   * instead.
   */
  setup(
    ingestionClient: IngestionClient,
    sessionMetadata: SessionMetadata,
    poseModels: HostedAssets,
    onError: FatalErrorHandler['onError'],
  ): Promise<void>;
  /** Sets up the orchestrator. The models include the pose model. */
  setupExerciseOrchestrator(models: HostedAssets): Promise<void>;
  /** For developers: inverts what the phone says about whether the person is in position. */
  togglePositioningOverride(): void;
  /** Ends the workout's orchestration. Nothing is started afterwards. */
  onFlowExit(): void;
  /**
   * Includes onFlowExit, and also abandons a run in progress. It doesn't wait for uploads that are
   * still going on.
   */
  dispose(): Promise<void>;
}

interface Services
  extends Reports, Pick<BaseServices, 'fileSystem' | 'statumState' | 'preconditions'> {
  cameraManager: AiwCameraManager;
}

const {
  resetIsPersonInFrame,
  setAlgoMetrics,
  setExerciseOrchestratorState,
  setIsPersonInFrame,
  setPoseOrchestratorState,
} = aiwActionCreators;

/**
 * The models that judge the form of the workout's exercises. Each has the name that the phone uses
 * for it.
 */
function getFormUris(models: HostedAssets): string {
  const { experienceState } = getAiwState();
  // A workout with squats gets an entry "squat" with the URI of its form model. Exercises without
  // a name in the phone's models are left out, and those without a hosted form model get an empty
  // URI. Types that share a tag share one entry.
  const uris: Record<string, string> = {};
  for (const type of workoutExerciseTypeIds(experienceState.workoutMode, experienceState)) {
    const name = ALGORITHM_NAMES[ExerciseTypeIdToExerciseTag[type]];
    if (name) uris[name] = assetUriOf(models, ExerciseTypeIdToFormArvexKey[type] ?? '') ?? '';
  }
  return JSON.stringify(uris);
}

export function createAmeManagement(services: Services): AmeManagement {
  const { logger: log, metrics, analyticsEventLogger, statumState, preconditions } = services;
  const detections = createDetections(services);
  const orchestrations: FilmedOrchestration[] = [];
  let followers: (() => void)[] = [];
  let camera: CameraAdaptor | undefined;
  let ingestionClient: IngestionClient | undefined;
  let sessionId = '';
  let errorHandler: FatalErrorHandler['onError'] | undefined;
  // Set once, by onFlowExit. Asynchronous work checks it when it resumes, as the workout may have
  // ended in the meantime.
  let isOver = false;

  /** Ignores changes that come after the workout, as they would affect the next one. */
  function change(action: DomainAction) {
    if (!isOver) dispatch(action);
  }

  function onStartFailed() {
    // The stage is read at the time of the failure, so the error names the stage that the person
    // has reached by then.
    if (!isOver) errorHandler?.(getAiwState().experienceState.experienceStage, 'MODELS_SETUP');
  }

  /** Creates an orchestration. Undefined if the workout has ended by then. */
  async function prepare(
    precondition: WaiPrecondition,
    hostedModels: HostedAssets,
    activation: Omit<Activation, 'client'>,
    handlers: Pick<FilmedOrchestrationParts, 'setState' | 'onMeasured'>,
  ): Promise<FilmedOrchestration | undefined> {
    // The precondition is resolved only after activation has succeeded and the workout is found to
    // be still on. In the other cases it stays in processing here.
    preconditions.startProcessing(precondition);
    const orchestrator = await activateOrchestrator({
      ...activation,
      client: metrics.client,
    }).catch(async (error: unknown) => {
      // All models are deleted, as the phone doesn't say which one is damaged.
      if (getErrorCode(error) === 'MODEL_DAMAGED') await deleteModels(hostedModels);
      // The deletion ends before the caller learns of the failure, so a new attempt doesn't find
      // the damaged models half removed.
      throw error;
    });
    // The camera is read once, here, and kept for all runs of this orchestration. The session id,
    // in contrast, is read at each start.
    const parts = { ...handlers, orchestrator, camera, logger: log, analyticsEventLogger };
    const orchestration = createFilmedOrchestration({ ...parts, onStartFailed });
    // dispose may already have gone through the list of orchestrations, so one that arrives late
    // has to release its own models.
    if (isOver) {
      await orchestration.retire();
      return undefined;
    }
    orchestrations.push(orchestration);
    preconditions.resolve(precondition);
    return orchestration;
  }

  function startPositioning(orchestration: FilmedOrchestration) {
    log.info(`Start positioning orchestrator, [shouldRecordAndIngestVideo=${!!camera}]`);
    // STARTING is set here because the orchestration itself reports only ACTIVE, STOPPING and
    // NOT_ACTIVE. If the start fails, the state remains STARTING.
    change(setPoseOrchestratorState('STARTING'));
    // A person who was there before an interrupt may have left.
    change(resetIsPersonInFrame());
    ingestionClient?.resetPositioningActivityStartTime();
    // Not awaited, as start catches a failure of the models itself and reports it through
    // onStartFailed.
    void orchestration.start({ sessionId }, Ingestion.POSITIONING_ID);
  }

  function startExercise(orchestration: FilmedOrchestration, exercise: RExerciseState) {
    const { exerciseId, exerciseTag, exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
    const exerciseName = ALGORITHM_NAMES[exerciseTag];
    const filmAngle = getFilmAngle(exerciseTypeId);
    const described = [exerciseTag, exerciseName, exerciseId, filmAngle].join(',');
    log.info(`Start processing exercise events, [${described}]`);
    // The adaptation id goes along only with STARTING. The states that follow come from the
    // orchestration, which doesn't know the exercise.
    change(setExerciseOrchestratorState('STARTING', exercise.adaptationId));
    // NotDefined is the one tag without a name. No model could count such an exercise, so this is
    // reported like a failed start.
    if (!exerciseName) {
      onStartFailed();
      return;
    }
    ingestionClient?.createNewClipMetadataBuilder(exerciseId, exerciseName, filmAngle);
    // The clip is named after the tag, not the model: KneelingPushup runs as "kneeling_pushup",
    // but its clip begins with "kneelingpushup_".
    void orchestration.start({ exerciseName, sessionId, exerciseId }, exerciseTag.toLowerCase());
  }

  function stopExercise(
    orchestration: FilmedOrchestration,
    { exercise, isCutShort }: Extract<ExerciseCommand, { do: 'stop' }>,
  ) {
    // The id is taken from the command before anything is awaited. The upload runs after the state
    // is NOT_ACTIVE, when the next exercise may already have begun.
    const exerciseId = exercise ? catalogExerciseFromExerciseState(exercise).exerciseId : '';
    log.info(`Try to stop exercise orchestrator, [exerciseId=${exerciseId}]`);
    void orchestration.stop((sessionInfoId, orchestrator, clipPath) =>
      ingestionClient?.runExerciseAlgoIngestion(
        sessionInfoId,
        orchestrator,
        exerciseId,
        clipPath,
        isCutShort,
      ),
    );
  }

  // Only cuts the links to the store, so later commands no longer arrive; a run in progress goes
  // on until dispose. A second call finds no followers and does nothing.
  function onFlowExit() {
    isOver = true;
    for (const stopFollowing of followers) stopFollowing();
    followers = [];
  }

  return {
    async setup(client, sessionMetadata, poseModels, onError) {
      log.info(`Setup AME management, [session=${sessionMetadata.sessionId}]`);
      ingestionClient = client;
      ({ sessionId } = sessionMetadata);
      errorHandler = onError;
      // Decided once, before the first prepare. Without a camera, both orchestrations still run
      // their models but record nothing.
      if (await shouldRecordAndIngestVideoClips()) camera = createCameraAdaptor(services);

      const orchestration = await prepare(
        SetupPrecondition.POSE_ORCHESTRATOR_ACTIVATED,
        poseModels,
        {
          type: 'PersonDetection',
          models: { poseUri: assetUriOf(poseModels, AiwModelKey.POSE_MSRA) ?? '' },
          onResult: detections.handlePersonDetectionAlgoEvent,
        },
        { setState: (state) => change(setPoseOrchestratorState(state)) },
      );
      // prepare has already retired the models, and a subscription made now could still send them
      // a start.
      if (!orchestration) return;
      const stopFollowing = statumState.subscribeWith(
        'AmeManagement.PoseOrchestrator',
        getPoseCommand,
        (command) => {
          if (command === 'start') startPositioning(orchestration);
          if (command !== 'stop') return;
          void orchestration.stop((sessionInfoId, orchestrator, clipPath) =>
            ingestionClient?.runPositioningAlgoIngestion(sessionInfoId, orchestrator, clipPath),
          );
        },
      );
      followers.push(stopFollowing);
    },

    async setupExerciseOrchestrator(models) {
      const formUris = getFormUris(models);
      log.info(`Algo name to form model paths: ${formUris}`);
      // A developer setting. At 30, the phone gets repEventFreq "30"; at 0, the spread adds
      // nothing and the key is absent.
      const madeUpPerMinute = await storage.debug.simulatedRepetitions.readOrDefault();
      const orchestration = await prepare(
        WorkoutPrecondition.EXERCISE_ORCHESTRATOR_ACTIVATED,
        models,
        {
          type: 'AIExerciseWithFormError',
          models: {
            poseUri: assetUriOf(models, AiwModelKey.POSE_MSRA) ?? '',
            repsUri: assetUriOf(models, AiwModelKey.REPS_COUNT) ?? '',
            formUris,
            ...(madeUpPerMinute > 0 && { repEventFreq: String(madeUpPerMinute) }),
          },
          onResult: detections.handleExerciseAlgoEvent,
        },
        {
          setState(state) {
            // While the models aren't running, nobody can be out of the frame.
            if (state === 'NOT_ACTIVE') change(setIsPersonInFrame(true));
            // Comes after the frame flag, so that code reacting to NOT_ACTIVE doesn't meet an old
            // "out of frame".
            change(setExerciseOrchestratorState(state));
          },
          // The figures are read after the upload, so they can arrive while the next exercise is
          // running.
          onMeasured: (algoMetrics) => change(setAlgoMetrics(algoMetrics)),
        },
      );
      if (!orchestration) return;
      const stopFollowing = statumState.subscribeWith(
        'AmeManagement.ExerciseOrchestrator',
        getExerciseCommand,
        (command) => {
          if (command?.do === 'start') startExercise(orchestration, command.exercise);
          if (command?.do === 'stop') stopExercise(orchestration, command);
        },
      );
      followers.push(stopFollowing);
    },

    togglePositioningOverride: detections.togglePositioningOverride,
    onFlowExit,
    async dispose() {
      log.info('Disposing AmeManagement');
      onFlowExit();
      // Not awaited, because retire waits for pending uploads before it releases the models, and
      // those may take long.
      for (const orchestration of orchestrations) void orchestration.retire();
      // Deletes the clip being recorded. If a stop has already taken the recording over, this does
      // nothing.
      await camera?.stopVideoRecording(true);
    },
  };
}
