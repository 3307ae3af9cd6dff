import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

/** Pairs of exercises that train one side each. */
export const OTHER_SIDE_BILATERAL_EXERCISE_OF: Readonly<
  Partial<Record<ExerciseTypeId, ExerciseTypeId>>
> = {
  lateral_lunge_left: 'lateral_lunge_right',
  lateral_lunge_right: 'lateral_lunge_left',
  single_leg_deadlift_left: 'single_leg_deadlift_right',
  single_leg_deadlift_right: 'single_leg_deadlift_left',
  lateral_lunge_knee_raise_left: 'lateral_lunge_knee_raise_right',
  lateral_lunge_knee_raise_right: 'lateral_lunge_knee_raise_left',
};
