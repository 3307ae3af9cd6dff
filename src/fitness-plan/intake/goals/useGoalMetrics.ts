import { useCallback } from 'react';

import { isTestingBuild } from '#fitness-plan/base';
import { fitRecMetricsDade, PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { useAsyncLoader } from '#platform/loading';

import { debugNoRealDataMockMetricsBeta3 } from './debugMetrics';
import { getGoalMetricFromChronelBeta3, type GoalMetricsBeta3 } from './goalMetrics';

async function load(goal: OutcomeGoalTypeEnum): Promise<GoalMetricsBeta3 | null> {
  try {
    return await getGoalMetricFromChronelBeta3(goal);
  } catch (error) {
    if (isTestingBuild()) PfpDadeLog.info("Mocking goal metrics since it's a testing build");
    else fitRecMetricsDade.recordCounter('getGoalMetricFromChronelErrors', 'Count', 1);
    throw error;
  }
}

/** A goal's newest figures: undefined while they load, null if there are none. */
export function useGoalMetrics(goal: OutcomeGoalTypeEnum): GoalMetricsBeta3 | null | undefined {
  const { status, value } = useAsyncLoader(useCallback(() => load(goal), [goal]));
  if (status !== 'error') return value;
  return isTestingBuild() ? debugNoRealDataMockMetricsBeta3[goal] : null;
}
