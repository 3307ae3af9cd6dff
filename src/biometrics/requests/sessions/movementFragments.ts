import { MOVEMENT_ERROR_FIELDS, type MovementErrorField } from './vocabulary';

export const genericGatedFeatureFields = /* GraphQL */ `
  fragment GenericGatedFeatureFields on GenericGatedFeature {
    reason
  }
`;

export const genericOmittedFeatureFields = /* GraphQL */ `
  fragment GenericOmittedFeatureFields on GenericOmittedFeature {
    omittedReason
  }
`;

/** The type for "squatWorkoutsAIMovementErrors" is "SquatWorkoutsAIMovementError". */
const typeOf = (field: MovementErrorField) => field.charAt(0).toUpperCase() + field.slice(1, -1);

function fragmentOf(field: MovementErrorField): string {
  return field === 'reverseLungeWithRotationWorkoutsAIMovementErrors'
    ? 'ReverseLungeWithRotationAIMovementErrorFields'
    : `${typeOf(field)}Fields`;
}

const errorLists = MOVEMENT_ERROR_FIELDS.map((field) => `${field} { ...${fragmentOf(field)} }`);
const errorFragments = MOVEMENT_ERROR_FIELDS.map(
  (field) => `fragment ${fragmentOf(field)} on ${typeOf(field)} { severity repIndex error }`,
);

/**
 * Selects a camera workout's results. A request that uses this needs the two generic fragments too.
 */
export const workoutsAIMovementsV2Fields = `
  fragment WorkoutsAIMovementsV2Fields on WorkoutsAIMovementsV2 {
    rounds { ...WorkoutsAIMovementsRoundFields }
    overview {
      ...WorkoutsAIMovementsOverviewFields
      ...GenericGatedFeatureFields
      ...GenericOmittedFeatureFields
    }
    highlight {
      ...WorkoutsAIMovementsHighlightFields
      ...GenericGatedFeatureFields
      ...GenericOmittedFeatureFields
    }
    focusArea {
      ...WorkoutsAIMovementsFocusAreaFields
      ...GenericGatedFeatureFields
      ...GenericOmittedFeatureFields
    }
    perfectRepsPercentage
  }

  fragment WorkoutsAIMovementsRoundFields on WorkoutsAIMovementsRound {
    roundIndex
    exercises { ...WorkoutsAIMovementV2Fields }
  }

  fragment WorkoutsAIMovementV2Fields on WorkoutsAIMovementV2 {
    exercise
    totalReps
    completedReps
    errors {
      ...WorkoutsAIMovementErrorsFields
      ...GenericGatedFeatureFields
      ...GenericOmittedFeatureFields
    }
  }

  fragment WorkoutsAIMovementErrorsFields on WorkoutsAIMovementErrors {
    ${errorLists.join('\n')}
  }

  ${errorFragments.join('\n')}

  fragment WorkoutsAIMovementsOverviewFields on WorkoutsAIMovementsOverview { message trend }
  fragment WorkoutsAIMovementsHighlightFields on WorkoutsAIMovementsHighlight { exercise message }
  fragment WorkoutsAIMovementsFocusAreaFields on WorkoutsAIMovementsFocusArea { exercise message }
`;
