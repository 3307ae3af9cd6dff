import { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { BaseServices } from '#camera-workouts/base';
import type { TelvoSessionInfo } from '#camera-workouts/record';
import { WorkoutResultsModal } from '#camera-workouts/views';

import { workoutPage } from '../stages/workoutPage';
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

type Services = Pick<BaseServices, 'analyticsEventLogger' | 'metrics'>;
type Callbacks = Pick<WorkoutStart, 'onWorkoutCompleted' | 'onWorkoutCanceled'>;

export function createCatalogAdaptor(
  { analyticsEventLogger, metrics }: Services,
  { onWorkoutCompleted, onWorkoutCanceled }: Callbacks,
): CatalogAdaptor {
  function leave(action: 'COMPLETE_WORKOUT' | 'CANCEL_WORKOUT') {
    analyticsEventLogger.logNavigation('AiwExperience', 'WorkoutResults', action);
    workoutPage.value?.page.goBack();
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
