import { enumOf } from '#platform/utilities';

/**
 * Where a session comes from: started in the application, played as a video, or found in the band's
 * data.
 */
export const ActivitySessionOrigin = enumOf(['ActivityDomain', 'Playback', 'DataSync']);
export type ActivitySessionOrigin = keyof typeof ActivitySessionOrigin;

/** The movements of camera workouts, as the service names them. */
export const WorkoutsAIExercise = enumOf([
  'CrabContralateralToeTouch',
  'CurtsyLunge',
  'GoodMorning',
  'HighLowBoat',
  'HipBridgeWithReach',
  'InchwormWithPushup',
  'JumpSquat',
  'JumpingJack',
  'KneelingPushup',
  'LateralLeftLunge',
  'LateralLeftLungeKneeRaise',
  'LateralRightLunge',
  'LateralRightLungeKneeRaise',
  'PlankKneeElbow',
  'PlankSawOnForearm',
  'PlankToAnkleTap',
  'PlankToDowndog',
  'PowerJack',
  'Pushup',
  'PushupWithForwardReach',
  'QuadrupedShoulderTap',
  'ReverseLeftLungeWithRotation',
  'ReverseLunge',
  'ReverseRightLungeWithRotation',
  'SingleLeftLegDeadlift',
  'SingleLegHipBridge',
  'SingleRightLegDeadlift',
  'Squat',
  'SquatThrust',
  'SumoSquat',
  'Superman',
  'TPushup',
  'VUpAlternatingToeTouch',
]);
export type WorkoutsAIExercise = keyof typeof WorkoutsAIExercise;

/** All states but "Available" count as no data. */
export const WorkoutsAIMovementsFeatureAvailabilityStatus = enumOf([
  'Available',
  'Gated',
  'Omitted',
]);
export type WorkoutsAIMovementsFeatureAvailabilityStatus =
  keyof typeof WorkoutsAIMovementsFeatureAvailabilityStatus;

/** One list for each family of movements whose form errors the camera knows. */
export const MOVEMENT_ERROR_FIELDS = [
  'squatWorkoutsAIMovementErrors',
  'pushupWorkoutsAIMovementErrors',
  'sideLungeWorkoutsAIMovementErrors',
  'squatThrustWorkoutsAIMovementErrors',
  'plankToDowndogWorkoutsAIMovementErrors',
  'kneelingPushupWorkoutsAIMovementErrors',
  'vUpWorkoutsAIMovementErrors',
  'reverseLungeWorkoutsAIMovementErrors',
  'goodMorningWorkoutsAIMovementErrors',
  'jumpSquatWorkoutsAIMovementErrors',
  'tPushupWorkoutsAIMovementErrors',
  'plankToAnkleTapWorkoutsAIMovementErrors',
  'reverseLungeWithRotationWorkoutsAIMovementErrors',
  'inchwormWithPushupWorkoutsAIMovementErrors',
  'pushupWithForwardReachWorkoutsAIMovementErrors',
  'plankSawOnForearmWorkoutsAIMovementErrors',
  'singleLegDeadliftWorkoutsAIMovementErrors',
] as const;
export type MovementErrorField = (typeof MOVEMENT_ERROR_FIELDS)[number];
