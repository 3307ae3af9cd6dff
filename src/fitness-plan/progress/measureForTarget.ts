import { navigate } from '#core/navigation';
import {
  navigateToBodyScanAndThenBackToFitnessHubPage,
  navigateToMovementAssessment,
} from '#fitness-plan/actions';
import { hasRecentMeasurement } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

const enhancePlan = (sessionIdToWaitFor?: string) =>
  navigate('FitnessIntakeFlow', { enhancePlan: true, sessionIdToWaitFor });

/**
 * Opens the goal's measurement, unless there's a recent one, and then the intake of a plan with a
 * target.
 */
export function measureForTarget(goal: OutcomeGoalTypeEnum): void {
  if (hasRecentMeasurement(goal)) enhancePlan();
  else if (goal === 'MOVE_BETTER') navigateToMovementAssessment(enhancePlan);
  else navigateToBodyScanAndThenBackToFitnessHubPage(false, enhancePlan);
}
