import { navigate } from '#core/navigation';
import { buildMovementAssessmentEndCallback, isFtueInBrask } from '#fitness-plan/actions';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';

/** It leads back here, whether it was done or not. */
export function openMovementAssessment(): void {
  pfpAnalyticsEventLogger.logMovementAssessmentStartEvent();
  navigate('BraskSetupPage', {
    firstTimeUser: isFtueInBrask(),
    assessmentEndCallback: buildMovementAssessmentEndCallback(),
  });
}
