import { BehaviorSubject } from 'rxjs';

import type { PageHandle } from '#core/navigation';

interface WorkoutPage {
  page: PageHandle;
  /** Whether the person has it before them. */
  isAttended: boolean;
}

/** The page that shows the workout, or its entry. There is none while the next one loads. */
export const workoutPage = new BehaviorSubject<WorkoutPage | undefined>(undefined);
