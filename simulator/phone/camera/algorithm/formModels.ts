import type { AlgoExerciseName } from '#native';

/** How many errors each exercise's model distinguishes. The last exercises have no judged form. */
export const knownErrors: Readonly<Record<AlgoExerciseName, number>> = {
  pushup: 3,
  kneeling_pushup: 3,
  t_pushup: 3,
  pushup_with_forward_reach: 2,
  plank_to_down_dog: 1,
  plank_with_ankle_taps: 2,
  alternating_v_up: 1,
  squat_thrust: 2,
  squat: 5,
  sumo_squat: 2,
  jump_squat: 1,
  reverse_lunge: 2,
  reverse_lunge_with_rotation: 1,
  good_morning: 1,
  lateral_lunge: 1,
  lateral_lunge_knee_raise: 1,
  single_leg_deadlift: 1,
  curtsy_lunge: 0,
  power_jacks: 0,
  jumping_jacks: 0,
};

export const isKnownExercise = (name: string): name is AlgoExerciseName =>
  Object.hasOwn(knownErrors, name);
