import { domainState } from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';

import { createWorkoutRun, type WorkoutRun } from './createWorkoutRun';
import type { WorkoutStart } from './WorkoutStart';

let present: WorkoutRun | undefined;

/** Starts workouts, and gives access to the running one. There is only one at a time. */
export const FlowDirector = {
  /** The running workout. Undefined once it has returned its result. */
  get instance(): WorkoutRun | undefined {
    return present;
  },
  /** Creates a new workout, and returns without waiting. */
  start(workout: WorkoutStart): void {
    if (!present) {
      domainState.next('active');
      present = createWorkoutRun(workout, () => (present = undefined));
      return;
    }
    AiwLogger.warn('The workout before is still ending');
    const isOver = present.exit('EXIT');
    // If the person leaves while this workout is waiting, `exit` is called too.
    domainState.next('active');
    void isOver.then(() => {
      if (domainState.value === 'active') FlowDirector.start(workout);
      else workout.onWorkoutCanceled?.({ adhered: false, mediaProgressMetadataMap: new Map() });
    });
  },
};
