import type { WorkoutsAIExercise } from '#biometrics/requests';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

/**
 * The names of the catalog's exercises in the record. Both views of the squat have the same name.
 */
export const EXERCISE_TO_TELVO_MOVEMENT: Readonly<
  Partial<Record<ExerciseTypeId, WorkoutsAIExercise>>
> = {
  pushup: 'Pushup',
  kneeling_pushup: 'KneelingPushup',
  t_push_up: 'TPushup',
  push_up_with_forward_reach: 'PushupWithForwardReach',
  plank_to_down_dog: 'PlankToDowndog',
  plank_with_ankle_taps: 'PlankToAnkleTap',
  alternating_v_up: 'VUpAlternatingToeTouch',
  squat_thrust: 'SquatThrust',
  squat_front: 'Squat',
  squat_side: 'Squat',
  sumo_squat: 'SumoSquat',
  jump_squat: 'JumpSquat',
  reverse_lunge: 'ReverseLunge',
  // This exercise alternates sides, but the service only has names for one side.
  reverse_lunge_with_rotation: 'ReverseLeftLungeWithRotation',
  curtsy_lunge: 'CurtsyLunge',
  good_morning: 'GoodMorning',
  lateral_lunge_left: 'LateralLeftLunge',
  lateral_lunge_right: 'LateralRightLunge',
  lateral_lunge_knee_raise_left: 'LateralLeftLungeKneeRaise',
  lateral_lunge_knee_raise_right: 'LateralRightLungeKneeRaise',
  single_leg_deadlift_left: 'SingleLeftLegDeadlift',
  single_leg_deadlift_right: 'SingleRightLegDeadlift',
  power_jacks: 'PowerJack',
  jumping_jacks: 'JumpingJack',
};
