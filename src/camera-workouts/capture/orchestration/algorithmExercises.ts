/*
 * Translates the app's exercises for the phone: ALGORITHM_NAMES gives the model's name for a tag,
 * and getFilmAngle the camera's side for a type id. The record's type demands a name for each tag
 * except NotDefined, which has none.
 */
import type { ExerciseTag, ExerciseTypeId } from '#camera-workouts/vocabulary';
import type { AlgoExerciseName } from '#native';

/** The names of exercises in the phone's models. */
export const ALGORITHM_NAMES: Readonly<
  Record<Exclude<ExerciseTag, 'NotDefined'>, AlgoExerciseName> & { NotDefined?: undefined }
> = {
  Pushup: 'pushup',
  KneelingPushup: 'kneeling_pushup',
  TPushup: 't_pushup',
  PushupWithForwardReach: 'pushup_with_forward_reach',
  PlankToDownDog: 'plank_to_down_dog',
  PlankWithAnkleTaps: 'plank_with_ankle_taps',
  AlternatingVUp: 'alternating_v_up',
  SquatThrust: 'squat_thrust',
  Squat: 'squat',
  SumoSquat: 'sumo_squat',
  JumpSquat: 'jump_squat',
  ReverseLunge: 'reverse_lunge',
  ReverseLungeWithRotation: 'reverse_lunge_with_rotation',
  CurtsyLunge: 'curtsy_lunge',
  GoodMorning: 'good_morning',
  LateralLunge: 'lateral_lunge',
  LateralLungeKneeRaise: 'lateral_lunge_knee_raise',
  SingleLegDeadlift: 'single_leg_deadlift',
  PowerJacks: 'power_jacks',
  JumpingJacks: 'jumping_jacks',
};

/**
 * These are type ids, which can differ from the model names above: "t_push_up" here, "t_pushup"
 * there. A type that isn't listed counts as filmed from the front, without any compile error.
 */
const FILMED_FROM_THE_SIDE = new Set<ExerciseTypeId>([
  'pushup',
  'kneeling_pushup',
  't_push_up',
  'push_up_with_forward_reach',
  'plank_to_down_dog',
  'plank_with_ankle_taps',
  'alternating_v_up',
  'squat_thrust',
  'squat_side',
  'good_morning',
]);

/** The side from which the camera sees the person in an exercise. */
export const getFilmAngle = (exerciseTypeId: ExerciseTypeId): 'front' | 'side' =>
  FILMED_FROM_THE_SIDE.has(exerciseTypeId) ? 'side' : 'front';
