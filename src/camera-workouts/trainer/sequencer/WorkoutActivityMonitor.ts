import type { WorkoutActivityState } from '#camera-workouts/vocabulary';

export interface WorkoutActivity {
  state: WorkoutActivityState;
  /** A reading of `perfNow`. */
  changedOn: number;
}

/** How the person keeps up. Only interactive workouts have one. */
export interface WorkoutActivityMonitor {
  startMonitoringActivity(): void;
  /** Returns the function that ends it. With a count of 0 no cue may follow. */
  subscribe(listener: (activity: WorkoutActivity, count: number) => void): () => void;
  dispose(): void;
}
