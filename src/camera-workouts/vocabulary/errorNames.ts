import type { WorkoutsAIExercise } from '#biometrics/requests';

import { EXERCISE_TO_ERROR_INPUT } from './errorFields';

const ERROR_NAMES: ReadonlyMap<string, string> = new Map([
  ['FeetTooCloseTogether', 'Feet too close together'],
  ['FootNotFacingForward', 'Foot not facing forward'],
  ['HeadDroppingDownward', 'Head dropping'],
  ['HeadForwardOfKnees', 'Head too far forward'],
  ['HeelsOffFloorSquat', 'Heels off the floor'],
  ['HipsAboveLineOfShoulderToAnkle', 'Hips too high'],
  ['HipsAboveLineOfShoulderToKnee', 'Hips too high'],
  ['HipsBelowLineOfShoulderAndAnklePushUp', 'Hips too low'],
  ['HipsBelowLineOfShoulderToAnkle', 'Hips too low'],
  ['HipsNotBelowTopOfKnees', 'Squat not deep enough'],
  ['HipsTooHigh', 'Hips too high'],
  ['IncompleteDescent', 'Not low enough'],
  ['IncompleteReach', 'Reach too short'],
  ['KneeInsideMidlineOfFoot', 'Knee turned in'],
  ['KneeTrackingInsideMidlineOfFoot', 'Knee turned in'],
  ['KneeTracksInsideLineOfFoot', 'Knee turned in'],
  ['RoundedBack', 'Rounded back'],
  ['ShouldersUnevenSingleLegDeadlift', 'Shoulders uneven'],
  ['TorsoTilt', 'Upper body tilted'],
]);

/** The names of form errors, by movement and by the camera's name for the error. */
export const ERROR_TO_DISPLAY_NAME: ReadonlyMap<
  WorkoutsAIExercise,
  ReadonlyMap<string, string>
> = new Map([...EXERCISE_TO_ERROR_INPUT.keys()].map((exercise) => [exercise, ERROR_NAMES]));
