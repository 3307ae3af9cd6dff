import { navigate } from '#core/navigation';
import {
  buildMovementAssessmentEndCallback,
  isFtueInBrask,
  navigateToBodyScanAndThenBackToFitnessHubPage,
} from '#fitness-plan/actions';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

const enhancePlan = () => navigate('FitnessIntakeFlow', { enhancePlan: true });

/** Leads to the goal's measurement, and from there to a plan that has a target. */
export function measureForTarget(goal: OutcomeGoalTypeEnum): void {
  if (goal === 'MOVE_BETTER') {
    pfpAnalyticsEventLogger.logMovementAssessmentStartEvent();
    navigate('BraskSetupPage', {
      firstTimeUser: isFtueInBrask(),
      assessmentEndCallback: buildMovementAssessmentEndCallback(enhancePlan),
    });
    return;
  }
  pfpAnalyticsEventLogger.logVbcScanStartEvent();
  navigateToBodyScanAndThenBackToFitnessHubPage(false, enhancePlan);
}
