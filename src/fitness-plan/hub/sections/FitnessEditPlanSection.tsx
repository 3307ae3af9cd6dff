import { PFPEditPlan } from '#fitness-plan/up-next';

import { useDisplayOptions } from '../data/displayOptions';
import { useComponentMountMetric } from '../data/hubMetrics';

export function FitnessEditPlanSection() {
  useComponentMountMetric('PfpEditPlanMount');
  const { enableEditPlanButton } = useDisplayOptions('fitnessPlan');
  return enableEditPlanButton ? <PFPEditPlan /> : null;
}
