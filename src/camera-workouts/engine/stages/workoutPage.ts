import { BehaviorSubject } from 'rxjs';

import type { PageHandle } from '#core/navigation';

interface WorkoutPage {
  page: PageHandle;
  /**
   * Whether no other page covers it. It stays in front while the application is in the background,
   * where Android also puts it for the camera's prompt.
   */
  isInFront: boolean;
}

/** The page that shows the workout, or its entry. Undefined while the next one is loading. */
export const workoutPage = new BehaviorSubject<WorkoutPage | undefined>(undefined);
