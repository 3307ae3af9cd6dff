import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import {
  aiwMetricsClient,
  apisContext,
  domainState,
  getUserCohortixs,
  setUserAsReturnUser,
  showErrorToast,
  type ErrorCodes,
  type FatalErrorHandler,
  type FinishedSubFlowStatus,
  type SessionMetadata,
  type SubFlow,
} from '#camera-workouts/base';
import {
  aiwActionCreators,
  countExercisesAndRepsOf,
  getAiwState,
  workoutWasRepsEngaged,
} from '#camera-workouts/slice';
import { aiwLocalization, type AiwStringKey } from '#camera-workouts/strings';
import {
  AiwLogger,
  DomainStats,
  ExperienceStage,
  InterruptType,
  LogTag,
  rememberWorkoutOwner,
  type WorkoutCompletionResult,
} from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { AiwCloudStorageV2 } from '#native';
import { describeError, executeWithTimeout, ONE_SECOND_MS } from '#platform/utilities';
import { describeFailure } from '#ui/strings';

import { createWorkoutServices, type WorkoutServices } from './createWorkoutServices';
import { prepareWorkout } from './prepareWorkout';
import type { WorkoutStart } from './WorkoutStart';

/** A workout, from its start until it has returned its result. */
export interface WorkoutRun {
  readonly services: WorkoutServices;
  finishedSubFlow(subFlow: SubFlow, status?: FinishedSubFlowStatus): void;
  /**
   * Ends the workout. Only the first call's reason counts, but every call resolves when everything
   * is over.
   */
  exit(status: FinishedSubFlowStatus): Promise<void>;
}

/** The texts for errors that have no text of their own. */
const ERROR_TEXTS: Partial<Record<ErrorCodes, AiwStringKey>> = {
  MODELS_SETUP: 'ERROR_GENERAL',
  UNEXPECTED_STATE_FINISH_SUBFLOW: 'ERROR_GENERAL',
  PHONE_POSITIONING_IDLE: 'ERROR_IDLE',
  FILM_PLAYBACK: 'ERROR_FILM',
  INGRESS: 'ERROR_CONTENT',
};

/** The limit for each step at the end, so that the next one can begin. */
const STEP_TIME_LIMIT = 15 * ONE_SECOND_MS;

const getExperience = () => getAiwState().experienceState;

function generateSessionMetadata({
  workoutMode,
  catalogId,
  workout,
}: WorkoutStart): SessionMetadata {
  const workoutTitle = workout.workoutProperties.title;
  const sessionStartTime = DateTime.now();
  return { sessionId: uuid(), workoutMode, catalogId, workoutTitle, sessionStartTime };
}

function logStart({ sessionMetadata, metrics, analyticsEventLogger: analytics }: WorkoutServices) {
  const { sessionId, workoutMode, catalogId, workoutTitle } = sessionMetadata;
  metrics.client.recordCount('experienceStarted');
  metrics.device.startMeasuringBatteryConsumption();
  analytics.status.logWorkoutMode(workoutMode);
  analytics.logWorkflow('EXPERIENCE', sessionId, 'START', catalogId, workoutTitle);
  analytics.logWorkflow('INITIALIZE', sessionId, 'START');
}

function logPrepared({ sessionMetadata, analyticsEventLogger: analytics }: WorkoutServices) {
  analytics.logWorkflow('INITIALIZE', sessionMetadata.sessionId, 'END');
  // The workout doesn't wait for the experiments. Loading them never rejects.
  void getUserCohortixs().then(analytics.logAiwCohortixs);
  analytics.logDeviceModel();
  analytics.status.logFtueStatus();
  const { repetitions } = countExercisesAndRepsOf(getExperience());
  analytics.status.logWorkoutStatus('RequiredReps', repetitions);

  if (sessionMetadata.workoutMode !== 'CheckIn') return;
  const { workoutGoal, workoutLevel, workoutWeek } = getExperience().checkInState;
  const pageId = 'CheckInWorkoutInfo';
  analytics.logImpression(pageId, 'Workout_Goal', workoutGoal);
  analytics.logImpression(pageId, 'Workout_Level', workoutLevel);
  analytics.logImpression(pageId, 'Workout_Week', String(workoutWeek));
}

