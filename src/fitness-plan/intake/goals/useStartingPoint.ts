import { useCallback } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { dadeCohortsClient, type DadeCohort } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { useAsyncLoader } from '#platform/loading';
import { useUserProfileData, type UserProfileData } from '#platform/persons';

import { getCohortTraits } from './getCohortTraits';
import { getGoalMetricFromChronel, type GoalMetric } from './goalMetrics';
import { hasOwnTarget } from './planSelection';

type Measurement = Pick<GoalMetric, 'metricId' | 'metricValue'>;

interface StartingPoint {
  /** The plan's first measurement. Null for a plan without a target. */
  measurement: Measurement | null;
  cohort: DadeCohort;
}

interface StartingPointOptions {
  /** Whether the person goes on without a measurement. */
  isGenericPlan?: boolean;
  /** Whether the running plan is changed. It keeps its goal and its first measurement. */
  isEditingPlan?: boolean;
}

/** The running plan's first measurement. Undefined if the plan has another goal. */
function readRunningPlan(goal: OutcomeGoalTypeEnum): Measurement | null | undefined {
  const { fitnessProgram } = getPfpDomain();
  if (!doesUserHaveActivePlan() || fitnessProgram?.goal.type !== goal) return undefined;
  const { initialValue, assessmentId = '' } = fitnessProgram.projections ?? {};
  return initialValue === undefined ? null : { metricId: assessmentId, metricValue: initialValue };
}

/**
 * The people whose results predict the person's. Undefined while the phone doesn't know the age and
 * sex that decide it.
 */
function findCohort(
  goal: OutcomeGoalTypeEnum,
  measurement: Measurement | null,
  { userProfile, isLoading, hasFailed }: UserProfileData,
): DadeCohort | undefined {
  const generic = dadeCohortsClient.getGenericCohort();
  if (!measurement || hasOwnTarget(goal, generic)) return generic;
  const traits = getCohortTraits(userProfile);
  // People who have never entered their age or sex get a plan without a target.
  if (!traits) return isLoading || hasFailed ? undefined : generic;
  const { age, gender } = traits;
  return dadeCohortsClient.getDadeCohortForCustomer(goal, measurement.metricValue, age, gender);
}

/** Finds where a plan would begin, and what it could promise. */
export function useStartingPoint(
  goal: OutcomeGoalTypeEnum,
  { isGenericPlan = false, isEditingPlan = false }: StartingPointOptions,
): { start?: StartingPoint; hasFailed: boolean; tryAgain: () => void } {
  const profile = useUserProfileData();
  const find = useCallback(async (): Promise<Measurement | null> => {
    if (isGenericPlan) return null;
    const known = isEditingPlan ? readRunningPlan(goal) : undefined;
    return known === undefined ? getGoalMetricFromChronel(goal) : known;
  }, [goal, isGenericPlan, isEditingPlan]);
  const { status, value: measurement, reload } = useAsyncLoader(find);

  if (measurement === undefined) return { hasFailed: status === 'error', tryAgain: reload };

  const cohort = findCohort(goal, measurement, profile);
  return {
    start: cohort && { measurement, cohort },
    hasFailed: !cohort && !profile.isLoading,
    tryAgain: () => void profile.refreshUserProfile(),
  };
}
