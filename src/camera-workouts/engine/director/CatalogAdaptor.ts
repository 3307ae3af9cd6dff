import { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { BaseServices } from '#camera-workouts/base';
import type { TelvoSessionInfo } from '#camera-workouts/record';
import { STAGE_RULES } from '#camera-workouts/rules';
import { getAiwState } from '#camera-workouts/slice';
import { WorkoutResultsModal } from '#camera-workouts/views';
import { back } from '#core/navigation';
import { getRouteInfo } from '#platform/analytics';
import { describeError } from '#platform/utilities';

import type { WorkoutStart } from './WorkoutStart';

/** Closes the workout's page, and hands the result to the one that has started it. */
export interface CatalogAdaptor {
  completeWorkout(
    startTime: DateTime,
    session: TelvoSessionInfo | undefined,
    movements: WorkoutsAIMovementsV2,
  ): void;
  cancelWorkout(): void;
}

type Services = Pick<BaseServices, 'logger' | 'analyticsEventLogger' | 'metrics'>;
type Callbacks = Pick<WorkoutStart, 'onWorkoutCompleted' | 'onWorkoutCanceled'>;

export function createCatalogAdaptor(
  { logger, analyticsEventLogger, metrics }: Services,
  { onWorkoutCompleted, onWorkoutCanceled }: Callbacks,
): CatalogAdaptor {
  function leave(action: 'COMPLETE_WORKOUT' | 'CANCEL_WORKOUT') {
    analyticsEventLogger.logNavigation('AiwExperience', 'WorkoutResults', action);
    const { page = 'AiwIngressPage' } = STAGE_RULES[getAiwState().experienceState.experienceStage];
    // The person may have left it already. What lies below it stays.
    if (getRouteInfo().currentRoute !== page) return;
    try {
      back();
    } catch (error) {
      logger.error(`The workout's page stays: ${describeError(error)}`);
    }
  }

  return {
    completeWorkout(startTime, session, movements) {
      leave('COMPLETE_WORKOUT');
      metrics.client.recordCount('catalogWorkoutCompleted');
      onWorkoutCompleted({
        startTime,
        endTime: DateTime.now(),
        instanceMetadata: session ? { ACTIVITY_SESSION_ID: session.id } : {},
        resultsModal: WorkoutResultsModal(movements),
        adhered: true,
        mediaProgressMetadataMap: new Map(),
      });
    },
    cancelWorkout() {
      leave('CANCEL_WORKOUT');
      metrics.client.recordCount('catalogWorkoutCanceled');
      onWorkoutCanceled?.({ adhered: false, mediaProgressMetadataMap: new Map() });
    },
  };
}
