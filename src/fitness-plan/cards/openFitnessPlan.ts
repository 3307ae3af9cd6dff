import { navigate } from '#core/navigation';
import { doesUserHaveActivePlan } from '#fitness-plan/data';

/** The hub of whoever has a plan. Anybody else is led to one. */
export function openFitnessPlan(): void {
  navigate(doesUserHaveActivePlan() ? 'FitnessHubPage' : 'FitnessIntakeFlow');
}
