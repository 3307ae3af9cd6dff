import { navigate } from '#core/navigation';
import { hasFinishedPlan, isWithoutPlan } from '#fitness-plan/data';

/** The hub, unless it has nothing to show: then the person is led to a plan. */
export function openFitnessPlan(): void {
  navigate(isWithoutPlan() && !hasFinishedPlan() ? 'FitnessIntakeFlow' : 'FitnessHubPage');
}
