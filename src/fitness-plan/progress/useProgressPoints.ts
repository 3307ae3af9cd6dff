import { useEffect, useEffectEvent, useState } from 'react';

import { PfpDadeLog, useMeasurementsKey } from '#fitness-plan/metrics';
import { describeError, onInternetReachable } from '#platform/utilities';

import {
  getWeeklyDataPointsForProgressWidget,
  type ProgressDataPoint,
} from './getWeeklyDataPointsForProgressWidget';
import type { GenericPlanInput, TargetPlanInput } from './ProgressWidgetInput';

interface Answer {
  /** Which plan it's about. */
  plan: string;
  points: readonly ProgressDataPoint[];
  hasFailed: boolean;
}

/** The plan's figures from its first one on. What wasn't measured isn't among them. */
export function useProgressPoints(input: GenericPlanInput | TargetPlanInput) {
  const { goal, startDate, planLength, initialMetricValue = 0, initialMetricId = '' } = input;
  const plan = `${goal} ${startDate} ${planLength}`;
  const measurements = useMeasurementsKey();
  const [attempt, setAttempt] = useState(0);
  const [lastAnswer, setAnswer] = useState<Answer>();
  const answer = lastAnswer?.plan === plan ? lastAnswer : undefined;

  const tryAgain = () => setAttempt((last) => last + 1);
  const loadWhatFailed = useEffectEvent(() => {
    if (answer?.hasFailed) tryAgain();
  });
  useEffect(() => onInternetReachable(() => loadWhatFailed()), []);

  useEffect(() => {
    let isWanted = true;
    PfpDadeLog.verbose(`Getting weekly points for ${planLength} weeks from ${startDate}`);
    getWeeklyDataPointsForProgressWidget(goal, startDate, planLength).then(
      (points) => {
        if (isWanted) setAnswer({ plan, points, hasFailed: false });
      },
      (error: unknown) => {
        PfpDadeLog.error(
          `Could not fetch data points from chronel, reason: ${describeError(error)}`,
        );
        // What was known stays.
        const keepPoints = (held?: Answer) => (held?.plan === plan ? held.points : []);
        if (isWanted) setAnswer((held) => ({ plan, points: keepPoints(held), hasFailed: true }));
      },
    );
    return () => {
      isWanted = false;
    };
  }, [goal, startDate, planLength, plan, measurements, attempt]);

  const initialPoint = { x: 0, y: initialMetricValue, id: initialMetricId };
  return {
    points: [initialPoint, ...(answer?.points ?? [])].filter(({ y }) => y > 0),
    isLoading: !answer,
    hasFailed: answer?.hasFailed === true,
    tryAgain,
  };
}
