import type { ExpectedChange } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

interface PlanInput {
  goal: OutcomeGoalTypeEnum;
  /** The plan's length in weeks. */
  planLength: number;
  /** The plan's first and last local day. */
  startDate: string;
  endDate: string;
  /** The figure at the plan's start. 0 means that there is none. */
  initialMetricValue?: number;
  initialMetricId?: string;
}

export interface TargetPlanInput extends PlanInput {
  /** The expected change of the figure over the whole plan. */
  targetValueForMetric?: ExpectedChange;
}

export interface GenericPlanInput extends PlanInput {
  isGenericPlan: true;
}

export type ProgressWidgetInput = { missingData: true } | GenericPlanInput | TargetPlanInput;
