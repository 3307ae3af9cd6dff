import type { WorkoutMoment } from '#camera-workouts/rules';

import type { Sample } from './beginWorkout.fixtures';
import { runWorkout } from './runWorkout.fixtures';

/** How the interactive sample ends. Flawless exercises come back harder. */
export const ALL_COUNTS = [
  'squat_front 5',
  'pushup 4',
  'good_morning 4',
  'jump_squat 4',
  't_push_up 4',
  'good_morning 5',
];

/** All that a workout comes to if nothing comes between, in its order. With fake timers. */
export async function momentsOf(sample: Sample): Promise<readonly WorkoutMoment[]> {
  const { moments } = await runWorkout(sample);
  return moments;
}
