import { useCallback } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { doesUserHaveActivePlan } from '#fitness-plan/data';
import { dadeCohortsClient, type DadeCohort } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { useAsyncLoader } from '#platform/loading';
import { useUserProfileData, type UserProfile } from '#platform/persons';

import { getCohortTraits } from './getCohortTraits';
import { getGoalMetricFromChronel, type GoalMetric } from './goalMetrics';

type Measurement = Pick<GoalMetric, 'metricId' | 'metricValue'>;

interface StartingPoint {
  /** Null for a plan without a target. */
  measurement: Measurement | null;
  cohort: DadeCohort;
}

interface StartingPointOptions {
  /** The person goes on without a measurement. */
  isGenericPlan?: boolean;
  /** The plan that runs keeps its goal, and with it the measurement that it began with. */
  isEditingPlan?: boolean;
}

/** Undefined, if the running plan has another goal. */
function readRunningPlan(goal: OutcomeGoalTypeEnum): Measurement | null | undefined {
  const { fitnessProgram } = getPfpDomain();
  if (!doesUserHaveActivePlan() || fitnessProgram?.goal.type !== goal) return undefined;
  const { initialValue, assessmentId = '' } = fitnessProgram.projections ?? {};
  return initialValue === undefined ? null : { metricId: assessmentId, metricValue: initialValue };
}

function findCohort(
  goal: OutcomeGoalTypeEnum,
  measurement: Measurement | null,
  profile: UserProfile,
): DadeCohort {
  const traits = getCohortTraits(profile);
  if (!measurement || !traits) return dadeCohortsClient.getGenericCohort();
  const { age, gender } = traits;
  return dadeCohortsClient.getDadeCohortForCustomer(goal, measurement.metricValue, age, gender);
}

/** Where a plan would begin, and what it could promise. */
export function useStartingPoint(
  goal: OutcomeGoalTypeEnum,
  { isGenericPlan = false, isEditingPlan = false }: StartingPointOptions,
): { start?: StartingPoint; hasFailed: boolean; tryAgain: () => void } {
  const { userProfile, isLoading } = useUserProfileData();
  const find = useCallback(async (): Promise<Measurement | null> => {
    if (isGenericPlan) return null;
    const known = isEditingPlan ? readRunningPlan(goal) : undefined;
    return known === undefined ? getGoalMetricFromChronel(goal) : known;
  }, [goal, isGenericPlan, isEditingPlan]);
  const { status, value: measurement, reload } = useAsyncLoader(find);

  return {
    start:
      measurement === undefined || isLoading
        ? undefined
        : { measurement, cohort: findCohort(goal, measurement, userProfile) },
    hasFailed: status === 'error',
    tryAgain: reload,
  };
}
