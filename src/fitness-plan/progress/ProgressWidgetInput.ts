import type { ExpectedChange } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

interface PlanInput {
  goal: OutcomeGoalTypeEnum;
  /** In weeks. */
  planLength: number;
  /** The first and the last local day. */
  startDate: string;
  endDate: string;
  /** What the plan began with. 0 is none. */
  initialMetricValue?: number;
  initialMetricId?: string;
}

export interface TargetPlanInput extends PlanInput {
  /** By how much the figure is to change over the whole plan. */
  targetValueForMetric?: ExpectedChange;
}

export interface GenericPlanInput extends PlanInput {
  isGenericPlan: true;
}

export type ProgressWidgetInput = { missingData: true } | GenericPlanInput | TargetPlanInput;
