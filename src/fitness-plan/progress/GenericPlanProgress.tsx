import { getWeekOfPlan } from '#fitness-plan/base';

import { ProgressTitleBlock } from './ProgressTitleBlock';
import { ProgressWidgetFrame } from './ProgressWidgetFrame';
import type { GenericPlanInput } from './ProgressWidgetInput';
import { GenericPlanChromeRow, GenericPlanWeekOnePromo } from './promos';
import { hasPromo } from './promoTexts';
import { ProgressError, ProgressSkeleton } from './states';
import { useProgressPoints } from './useProgressPoints';

/** Around values that differ. */
const MARGIN = 10;

function getValueDomain(values: readonly number[]): readonly [number, number] {
  const bottom = Math.floor(Math.min(...values));
  const top = Math.ceil(Math.max(...values));
  return bottom === top ? [bottom, top] : [bottom - MARGIN, top + MARGIN];
}

/** A plan without a target: what was measured, or an invitation to a measurement. */
export function GenericPlanProgress(plan: GenericPlanInput) {
  const { goal, startDate } = plan;
  const { points, isLoading, hasFailed, tryAgain } = useProgressPoints(plan);

  if (points.length > 0) {
    return (
      <ProgressWidgetFrame
        plan={plan}
        points={points}
        valueDomain={getValueDomain(points.map(({ y }) => y))}
        dateFormat="dd/MM"
      />
    );
  }
  // There may be figures.
  if (isLoading) return <ProgressSkeleton />;
  if (hasFailed) return <ProgressError onTryAgain={tryAgain} />;

  if (!hasPromo(goal)) return <ProgressTitleBlock plan={plan} point={undefined} />;
  return getWeekOfPlan(startDate) === 1 ? (
    <GenericPlanWeekOnePromo goal={goal} />
  ) : (
    <GenericPlanChromeRow goal={goal} />
  );
}
