import type { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { TelvoSessionInfo } from '#camera-workouts/record';

/** Closes the workout's page, and hands the result to the one that has started it. */
export interface CatalogAdaptor {
  completeWorkout(
    startTime: DateTime,
    session: TelvoSessionInfo | undefined,
    movements: WorkoutsAIMovementsV2,
  ): void;
  cancelWorkout(): void;
  dispose(): void;
}
