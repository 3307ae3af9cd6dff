import { useEffect } from 'react';

import { usePfpDomain, type PfpFitnessProgram } from '#fitness-plan';
import { usePlanAnswer } from '#fitness-plan/data';
import { PfpDadeLog } from '#fitness-plan/metrics';

import { goalHasModelBasedTarget } from './chartValues';
import { GenericPlanProgress } from './GenericPlanProgress';
import type { GenericPlanInput, ProgressWidgetInput, TargetPlanInput } from './ProgressWidgetInput';
import { ProgressError, ProgressSkeleton } from './states';
import { TargetPlanProgress } from './TargetPlanProgress';

function describeProgram(program: PfpFitnessProgram | null | undefined): ProgressWidgetInput {
  if (!program?.plannedDurationWeeks || program.goal.type === 'NO_GOAL') {
    return { missingData: true };
  }
  const { plannedDurationWeeks: planLength, startDate, endDate, projections } = program;
  const plan = { goal: program.goal.type, planLength, startDate, endDate };
  if (!projections) return { ...plan, isGenericPlan: true };

  const { initialValue, assessmentId, target } = projections;
  return {
    ...plan,
    initialMetricValue: initialValue,
    initialMetricId: assessmentId,
    targetValueForMetric: target && { min: target.differenceMin, max: target.differenceMax },
  };
}

const hasTarget = (plan: GenericPlanInput | TargetPlanInput): plan is TargetPlanInput =>
  !('isGenericPlan' in plan) &&
  (plan.targetValueForMetric !== undefined || !goalHasModelBasedTarget(plan.goal));

/** Waits for the plan. If it can't be had, the person can ask for it once more. */
function ProgressWidgetMissingData() {
  const { answer, reload } = usePlanAnswer();

  useEffect(() => {
    if (answer === 'loading') return;
    PfpDadeLog.error('Attempted to display progress widget with missing data');
  }, [answer]);

  return answer === 'loading' ? <ProgressSkeleton /> : <ProgressError onTryAgain={reload} />;
}

/** The chart for any plan, whether the store knows it or not. */
export function _DadeProgressWidget(plan: ProgressWidgetInput) {
  if ('missingData' in plan) return <ProgressWidgetMissingData />;
  return hasTarget(plan) ? (
    <TargetPlanProgress {...plan} />
  ) : (
    <GenericPlanProgress {...plan} isGenericPlan />
  );
}

/** How the figure of the plan's goal goes, week by week. */
export function DadeProgressWidget() {
  const program = usePfpDomain(({ fitnessProgram }) => fitnessProgram);
  return <_DadeProgressWidget key={program?.programId} {...describeProgram(program)} />;
}
