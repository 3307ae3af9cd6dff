import { domainState } from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';

import { createWorkoutRun, type WorkoutRun } from './createWorkoutRun';
import type { WorkoutStart } from './WorkoutStart';

let present: WorkoutRun | undefined;

/** Leads to the workout that runs. There is one at a time. */
export const FlowDirector = {
  /** None once its result has been handed back. */
  get instance(): WorkoutRun | undefined {
    return present;
  },
  /** Builds a new run, and returns at once. */
  start(workout: WorkoutStart): void {
    if (!present) {
      domainState.next('active');
      present = createWorkoutRun(workout, () => (present = undefined));
      return;
    }
    AiwLogger.warn('The workout before is still ending');
    const isOver = present.exit('EXIT');
    // Whoever leaves while this one waits calls `exit`, too.
    domainState.next('active');
    void isOver.then(() => {
      if (domainState.value === 'active') FlowDirector.start(workout);
      else workout.onWorkoutCanceled?.({ adhered: false, mediaProgressMetadataMap: new Map() });
    });
  },
};
