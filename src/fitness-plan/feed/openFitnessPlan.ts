import { navigate } from '#core/navigation';
import { hasFinishedPlan, isWithoutPlan } from '#fitness-plan/data';

/** Opens the fitness hub, or leads the person to a plan if the hub has nothing to show. */
export function openFitnessPlan(): void {
  navigate(isWithoutPlan() && !hasFinishedPlan() ? 'FitnessIntakeFlow' : 'FitnessHubPage');
}
