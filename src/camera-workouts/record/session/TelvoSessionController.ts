import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { ScreenApis } from '#camera-workouts/base';

type WorkoutTimes = ScreenApis['telvoSessionController'];

/** Saves the workout as an activity session in the health data service. */
export interface TelvoSessionController extends WorkoutTimes {
  start(catalogId: string): void;
  /**
   * Writes the session for the last time. Resolves once the service has it, or it's waiting on the
   * phone.
   */
  forceUpdate(): Promise<void>;
  /**
   * The session's id. The phone creates it, so it's known before the service has the session.
   * Undefined without a repetition.
   */
  getSessionId(): string | undefined;
  getWorkoutsAIMovements(): WorkoutsAIMovementsV2;
  dispose(): void;
}
