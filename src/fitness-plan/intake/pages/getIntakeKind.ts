import type { IntakePageProps } from '../IntakeFlowContext';

/** What statistics call it. "FTUE" is a new plan. */
export function getIntakeKind({
  enhancePlan,
  isEditingPlan,
}: Pick<IntakePageProps, 'enhancePlan' | 'isEditingPlan'>) {
  if (enhancePlan) return 'ENHANCE_PLAN';
  return isEditingPlan ? 'EDIT_PLAN' : 'FTUE';
}
