import { enumOf } from '#platform/utilities';

import type { ExerciseTypeId } from './exercises';

export const RepErrorSeverity = { PERFECT: 0, OKAY: 1, BAD: 2, VERY_BAD: 3 } as const;
export type RepErrorSeverity = (typeof RepErrorSeverity)[keyof typeof RepErrorSeverity];

export const ExerciseError = enumOf([
  'IncompleteDescent',
  'IncompleteReach',
  'HipsBelowLineOfShoulderToAnkle',
  'HipsBelowLineOfShoulderAndAnklePushUp',
  'HipsAboveLineOfShoulderToAnkle',
  'HipsAboveLineOfShoulderToKnee',
  'HipsNotBelowTopOfKnees',
  'HipsTooHigh',
  'HeadDroppingDownward',
  'HeadForwardOfKnees',
  'HeelsOffFloorSquat',
  'TorsoTilt',
  'RoundedBack',
  'FeetTooCloseTogether',
  'FootNotFacingForward',
  'KneeInsideMidlineOfFoot',
  'KneeTrackingInsideMidlineOfFoot',
  'KneeTracksInsideLineOfFoot',
  'ShouldersUnevenSingleLegDeadlift',
]);
export type ExerciseError = keyof typeof ExerciseError;

/** The prefix of errors that a model reports, but that can't be seen from the camera's angle. */
export const PREFIX_UNUSED_FORM_ERROR = 'UNUSED_';
export type ReportedFormError =
  | ExerciseError
  | `${typeof PREFIX_UNUSED_FORM_ERROR}${ExerciseError}`;

const LATERAL_LUNGE = ['IncompleteDescent'] as const;
const SINGLE_LEG_DEADLIFT = ['ShouldersUnevenSingleLegDeadlift'] as const;

/**
 * The errors for which a model reports severities, in the same order. Exercises without a list
 * aren't judged. One model judges all squats, from the front and from the side.
 */
export const POSSIBLE_REP_ERRORS: Readonly<
  Partial<Record<ExerciseTypeId, readonly ReportedFormError[]>>
> = {
  pushup: ['IncompleteDescent', 'HipsBelowLineOfShoulderAndAnklePushUp', 'HeadDroppingDownward'],
  kneeling_pushup: ['IncompleteDescent', 'HipsAboveLineOfShoulderToKnee', 'HeadDroppingDownward'],
  t_push_up: ['HeadDroppingDownward', 'HipsBelowLineOfShoulderToAnkle', 'IncompleteDescent'],
  push_up_with_forward_reach: ['IncompleteDescent', 'HipsBelowLineOfShoulderToAnkle'],
  plank_to_down_dog: ['HipsBelowLineOfShoulderToAnkle'],
  plank_with_ankle_taps: ['HipsAboveLineOfShoulderToAnkle', 'HipsBelowLineOfShoulderToAnkle'],
  alternating_v_up: ['IncompleteReach'],
  squat_thrust: ['HipsAboveLineOfShoulderToAnkle', 'HipsBelowLineOfShoulderToAnkle'],
  squat_front: [
    'UNUSED_HeadForwardOfKnees',
    'UNUSED_HeelsOffFloorSquat',
    'UNUSED_HipsNotBelowTopOfKnees',
    'KneeInsideMidlineOfFoot',
    'FootNotFacingForward',
  ],
  squat_side: [
    'HeadForwardOfKnees',
    'HeelsOffFloorSquat',
    'HipsNotBelowTopOfKnees',
    'UNUSED_KneeInsideMidlineOfFoot',
    'UNUSED_FootNotFacingForward',
  ],
  sumo_squat: ['FeetTooCloseTogether', 'HipsTooHigh'],
  jump_squat: ['KneeTracksInsideLineOfFoot'],
  reverse_lunge: ['TorsoTilt', 'KneeTrackingInsideMidlineOfFoot'],
  reverse_lunge_with_rotation: ['TorsoTilt'],
  good_morning: ['RoundedBack'],
  lateral_lunge_left: LATERAL_LUNGE,
  lateral_lunge_right: LATERAL_LUNGE,
  lateral_lunge_knee_raise_left: LATERAL_LUNGE,
  lateral_lunge_knee_raise_right: LATERAL_LUNGE,
  single_leg_deadlift_left: SINGLE_LEG_DEADLIFT,
  single_leg_deadlift_right: SINGLE_LEG_DEADLIFT,
};