function logEnd(services: WorkoutServices, status: FinishedSubFlowStatus, isEngaged: boolean) {
  const { client, assets } = services.metrics;
  services.experienceLifecycle.recordAnalyticsOnExperienceEnd(isEngaged);
  if (status === 'EXIT') client.recordCount('exitPressed');
  if (status === 'ERROR') client.recordFailure('experienceExited');
  else client.recordSuccess('experienceExited');
  if (status === 'COMPLETED') assets.recordEndOfSessionMetrics();
}

/**
 * Returns the result. This also works without a network, as the page that started the workout keeps
 * the result until its service has it.
 */
function handBack(
  services: WorkoutServices,
  isDone: boolean,
  result: Pick<WorkoutCompletionResult, 'owner' | 'whenWritten'>,
): void {
  const { catalogAdaptor, logger, sessionMetadata, telvoSessionController } = services;
  if (!isDone) {
    logger.info('Cancelling workout as not enough reps were done');
    catalogAdaptor.cancelWorkout();
    return;
  }
  if (result.owner.isThere()) void setUserAsReturnUser();
  const sessionId = telvoSessionController.getSessionId();
  const movements = telvoSessionController.getWorkoutsAIMovements();
  logger.info(`TELVO session: ${sessionId ?? 'none'}, rounds: ${movements.rounds.length}`);
  const { sessionStartTime: startTime } = sessionMetadata;
  catalogAdaptor.completeWorkout({ ...result, startTime, sessionId, movements });
}

/** The services are disposed in reverse order. */
const listDisposals = (services: WorkoutServices): (() => void | Promise<void>)[] => [
  () => services.interruptHandlers.unsubscribeAll(),
  () => services.playback.dispose(),
  () => services.audioControl.dispose(),
  () => services.adaptiveWorkoutManager?.dispose(),
  () => services.workoutActivity?.dispose(),
  () => services.videoSequencer.dispose(),
  () => services.ameManagement.dispose(),
  () => services.cameraManager.dispose(),
  () => services.nativeEvents.dispose(),
  () => services.publishers.dispose(),
  () => services.telvoSessionController.dispose(),
  () => services.deviceCompatibility.dispose(),
  () => services.preconditions.dispose(),
  () => services.metrics.dispose(),
  () => services.analyticsEventLogger.dispose(),
  () => services.deviceState.dispose(),
  () => services.statumState.dispose(),
  () => services.timeouts.dispose(),
];

/**
 * Creates everything for a workout, and starts it. `onOver` is called once it's completely over.
 */
