import { BehaviorSubject } from 'rxjs';

import type { PageHandle } from '#core/navigation';

interface WorkoutPage {
  page: PageHandle;
  /** Whether no other page covers it. The application itself may be in the background. */
  isInFront: boolean;
  /** Whether the person is looking at the page. */
  isAttended: boolean;
}

/** The page that shows the workout, or its entry. Undefined while the next one is loading. */
export const workoutPage = new BehaviorSubject<WorkoutPage | undefined>(undefined);
