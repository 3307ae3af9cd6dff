import { useIsTooYoungForScans } from '#body-scan';
import { getWeekOfPlan } from '#fitness-plan';
import { daysSinceDate } from '#fitness-plan/base';

import { ProgressTitleBlock } from './ProgressTitleBlock';
import { ProgressWidgetFrame } from './ProgressWidgetFrame';
import type { GenericPlanInput } from './ProgressWidgetInput';
import { GenericPlanChromeRow, GenericPlanWeekOnePromo } from './promos';
import { hasPromo } from './promoTexts';
import { ProgressError, ProgressSkeleton } from './states';
import { useProgressPoints } from './useProgressPoints';

/** The margin of the value axis, if the values differ. */
const MARGIN = 10;

function getValueDomain(values: readonly number[]): readonly [number, number] {
  const bottom = Math.floor(Math.min(...values));
  const top = Math.ceil(Math.max(...values));
  return bottom === top ? [bottom, top] : [bottom - MARGIN, top + MARGIN];
}

/**
 * Shows the measurements of a plan without a target. While the plan runs, it also offers a target.
 */
export function GenericPlanProgress(plan: GenericPlanInput) {
  const { goal, startDate, endDate } = plan;
  const isTooYoung = useIsTooYoungForScans();
  const { points, newest, isLoading, hasFailed, tryAgain } = useProgressPoints(plan);

  if (points.length === 0) {
    // While this isn't known, there may still be figures.
    if (isLoading || isTooYoung === undefined) return <ProgressSkeleton />;
    if (hasFailed) return <ProgressError onTryAgain={tryAgain} />;
  }
  const canBeMeasured = goal === 'MOVE_BETTER' || isTooYoung === false;
  const canGetTarget = hasPromo(goal) && canBeMeasured && daysSinceDate(endDate) <= 0;
  if (canGetTarget && getWeekOfPlan(startDate) === 1)
    return <GenericPlanWeekOnePromo goal={goal} />;

  return (
    <>
      {points.length > 0 ? (
        <ProgressWidgetFrame
          plan={plan}
          points={points}
          newest={newest}
          valueDomain={getValueDomain(points.map(({ y }) => y))}
        />
      ) : (
        !canGetTarget && <ProgressTitleBlock plan={plan} point={newest} />
      )}
      {canGetTarget && <GenericPlanChromeRow goal={goal} />}
    </>
  );
}