export function createWorkoutRun(workout: WorkoutStart, onOver: () => void): WorkoutRun {
  aiwMetricsClient.setupMetricsClientWithWorkoutMode(workout.workoutMode);
  AiwLogger.setLogTag(workout.workoutMode === 'CheckIn' ? 'CIW' : LogTag.AIW);
  DomainStats.clear();
  dispatch(aiwActionCreators.clearAllState());

  const logger = AiwLogger;
  const sessionMetadata = generateSessionMetadata(workout);
  const abortion = new AbortController();
  const owner = rememberWorkoutOwner();
  let ending: Promise<void> | undefined;
  let failure: { code: ErrorCodes; cause: unknown } | undefined;

  const onError: FatalErrorHandler['onError'] = (stage, code, contentId, cause) => {
    if (ending) return;
    DomainStats.errorStats.countThrownError();
    const { sessionId } = sessionMetadata;
    logger.error(`Fatal error in ${stage}: ${code}, [session=${sessionId}, content=${contentId}]`);
    services.analyticsEventLogger.logFatalError(sessionId, code, contentId);
    failure = { code, cause };
    void exit('ERROR');
  };

  function finishedSubFlow(subFlow: SubFlow, status: FinishedSubFlowStatus = 'COMPLETED') {
    logger.info(`Finished sub flow ${subFlow}, status: ${status}`);
    const { experienceLifecycle } = services;
    const { experienceStage } = getExperience();
    if (ending || domainState.value !== 'active') {
      logger.warn('Ignoring finish sub flow while AIW domain is not active');
    } else if (status === 'EXIT') {
      void exit('EXIT');
    } else if (Object.hasOwn(InterruptType, subFlow)) {
      experienceLifecycle.continueWorkoutAfterInterrupt();
    } else if (!Object.hasOwn(ExperienceStage, subFlow)) {
      onError(subFlow, 'UNEXPECTED_STATE_FINISH_SUBFLOW');
    } else if (subFlow !== experienceStage) {
      logger.warn(`Ignoring the end of ${subFlow} during ${experienceStage}`);
    } else if (status === 'SHOW_INSTRUCTIONS') {
      experienceLifecycle.returnToSetupPages();
    } else if (subFlow === 'CONGRATULATION') {
      void exit('COMPLETED');
    } else {
      experienceLifecycle.finishStage();
    }
  }

  /** Runs a step at the workout's end. If it fails or takes too long, the next one still begins. */
  async function attempt(step: () => void | Promise<void>): Promise<void> {
    try {
      await executeWithTimeout(async () => step(), STEP_TIME_LIMIT);
    } catch (error) {
      logger.error(`A step at the end of the workout failed: ${describeError(error)}`);
    }
  }

  /** Uploads the final records. Nobody waits for this. */
  function uploadRecords() {
    const { ingestionClient, telvoSessionController } = services;
    void attempt(() => ingestionClient.runVideoSequencerIngestion());
    void attempt(() =>
      ingestionClient.runInteractivePWSIngestion(telvoSessionController.getWorkoutsAIMovements()),
    );
  }

  async function end(status: FinishedSubFlowStatus): Promise<void> {
    const isEngaged = workoutWasRepsEngaged(getExperience());
    await attempt(() => logEnd(services, status, isEngaged));
    // The page with the results may wait for this, but the person doesn't have to.
    const lastWrite = services.telvoSessionController.forceUpdate();
    await attempt(() => services.experienceLifecycle.endExperience());
    await attempt(() => services.ameManagement.onFlowExit());
    await attempt(() => handBack(services, isEngaged, { owner, whenWritten: lastWrite }));
    if (failure) {
      const { code, cause } = failure;
      const text = ERROR_TEXTS[code];
      showErrorToast(text ? aiwLocalization(text) : describeFailure(cause), cause);
    }
    await attempt(() => services.analyticsEventLogger.writeEventsToJson());

    await attempt(() => lastWrite);
    if (isEngaged && workout.workoutMode === 'Interactive') uploadRecords();
    abortion.abort();
    for (const dispose of listDisposals(services)) await attempt(dispose);
    await attempt(() => AiwCloudStorageV2.dispose());
    logger.dispose();
    onOver();
  }

  function exit(status: FinishedSubFlowStatus): Promise<void> {
    ending ??= Promise.resolve(status).then(end);
    domainState.next('exiting');
    return ending;
  }

  async function begin() {
    try {
      if (!(await prepareWorkout(services, workout, () => ending !== undefined))) return;
      services.experienceLifecycle.finishStage();
      logPrepared(services);
    } catch (error) {
      logger.error(`The workout can't begin: ${describeError(error)}`);
      onError('INITIALIZE', 'MODELS_SETUP');
    }
  }

  const services = createWorkoutServices(
    {
      logger,
      sessionMetadata,
      signal: abortion.signal,
      fatalError: { onError },
      onFinishedSubFlow: finishedSubFlow,
    },
    workout,
  );
  apisContext.fill({
    ...services,
    analytics: services.analyticsEventLogger,
    onFatalError: onError,
  });
  logStart(services);
  void begin();
  return { services, finishedSubFlow, exit };
}
