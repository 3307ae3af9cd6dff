import { navigate } from '#core/navigation';
import { buildMovementAssessmentEndCallback, isFtueInBrask } from '#fitness-plan/actions';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';

export function openMovementAssessment(onComplete?: () => void): void {
  pfpAnalyticsEventLogger.logMovementAssessmentStartEvent();
  navigate('BraskSetupPage', {
    firstTimeUser: isFtueInBrask(),
    assessmentEndCallback: buildMovementAssessmentEndCallback(onComplete),
  });
}
