/*
 * Offers the movement assessment as an `AssessmentCard`, with the same icon in both looks. The
 * label differs before "BETA 2", and the version also decides between the two sets of texts.
 */
import { navigateToMovementAssessment } from '#fitness-plan/actions';
import { isCachedPfpVersionBefore, pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { IconMovement } from '#fitness-plan/pictures';

import { AssessmentCard } from './AssessmentCard';

/**
 * Serves both looks, so the interaction is logged in the same way whichever card was pressed.
 */
function takeAssessment() {
  pfpAnalyticsEventLogger.logUpNextBenchmarkInteraction('MOVEMENT');
  navigateToMovementAssessment();
}

/** Shows that a movement assessment is due. */
export const UpNextMovementComponent = () => (
  <AssessmentCard
    beforeBeta3={{
      titleKey: 'up_next_movement_title',
      labelKey: isCachedPfpVersionBefore('BETA 2')
        ? 'up_next_benchmark_label'
        : 'up_next_required_label',
      icon: IconMovement,
    }}
    fromBeta3={{
      titleKey: 'improve_mobility_assessment_title',
      descriptionKey: 'improve_mobility_assessment_description',
      icon: IconMovement,
    }}
    onPress={takeAssessment}
  />
);
