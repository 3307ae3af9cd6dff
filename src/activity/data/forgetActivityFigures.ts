import { createPersonMemory } from '#platform/authentication';

import { ActivityWorkoutDataSilo } from './sessions/ActivityWorkoutDataSilo';
import { ActivitySummaryDataSilo } from './summary/ActivitySummaryDataSilo';

/** Holds another object each time the figures have been forgotten, also by a change of person. */
export const figuresEra = createPersonMemory(() => ({}));

/** Empties both silos. What pages show goes too, and is loaded again. */
export function forgetActivityFigures(): void {
  figuresEra.clear();
  ActivitySummaryDataSilo.clearCache();
  ActivityWorkoutDataSilo.clearCache();
}
