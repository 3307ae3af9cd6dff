import { useEffect, useState } from 'react';

import { isTestingBuild } from '#fitness-plan/base';
import { fitRecMetricsDade, PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { describeError, onInternetReachable } from '#platform/utilities';

import { debugNoRealDataMockMetricsBeta3 } from './debugMetrics';
import { getGoalMetricFromChronelBeta3, type GoalMetricsBeta3 } from './goalMetrics';

interface Answer {
  goal: OutcomeGoalTypeEnum;
  metrics: GoalMetricsBeta3 | null;
  hasFailed: boolean;
}

async function load(goal: OutcomeGoalTypeEnum): Promise<Answer> {
  try {
    return { goal, metrics: await getGoalMetricFromChronelBeta3(goal), hasFailed: false };
  } catch (error) {
    if (isTestingBuild()) {
      PfpDadeLog.info("Mocking goal metrics since it's a testing build");
      return { goal, metrics: debugNoRealDataMockMetricsBeta3[goal], hasFailed: true };
    }
    PfpDadeLog.error(`Failed to fetch the user's goal metrics. ${describeError(error)}`);
    fitRecMetricsDade.recordCounter('getGoalMetricFromChronelErrors', 'Count', 1);
    return { goal, metrics: null, hasFailed: true };
  }
}

/**
 * A goal's newest figures: undefined while they load, null if there are none. What has failed is
 * asked for again when the network is back.
 */
export function useGoalMetrics(goal: OutcomeGoalTypeEnum): GoalMetricsBeta3 | null | undefined {
  const [answer, setAnswer] = useState<Answer>();
  const [attempt, setAttempt] = useState(0);
  const hasFailed = answer?.hasFailed === true;

  useEffect(() => {
    let isWanted = true;
    void load(goal).then((loaded) => isWanted && setAnswer(loaded));
    return () => void (isWanted = false);
  }, [goal, attempt]);

  useEffect(
    () => (hasFailed ? onInternetReachable(() => setAttempt((last) => last + 1)) : undefined),
    [hasFailed],
  );

  return answer?.goal === goal ? answer.metrics : undefined;
}
