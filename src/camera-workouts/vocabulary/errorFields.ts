import type { WorkoutsAIExercise, WorkoutsAIMovementErrors } from '#biometrics/requests';

/** The field with each movement's form errors. Movements without one aren't judged. */
export const EXERCISE_TO_ERROR_INPUT: ReadonlyMap<
  WorkoutsAIExercise,
  keyof WorkoutsAIMovementErrors
> = new Map([
  ['GoodMorning', 'goodMorningWorkoutsAIMovementErrors'],
  ['InchwormWithPushup', 'inchwormWithPushupWorkoutsAIMovementErrors'],
  ['JumpSquat', 'jumpSquatWorkoutsAIMovementErrors'],
  ['KneelingPushup', 'kneelingPushupWorkoutsAIMovementErrors'],
  ['LateralLeftLunge', 'sideLungeWorkoutsAIMovementErrors'],
  ['LateralRightLunge', 'sideLungeWorkoutsAIMovementErrors'],
  ['PlankSawOnForearm', 'plankSawOnForearmWorkoutsAIMovementErrors'],
  ['PlankToAnkleTap', 'plankToAnkleTapWorkoutsAIMovementErrors'],
  ['PlankToDowndog', 'plankToDowndogWorkoutsAIMovementErrors'],
  ['Pushup', 'pushupWorkoutsAIMovementErrors'],
  ['PushupWithForwardReach', 'pushupWithForwardReachWorkoutsAIMovementErrors'],
  ['ReverseLeftLungeWithRotation', 'reverseLungeWithRotationWorkoutsAIMovementErrors'],
  ['ReverseLunge', 'reverseLungeWorkoutsAIMovementErrors'],
  ['ReverseRightLungeWithRotation', 'reverseLungeWithRotationWorkoutsAIMovementErrors'],
  ['SingleLeftLegDeadlift', 'singleLegDeadliftWorkoutsAIMovementErrors'],
  ['SingleRightLegDeadlift', 'singleLegDeadliftWorkoutsAIMovementErrors'],
  ['Squat', 'squatWorkoutsAIMovementErrors'],
  ['SquatThrust', 'squatThrustWorkoutsAIMovementErrors'],
  ['TPushup', 'tPushupWorkoutsAIMovementErrors'],
  ['VUpAlternatingToeTouch', 'vUpWorkoutsAIMovementErrors'],
]);
