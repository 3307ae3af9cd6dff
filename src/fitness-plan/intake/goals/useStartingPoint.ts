import { useEffect, useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { doesUserHaveActivePlan } from '#fitness-plan/data';
import { dadeCohortsClient, PfpDadeLog, type DadeCohort } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { useUserProfileData, type UserProfile } from '#platform/persons';
import { describeError, onInternetReachable } from '#platform/utilities';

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
  const [attempt, setAttempt] = useState(0);
  const [measurement, setMeasurement] = useState<Measurement | null | 'failed'>();
  const hasFailed = measurement === 'failed';

  function tryAgain() {
    setMeasurement(undefined);
    setAttempt((last) => last + 1);
  }

  useEffect(() => {
    let isWanted = true;
    async function find(): Promise<Measurement | null> {
      if (isGenericPlan) return null;
      const known = isEditingPlan ? readRunningPlan(goal) : undefined;
      return known === undefined ? getGoalMetricFromChronel(goal) : known;
    }
    void find()
      .catch((error: unknown) => {
        PfpDadeLog.error(`No plan can begin without the goal's figure: ${describeError(error)}`);
        return 'failed' as const;
      })
      .then((found) => isWanted && setMeasurement(found));
    return () => void (isWanted = false);
  }, [goal, isGenericPlan, isEditingPlan, attempt]);

  useEffect(() => (hasFailed ? onInternetReachable(tryAgain) : undefined), [hasFailed]);

  const isKnown = measurement !== undefined && measurement !== 'failed' && !isLoading;
  return {
    start: isKnown
      ? { measurement, cohort: findCohort(goal, measurement, userProfile) }
      : undefined,
    hasFailed,
    tryAgain,
  };
}
