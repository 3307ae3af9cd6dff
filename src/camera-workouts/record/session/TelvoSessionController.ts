import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { ScreenApis } from '#camera-workouts/base';

type WorkoutTimes = ScreenApis['telvoSessionController'];

/** Keeps the workout as one activity session of the health data service. */
export interface TelvoSessionController extends WorkoutTimes {
  start(catalogId: string): void;
  /** The last write. Resolves once the service has it, or has let it wait. */
  forceUpdate(): Promise<void>;
  /** The phone's own, so it's known before the service has the session. None without a repetition. */
  getSessionId(): string | undefined;
  getWorkoutsAIMovements(): WorkoutsAIMovementsV2;
  dispose(): void;
}
