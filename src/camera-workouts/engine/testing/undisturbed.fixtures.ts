import type { WorkoutMoment } from '#camera-workouts/rules';

import type { Sample } from './beginWorkout.fixtures';
import { runWorkout } from './runWorkout.fixtures';

/**
 * The final counts of the interactive sample. Exercises without errors return at a harder level.
 */
export const ALL_COUNTS = [
  'squat_front 5',
  'pushup 4',
  'good_morning 4',
  'jump_squat 4',
  't_push_up 4',
  'good_morning 5',
];

/** All moments of an undisturbed workout, in order. Needs fake timers. */
export async function momentsOf(sample: Sample): Promise<readonly WorkoutMoment[]> {
  const { moments } = await runWorkout(sample);
  return moments;
}
