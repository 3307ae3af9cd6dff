import { useEffect } from 'react';

import { PfpDadeLog } from '#fitness-plan/metrics';

import {
  calculateYDomain,
  getMinMaxForModelBasedTargets,
  getMinMaxForStaticTargets,
  goalHasModelBasedTarget,
} from './chartValues';
import { ProgressTitleBlock } from './ProgressTitleBlock';
import { ProgressWidgetFrame } from './ProgressWidgetFrame';
import type { TargetPlanInput } from './ProgressWidgetInput';
import { ProjectedRange, StaticTarget } from './targetLayers';
import { useProgressPoints } from './useProgressPoints';

/**
 * Shows a plan with a target from its first figure on. Later figures are added when they have
 * loaded.
 */
export function TargetPlanProgress(plan: TargetPlanInput) {
  const { goal, planLength, initialMetricValue, targetValueForMetric: target } = plan;
  const { points, newest } = useProgressPoints(plan);

  const hasInitialPoint = Boolean(initialMetricValue);
  useEffect(() => {
    if (hasInitialPoint) return;
    PfpDadeLog.error('Attempting to show non generic plan widget without initial point');
  }, [hasInitialPoint]);

  const values = points.map(({ y }) => y);
  const [first] = values;
  const hasOwnTarget = goalHasModelBasedTarget(goal);
  // Without a first figure, the target can't be drawn.
  if (first === undefined && hasOwnTarget) {
    return <ProgressTitleBlock plan={plan} point={undefined} />;
  }

  const ends =
    target && first !== undefined && hasOwnTarget
      ? getMinMaxForModelBasedTargets(goal, target.min, target.max, first)
      : getMinMaxForStaticTargets(goal);
  const shown = [...values, ...ends];

  return (
    <ProgressWidgetFrame
      plan={plan}
      points={points}
      newest={newest}
      valueDomain={calculateYDomain(ends, Math.min(...shown), Math.max(...shown))}
    >
      {first !== undefined && hasOwnTarget ? (
        <ProjectedRange goal={goal} first={first} ends={ends} planLength={planLength} />
      ) : (
        <StaticTarget value={ends[0]} planLength={planLength} />
      )}
    </ProgressWidgetFrame>
  );
}
