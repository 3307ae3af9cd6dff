import { useCallback, useEffect } from 'react';

import { lastPoints, useMeasurementsKey } from '#fitness-plan/metrics';
import { useAsyncLoader } from '#platform/loading';
import { filterMap } from '#platform/utilities';

import {
  getWeeklyDataPointsForProgressWidget,
  type ProgressDataPoint,
} from './getWeeklyDataPointsForProgressWidget';
import type { GenericPlanInput, TargetPlanInput } from './ProgressWidgetInput';

const NONE: readonly ProgressDataPoint[] = [];

/** The figure's points since the plan began. Values that weren't measured are left out. */
export function useProgressPoints(input: GenericPlanInput | TargetPlanInput) {
  const { goal, startDate, planLength, initialMetricValue = 0, initialMetricId = '' } = input;
  const plan = `${goal} ${startDate}`;
  const recall = useCallback(() => lastPoints.open(plan).recall(), [plan]);
  const load = useCallback(async () => {
    const { keep } = lastPoints.open(plan);
    const points = await getWeeklyDataPointsForProgressWidget(goal, startDate);
    void keep(points);
    return points;
  }, [plan, goal, startDate]);
  const { value: last } = useAsyncLoader(recall);
  const { status, value = last, reload, reloadWithoutSpinner } = useAsyncLoader(load);
  const measurements = useMeasurementsKey();
  useEffect(() => reloadWithoutSpinner(), [measurements, reloadWithoutSpinner]);

  const measured = [
    { x: 0, y: initialMetricValue, id: initialMetricId },
    ...(value ?? NONE).filter(({ id }) => id !== initialMetricId),
  ].filter(({ y }) => y > 0);

  return {
    /** Measurements from a few days after the plan still show its result. */
    points: filterMap(measured, (point) =>
      point.x < planLength + 1 ? { ...point, x: Math.min(point.x, planLength) } : null,
    ),
    newest: measured.at(-1),
    isLoading: !value && status === 'loading',
    hasFailed: !value && status === 'error',
    tryAgain: reload,
  };
}
