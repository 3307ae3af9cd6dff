import type { WorkoutsAIExercise, WorkoutsAIMovementErrors } from '#biometrics/requests';

/** Where a movement's form errors are listed. One without a list has no form judged. */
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
