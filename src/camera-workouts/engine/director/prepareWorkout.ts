import {
  aiwMetricsClient,
  initAiwRemoteConfiguration,
  pathFrom,
  populateNeededStatumStates,
  type BaseServices,
  type FatalErrorHandler,
} from '#camera-workouts/base';
import { AiwModelKey, assetUriOf } from '#camera-workouts/content';
import { DirNames } from '#camera-workouts/vocabulary';
import { isAndroid } from '#native';
import { describeError } from '#platform/utilities';

import type { WorkoutServices } from './createWorkoutServices';
import type { WorkoutStart } from './WorkoutStart';

/** Deletes the recordings of a workout during which the application was killed. */
async function removeOldRecordings({ logger, fileSystem }: BaseServices): Promise<void> {
  logger.info('Try to remove previously recorded video');
  const directory = pathFrom(await fileSystem.getDomainCachesDir(), DirNames.CAMERA_RECORDINGS);
  if (await fileSystem.exists(directory)) await fileSystem.unlink(directory);
}

async function fetchModelsAndSetupAme(
  services: WorkoutServices,
  isOver: () => boolean,
  onError: FatalErrorHandler['onError'],
): Promise<void> {
  const { ameManagement, deviceCompatibility, ingestionClient, logger, sessionMetadata } = services;
  const { fetchExerciseModels, fetchPoseModel } = services.storeManagement;

  try {
    const poseModels = await fetchPoseModel();
    if (isOver() || !poseModels) return;
    await ameManagement.setup(ingestionClient, sessionMetadata, poseModels, onError);
    if (isOver()) return;

    if (isAndroid()) {
      const poseModelPath = assetUriOf(poseModels, AiwModelKey.POSE_MSRA);
      await deviceCompatibility.checkCompatibility(poseModelPath);
      if (isOver()) return;
    }

    const exerciseModels = await fetchExerciseModels();
    if (isOver() || !exerciseModels) return;
    await ameManagement.setupExerciseOrchestrator(new Map([...exerciseModels, ...poseModels]));
  } catch (error) {
    if (isOver()) return;
    logger.error(`Failed to init ame management from AI models, [err=${describeError(error)}]`);
    onError('INITIALIZE', 'MODELS_SETUP');
  }
}

/**
 * Prepares everything that is needed before the first stage. Media and models are loaded while the
 * person reads the instructions, and the parts that need them wait for their preconditions. Returns
 * whether the workout is still running.
 */
export async function prepareWorkout(
  services: WorkoutServices,
  workout: WorkoutStart,
  isOver: () => boolean,
): Promise<boolean> {
  const { deviceCompatibility, fatalError, ingestionClient, nativeEvents, storeManagement } =
    services;
  nativeEvents.onSessionStarted();
  aiwMetricsClient
    .successAndTimeDecorateAsync(
      'RemoveVideoRecordsOnAppStart',
      removeOldRecordings,
    )(services)
    .catch((error: unknown) =>
      services.logger.error(`Old recordings stay: ${describeError(error)}`),
    );

  await initAiwRemoteConfiguration();
  if (isOver()) return false;
  storeManagement.initExperienceState(workout.workout);
  await populateNeededStatumStates(services);
  if (isOver()) return false;

  services.preconditions.registerAll();
  void storeManagement.initializeWorkoutAssets();
  await deviceCompatibility.populateStoreWithCurrentCompatibilityStatus();
  if (isOver()) return false;
  if (!isAndroid()) void deviceCompatibility.checkCompatibility();
  void fetchModelsAndSetupAme(services, isOver, fatalError.onError);

  services.publishers.startDefaultPublishers();
  services.interruptHandlers.subscribeAll();
  nativeEvents.subscribeToEvents(fatalError.onError);
  services.telvoSessionController.start(workout.catalogId);
  services.workoutActivity?.startMonitoringActivity();
  services.adaptiveWorkoutManager?.setupAndSubscribeToState((record) =>
    ingestionClient.runExerciseAdaptionIngestion(record),
  );
  return true;
}
