import type { IntakePageProps } from '../IntakeFlowContext';

/** The name of the intake's kind in statistics. "FTUE" is a new plan. */
export function getIntakeKind({
  enhancePlan,
  isEditingPlan,
}: Pick<IntakePageProps, 'enhancePlan' | 'isEditingPlan'>) {
  if (enhancePlan) return 'ENHANCE_PLAN';
  return isEditingPlan ? 'EDIT_PLAN' : 'FTUE';
}
