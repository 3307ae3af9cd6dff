import { enumOf } from '#platform/utilities';

/** The problems in a workout's record that were corrected before it was sent. */
export const StatusSubCategory = enumOf([
  'FeatureInputStatusAvailableGenericOmittedFeatureProvided',
  'FeatureInputStatusAvailableGenericGatedFeatureProvided',
  'FeatureInputStatusAvailableFieldUndefined',
  'FeatureInputStatusOmittedFieldProvided',
  'FeatureInputStatusOmittedGenericOmittedFeatureUndefined',
  'FeatureInputStatusOmittedGenericGatedFeatureProvided',
  'FeatureInputStatusGatedGenericOmittedFeatureProvided',
  'FeatureInputStatusGatedGenericGatedFeatureUndefined',
  'FeatureInputStatusGatedFieldProvided',
  'WorkoutsAIMovementsV2InputPerfectRepsPercentageTooLow',
  'WorkoutsAIMovementsV2InputPerfectRepsPercentageTooHigh',
  'WorkoutsAIMovementsRoundInputInvalidRoundIndex',
  'WorkoutsAIMovementV2InputTotalRepsInvalid',
  'WorkoutsAIMovementV2InputTotalRepsTooLow',
  'WorkoutsAIMovementV2InputCompletedRepsInvalid',
  'WorkoutsAIMovementV2InputCompletedRepsTooLow',
  'WorkoutsAIMovementV2InputCompletedRepsTooHigh',
  'WorkoutsAIMovementErrorsInputExerciseInvalid',
  'WorkoutsAIMovementErrorsInputErrorsMissing',
  'WorkoutsAIMovementErrorsInputErrorsMismatch',
  'WorkoutsAIMovementErrorInputSeverityInvalid',
  'WorkoutsAIMovementErrorInputSeverityTooLow',
  'WorkoutsAIMovementErrorInputSeverityTooHigh',
  'WorkoutsAIMovementErrorInputRepIndexInvalid',
  'WorkoutsAIMovementsRoundInputExercisesEmpty',
  'WorkoutsAIMovementsV2InputRoundsEmpty',
]);
export type StatusSubCategory = keyof typeof StatusSubCategory;
