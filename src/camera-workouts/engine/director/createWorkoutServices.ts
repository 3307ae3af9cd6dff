import {
  createAnalyticsEventLogger,
  createDeviceCompatibility,
  createDeviceState,
  createExperiencePreconditions,
  createMetricClients,
  createStatumState,
  createTimeouts,
  fileSystem,
  type BaseServices,
  type CaptionsParser,
} from '#camera-workouts/base';
import {
  createAiwCameraManager,
  createAmeManagement,
  createFlowDirectorPublishers,
  createIngestionClient,
  createMockCamExperience,
  createNativeEvents,
  type CaptureServices,
} from '#camera-workouts/capture';
import {
  createAssetCache,
  createAssetDownloader,
  createStoreManagement,
} from '#camera-workouts/content';
import { createTelvoSessionController } from '#camera-workouts/record';
import {
  createAdaptiveWorkoutManager,
  createAudioControl,
  createVideoSequencer,
  createWorkoutActivityMonitor,
  createWorkoutPlayback,
} from '#camera-workouts/trainer';

import { createInterruptHandlers, type InterruptHandlers } from '../interrupts/InterruptHandlers';
import { createExperienceLifecycle, type ExperienceLifecycle } from '../stages/ExperienceLifecycle';
import { createCaptionsParser } from './CaptionsParser';
import { createCatalogAdaptor, type CatalogAdaptor } from './CatalogAdaptor';
import type { WorkoutStart } from './WorkoutStart';

/** All services of one workout. */
export interface WorkoutServices extends CaptureServices {
  catalogAdaptor: CatalogAdaptor;
  captionsParser: CaptionsParser;
  interruptHandlers: InterruptHandlers;
  experienceLifecycle: ExperienceLifecycle;
}

/** The services that the director itself provides to the others. */
type DirectorServices = Pick<
  BaseServices,
  'logger' | 'sessionMetadata' | 'signal' | 'fatalError' | 'onFinishedSubFlow'
>;

export function createBaseServices(given: DirectorServices): BaseServices {
  const followers = {
    ...given,
    fileSystem,
    timeouts: createTimeouts(given),
    statumState: createStatumState(given),
    preconditions: createExperiencePreconditions(given),
    deviceState: createDeviceState(given),
  };
  const reporters = {
    ...followers,
    analyticsEventLogger: createAnalyticsEventLogger(followers),
    metrics: createMetricClients(followers),
  };
  return { ...reporters, deviceCompatibility: createDeviceCompatibility(reporters) };
}

/** Creates the services. Each gets the ones that were created before it. */
export function createWorkoutServices(
  given: DirectorServices,
  workout: WorkoutStart,
): WorkoutServices {
  const base = createBaseServices(given);
  const isInteractive = workout.workoutMode === 'Interactive';

  const files = { ...base, assetDownloader: createAssetDownloader(base) };
  const caches = { ...files, assetsCache: createAssetCache(files) };
  const content = { ...caches, storeManagement: createStoreManagement(caches) };

  const sequencing = {
    ...content,
    audioControl: createAudioControl(content),
    videoSequencer: createVideoSequencer(content),
  };
  const trainer = {
    ...sequencing,
    playback: createWorkoutPlayback(sequencing),
    ...(isInteractive && {
      workoutActivity: createWorkoutActivityMonitor(sequencing),
      adaptiveWorkoutManager: createAdaptiveWorkoutManager(sequencing),
    }),
  };

  const filming = {
    ...trainer,
    telvoSessionController: createTelvoSessionController(trainer),
    publishers: createFlowDirectorPublishers(trainer),
    nativeEvents: createNativeEvents(trainer),
    cameraManager: createAiwCameraManager(trainer),
  };
  const capture = {
    ...filming,
    ingestionClient: createIngestionClient(filming),
    ameManagement: createAmeManagement(filming),
    mockCameraController: createMockCamExperience(filming),
  };

  return {
    ...capture,
    catalogAdaptor: createCatalogAdaptor(capture, workout),
    captionsParser: createCaptionsParser(capture),
    interruptHandlers: createInterruptHandlers(capture),
    experienceLifecycle: createExperienceLifecycle(capture),
  };
}
