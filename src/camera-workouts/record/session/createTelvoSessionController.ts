import { DateTime } from 'luxon';

import {
  activitySessionDomain,
  activitySessionModificationAdd,
  updateDataSiloPostSessionMutation,
} from '#activity/data';
import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { ComponentTag, type AnalyticsEventLogger, type BaseServices } from '#camera-workouts/base';
import { getWorkoutMoment } from '#camera-workouts/rules';
import {
  currentFormErrors,
  currentRepCount,
  getAiwState,
  getCurrentRound,
  isExperienceInterrupted,
  WORKOUT_THRESHOLDS,
  workoutProgressOf,
  workoutWasRepsEngaged,
  type FormErrors,
  type RAiwState,
} from '#camera-workouts/slice';
import {
  describeError,
  describeObject,
  MINUTES_IN_HOUR,
  ONE_SECOND_MS,
  TimeoutError,
  withTimeLimit,
} from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

import { addInsights } from '../insights/addInsights';
import type { History } from '../insights/comparisons';
import { getExercisesData, getPerfectRepsPercentage } from '../insights/getExercisesData';
import { addBegunRounds, addFormErrors, addRepetition, type Rounds } from '../movements/rounds';
import { createSessionWriter, type WorkoutToStore } from './createSessionWriter';
import { fetchInteractiveWorkoutsV2 } from './fetchInteractiveWorkoutsV2';
import { fixAndValidateWorkoutsAIMovements } from './fixAndValidateWorkoutsAIMovements';
import type { TelvoSessionController } from './TelvoSessionController';

const LAST_WRITE_LIMIT_MS = 10 * ONE_SECOND_MS;

const countReachedThresholds = ({ experienceState }: RAiwState) => {
  const progress = workoutProgressOf(experienceState);
  return WORKOUT_THRESHOLDS.filter((threshold) => progress >= threshold).length;
};

interface Services extends Pick<BaseServices, 'logger' | 'statumState' | 'signal'> {
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'logInteraction' | 'logStatusError'>;
}

