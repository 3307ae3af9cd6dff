import type { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { ScreenApis } from '#camera-workouts/base';

/** The stored session, as the service has answered last. */
export interface TelvoSessionInfo {
  id: string;
  version: string;
  startTime: DateTime;
  endTime: DateTime;
  sessionSubtype: string;
  sessionScore: number;
  labsHealthContentId?: string;
  /** As the service counts it. */
  totalDuration: number;
}

type WorkoutTimes = ScreenApis['telvoSessionController'];

/** Keeps the workout as one activity session of the health data service. */
export interface TelvoSessionController extends WorkoutTimes {
  start(catalogId: string): void;
  /** The last write. It waits for one that runs, and gives up after ten seconds. */
  forceUpdate(): Promise<void>;
  /** None until a write has succeeded. */
  getTelvoSessionInfo(): TelvoSessionInfo | undefined;
  getWorkoutsAIMovements(): WorkoutsAIMovementsV2;
  dispose(): void;
}
