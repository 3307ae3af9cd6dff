import { useEffect } from 'react';

import { dadeCohortsClient, PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { useUserProfileData } from '#platform/persons';

import { getCohortTraits } from './getCohortTraits';

/** What is normal for people of that age and sex. Only body fat has a narrower range than "any". */
export function useNormalRange(goal: OutcomeGoalTypeEnum): { from?: number; to?: number } {
  const { userProfile, isLoading } = useUserProfileData();
  const { sex, birthYear } = userProfile;
  const traits = getCohortTraits(userProfile);
  const isUnknown = !traits && !isLoading;

  useEffect(() => {
    if (!isUnknown) return;
    PfpDadeLog.error(
      `Missing user profile data - sex undefined: ${!sex}, birthYear undefined: ${!birthYear}`,
    );
  }, [isUnknown, sex, birthYear]);

  if (!traits) return {};
  const { age, gender } = traits;
  return dadeCohortsClient.getNormalDadeCohortForCustomer(goal, age, gender).metricRange;
}