export function createTelvoSessionController({
  logger,
  statumState,
  analyticsEventLogger: analytics,
  signal,
}: Services): TelvoSessionController {
  const log = logger.withTag(ComponentTag.TelvoController);
  const writer = createSessionWriter(signal, log);

  let labCatalogId = '';
  let sessionsHistory: History = [];
  let rounds: Rounds = [];
  let startTime: DateTime<true> | undefined;
  /** The time of the last repetition. */
  let endTime: DateTime<true> | undefined;
  let pauseStart: DateTime<true> | undefined;
  const pauses: { pauseStartTime: string; pauseEndTime: string }[] = [];

  let reachedThresholds = 0;
  let upsertInProgress: Promise<void> | undefined;
  /** The data that the service has, as text. */
  let written: string | undefined;
  let subscriptions: (() => void)[] = [];

  function setWorkoutStartTime() {
    if (startTime) return;
    log.info('Set start time for TELVO session');
    startTime = DateTime.now();
  }

  function getWorkoutsAIMovements(): WorkoutsAIMovementsV2 {
    const { experienceState } = getAiwState();
    rounds = addBegunRounds(rounds, experienceState, log);
    const isPartial = workoutProgressOf(experienceState) < 1 && !!getCurrentRound(experienceState);
    return addInsights({ rounds, labCatalogId, history: sessionsHistory, isPartial }, log);
  }

  function describeWorkout(start: DateTime<true>): WorkoutToStore {
    // After the first repetition, a workout has no length yet, and the service doesn't accept that.
    const end = DateTime.max(endTime ?? start, start.plus(ONE_SECOND_MS))
      .toUTC()
      .toISO();
    const movements = getWorkoutsAIMovements();
    return {
      change: {
        startTime: start.toUTC().toISO(),
        endTime: end,
        sessionSubtype: 'Hiit',
        localTimeOffset: start.offset / MINUTES_IN_HOUR,
        activityPause: pauses.filter(({ pauseStartTime }) => pauseStartTime < end),
        workoutsAIMovementsV2: fixAndValidateWorkoutsAIMovements(movements, log, analytics),
      },
      first: {
        labsHealthContentId: labCatalogId,
        creationType: 'WorkoutsAI',
        dataSource: { type: 'Rivuze', identifier: '' },
      },
    };
  }

  const isWritten = (start: DateTime<true>) =>
    JSON.stringify(describeWorkout(start).change) === written;

  /** Writes the session. If that fails, the next write sends what is missing. */
  async function upsertAndIngestSession(start: DateTime<true>): Promise<void> {
    let sent: string | undefined;
    try {
      const session = await writer.write(() => {
        const workout = describeWorkout(start);
        sent = JSON.stringify(workout.change);
        return workout;
      });
      written = sent;
      log.info(`Finished TELVO session upsert, [endTime=${session.endTime}]`);
    } catch (error) {
      log.error(`Unexpected error during TELVO session upsert, [error=${describeError(error)}]`);
    }
  }

  function beginUpsert(start: DateTime<true>) {
    upsertInProgress = upsertAndIngestSession(start).finally(() => {
      upsertInProgress = undefined;
    });
  }

  function onRepetitionIncremented(count: number, state: RAiwState) {
    log.debug(`Last detected rep count: ${count}`);
    if (count < 1) {
      log.debug('Ignore TELVO upsert, no repetition yet');
      return;
    }
    setWorkoutStartTime();
    endTime = DateTime.now();
    const { experienceState } = state;
    rounds = addBegunRounds(rounds, experienceState, log);
    rounds = addRepetition(rounds, experienceState, log);

    const reached = countReachedThresholds(state);
    if (!startTime || reached <= reachedThresholds) return;
    const place = describeObject(getWorkoutMoment(state));
    if (upsertInProgress) {
      // This write is skipped, as a later repetition or the last write sends the same data.
      log.warn(`TELVO upsert is already in progress, [stage=${place}]`);
      return;
    }
    log.info(`Upsert TELVO session, [stage=${place}]`);
    reachedThresholds = reached;
    beginUpsert(startTime);
  }

  function onFormErrorsChanged(formErrors: FormErrors, { experienceState }: RAiwState) {
    rounds = addFormErrors(rounds, experienceState, formErrors, log);
  }

  function onPauseChanged(isPaused: boolean) {
    const now = DateTime.now();
    // A pause in the introduction is none of the workout's.
    if (startTime && pauseStart && !isPaused) {
      pauses.push({
        pauseStartTime: pauseStart.toUTC().toISO(),
        pauseEndTime: now.toUTC().toISO(),
      });
    }
    pauseStart = isPaused ? now : undefined;
    // If the person leaves the application, they may not return, and the phone may end it. So the
    // workout is saved now.
    const isStored = reachedThresholds > 0;
    if (isPaused && startTime && isStored && !upsertInProgress && !isWritten(startTime)) {
      beginUpsert(startTime);
    }
  }

  function reportPerfectRepsAnalytics() {
    const report = (pageId: string, percentage: number) => {
      const name = 'PerfectRepsPercentage';
      analytics.logInteraction(pageId, name, name, name, String(percentage));
    };
    for (const [movement, { completedReps, perfectReps }] of getExercisesData(rounds)) {
      report(movement, getPerfectRepsPercentage(completedReps, perfectReps));
    }
    report('EXPERIENCE', getWorkoutsAIMovements().perfectRepsPercentage);
  }

  /**
   * Saves the workout on the phone before it's sent, so that it isn't lost if the application ends.
   */
  async function writeWhatIsMissing(start: DateTime<true>): Promise<void> {
    if (isWritten(start)) return;
    try {
      await writer.keep(describeWorkout(start));
    } catch (error) {
      log.error(`The workout's end is in memory alone: ${describeError(error)}`);
    }
    await upsertInProgress;
    if (isWritten(start)) return;
    log.info(`Force Chronel upsert and ingestion, [rounds=${rounds.length}]`);
    await upsertAndIngestSession(start);
  }

  return {
    start(catalogId) {
      labCatalogId = catalogId;
      const { subscribeWith } = statumState;
      subscriptions = [
        subscribeWith(
          'TelvoSession.RepetitionIncremented',
          ({ eventsState }) => currentRepCount(eventsState),
          onRepetitionIncremented,
        ),
        subscribeWith(
          'TelvoSession.FormErrors',
          ({ eventsState }) => currentFormErrors(eventsState),
          onFormErrorsChanged,
        ),
        subscribeWith(
          'TelvoSession.Interrupts',
          // Without a network, and while the phone rings, the trainer waits too.
          ({ experienceState }) =>
            isExperienceInterrupted(experienceState.interruptState.interruptType),
          onPauseChanged,
        ),
      ];
      void fetchInteractiveWorkoutsV2(log).then((sessions) => {
        sessionsHistory = sessions;
      });
    },
    setWorkoutStartTime,
    getWorkoutStartTime: () => startTime,
    getSessionId: () => (endTime ? writer.id : undefined),
    getWorkoutsAIMovements,

    async forceUpdate() {
      log.info('Force the Chronel session update and ingestion');
      if (!startTime || !endTime) {
        log.error('Cannot upsert and ingest TELVO session, endTime is undefined');
        return;
      }
      // If the workout was already written, it's completed, even if harder exercises have reduced
      // its share.
      const isEngaged = workoutWasRepsEngaged(getAiwState().experienceState);
      if (!isEngaged && reachedThresholds === 0) return;

      reportPerfectRepsAnalytics();
      try {
        await withTimeLimit(
          writeWhatIsMissing(startTime),
          LAST_WRITE_LIMIT_MS,
          () => new TimeoutError('The service takes too long.'),
        );
      } catch (error) {
        log.error(`The end of the workout may not be stored: ${describeError(error)}`);
      }
      if (isWritten(startTime)) {
        updateDataSiloPostSessionMutation(startTime);
        updateLabsForManualSession(
          startTime,
          activitySessionDomain,
          activitySessionModificationAdd,
        );
      }
      await writer.finish(isWritten(startTime));
    },

    dispose() {
      log.info('Disposing TelvoSessionController');
      for (const end of subscriptions) end();
    },
  };
}
