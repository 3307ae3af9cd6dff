import { navigate } from '#core/navigation';
import {
  navigateToBodyScanAndThenBackToFitnessHubPage,
  navigateToMovementAssessment,
} from '#fitness-plan/actions';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

const enhancePlan = () => navigate('FitnessIntakeFlow', { enhancePlan: true });

/** Leads to the goal's measurement, and from there to a plan that has a target. */
export function measureForTarget(goal: OutcomeGoalTypeEnum): void {
  if (goal === 'MOVE_BETTER') navigateToMovementAssessment(enhancePlan);
  else navigateToBodyScanAndThenBackToFitnessHubPage(false, enhancePlan);
}
