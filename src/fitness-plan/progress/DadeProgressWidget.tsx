import { useEffect, type ReactNode } from 'react';

import { usePfpDomain, type PFPDomainState, type PfpFitnessProgram } from '#fitness-plan';
import { usePlanAnswer } from '#fitness-plan/data';
import { PfpDadeLog } from '#fitness-plan/metrics';

import { goalHasModelBasedTarget } from './chartValues';
import { GenericPlanProgress } from './GenericPlanProgress';
import type { GenericPlanInput, ProgressWidgetInput, TargetPlanInput } from './ProgressWidgetInput';
import { ProgressError, ProgressSkeleton } from './states';
import { TargetPlanProgress } from './TargetPlanProgress';
import { useProgressPoints } from './useProgressPoints';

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

/** Shows while the plan's data are missing. If they can't be loaded, the person can try again. */
function ProgressWidgetMissingData() {
  const { answer, reload } = usePlanAnswer();

  useEffect(() => {
    if (answer === 'loading') return;
    PfpDadeLog.error('Attempted to display progress widget with missing data');
  }, [answer]);

  return answer === 'loading' ? <ProgressSkeleton /> : <ProgressError onTryAgain={reload} />;
}

/** The chart for any plan, even if the store doesn't know it. */
export function _DadeProgressWidget(plan: ProgressWidgetInput) {
  if ('missingData' in plan) return <ProgressWidgetMissingData />;
  return hasTarget(plan) ? (
    <TargetPlanProgress {...plan} />
  ) : (
    <GenericPlanProgress {...plan} isGenericPlan />
  );
}

const getProgram = ({ fitnessProgram }: PFPDomainState) => fitnessProgram;

interface IfMeasuredProps {
  children: ReactNode;
  otherwise: ReactNode;
}

function IfPoints({
  plan,
  children,
  otherwise,
}: IfMeasuredProps & { plan: GenericPlanInput | TargetPlanInput }) {
  const { newest, isLoading, hasFailed } = useProgressPoints(plan);
  return newest || isLoading || hasFailed ? children : otherwise;
}

/** Shows its children if the plan's goal has a figure, or as long as nobody can tell. */
export function IfMeasured({ children, otherwise }: IfMeasuredProps) {
  const plan = describeProgram(usePfpDomain(getProgram));
  if ('missingData' in plan) return otherwise;
  return (
    <IfPoints plan={plan} otherwise={otherwise}>
      {children}
    </IfPoints>
  );
}

/** The chart of the goal's figure, week by week. */
export function DadeProgressWidget() {
  const program = usePfpDomain(getProgram);
  return <_DadeProgressWidget key={program?.programId} {...describeProgram(program)} />;
}
