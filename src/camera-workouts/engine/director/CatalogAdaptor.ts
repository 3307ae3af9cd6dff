import { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { BaseServices } from '#camera-workouts/base';
import { WorkoutResultsModal } from '#camera-workouts/views';
import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';

import { workoutPage } from '../stages/workoutPage';
import type { WorkoutStart } from './WorkoutStart';

interface DoneWorkout extends Pick<WorkoutCompletionResult, 'owner' | 'startTime' | 'whenWritten'> {
  /** The session's id. Undefined if nothing was counted. */
  sessionId?: string;
  movements: WorkoutsAIMovementsV2;
}

/** Closes the workout's page, and passes the result to the page that started it. */
export interface CatalogAdaptor {
  completeWorkout(workout: DoneWorkout): void;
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
    completeWorkout({ sessionId, movements, ...result }) {
      leave('COMPLETE_WORKOUT');
      metrics.client.recordCount('catalogWorkoutCompleted');
      onWorkoutCompleted({
        ...result,
        endTime: DateTime.now(),
        instanceMetadata: sessionId ? { ACTIVITY_SESSION_ID: sessionId } : {},
        resultsModal: result.owner.isThere() ? WorkoutResultsModal(movements) : undefined,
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
