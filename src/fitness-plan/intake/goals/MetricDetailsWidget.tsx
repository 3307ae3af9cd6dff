import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

import { MetricDetailsBeta3 } from './MetricDetails';
import { useGoalMetrics } from './useGoalMetrics';
import { useNormalRange } from './useNormalRange';

interface MetricDetailsWidgetProps {
  goal: OutcomeGoalTypeEnum;
  /** Whether the figures are on the page with a running plan's newest measurement. */
  inMiniResults: boolean;
}

/** Loads and shows where somebody stands on the way to their goal. */
export function MetricDetailsWidget({ goal, inMiniResults }: MetricDetailsWidgetProps) {
  const goalInfo = useGoalMetrics(goal);
  const { from, to } = useNormalRange(goal);

  return (
    <MetricDetailsBeta3
      goal={goal}
      goalInfo={goalInfo}
      bodyFatPercentageRangeLow={from}
      bodyFatPercentageRangeHigh={to}
      inMiniResults={inMiniResults}
    />
  );
}
