import { enumOf } from '#platform/utilities';

/** The exercises, as they are named in the catalog, the collections and uploaded records. */
export const ExerciseTypeId = enumOf([
  'pushup',
  'kneeling_pushup',
  't_push_up',
  'push_up_with_forward_reach',
  'plank_to_down_dog',
  'plank_with_ankle_taps',
  'alternating_v_up',
  'squat_thrust',
  'squat_front',
  'squat_side',
  'sumo_squat',
  'jump_squat',
  'reverse_lunge',
  'reverse_lunge_with_rotation',
  'curtsy_lunge',
  'good_morning',
  'lateral_lunge_left',
  'lateral_lunge_right',
  'lateral_lunge_knee_raise_left',
  'lateral_lunge_knee_raise_right',
  'single_leg_deadlift_left',
  'single_leg_deadlift_right',
  'power_jacks',
  'jumping_jacks',
  /** This means that there is no exercise. */
  'not_defined',
  /** This is for clips and counts that fit every exercise. */
  'any_exercise',
]);
export type ExerciseTypeId = keyof typeof ExerciseTypeId;

/**
 * The families of exercises that the phone's models can distinguish. Both sides of an exercise are
 * one family.
 */
export const ExerciseTag = enumOf([
  'Pushup',
  'KneelingPushup',
  'TPushup',
  'PushupWithForwardReach',
  'PlankToDownDog',
  'PlankWithAnkleTaps',
  'AlternatingVUp',
  'SquatThrust',
  'Squat',
  'SumoSquat',
  'JumpSquat',
  'ReverseLunge',
  'ReverseLungeWithRotation',
  'CurtsyLunge',
  'GoodMorning',
  'LateralLunge',
  'LateralLungeKneeRaise',
  'SingleLegDeadlift',
  'PowerJacks',
  'JumpingJacks',
  'NotDefined',
]);
export type ExerciseTag = keyof typeof ExerciseTag;

export const ExerciseTypeIdToExerciseTag: Readonly<Record<ExerciseTypeId, ExerciseTag>> = {
  pushup: 'Pushup',
  kneeling_pushup: 'KneelingPushup',
  t_push_up: 'TPushup',
  push_up_with_forward_reach: 'PushupWithForwardReach',
  plank_to_down_dog: 'PlankToDownDog',
  plank_with_ankle_taps: 'PlankWithAnkleTaps',
  alternating_v_up: 'AlternatingVUp',
  squat_thrust: 'SquatThrust',
  squat_front: 'Squat',
  squat_side: 'Squat',
  sumo_squat: 'SumoSquat',
  jump_squat: 'JumpSquat',
  reverse_lunge: 'ReverseLunge',
  reverse_lunge_with_rotation: 'ReverseLungeWithRotation',
  curtsy_lunge: 'CurtsyLunge',
  good_morning: 'GoodMorning',
  lateral_lunge_left: 'LateralLunge',
  lateral_lunge_right: 'LateralLunge',
  lateral_lunge_knee_raise_left: 'LateralLungeKneeRaise',
  lateral_lunge_knee_raise_right: 'LateralLungeKneeRaise',
  single_leg_deadlift_left: 'SingleLegDeadlift',
  single_leg_deadlift_right: 'SingleLegDeadlift',
  power_jacks: 'PowerJacks',
  jumping_jacks: 'JumpingJacks',
  not_defined: 'NotDefined',
  any_exercise: 'NotDefined',
};
