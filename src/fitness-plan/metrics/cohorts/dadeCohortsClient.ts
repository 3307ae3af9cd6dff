import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

import { PfpDadeLog } from '../log';
import { DADE_GENERIC_COHORT, type DadeCohort } from './DadeCohort';
import { MODEL_DATA } from './modelData';

const contains = ({ from, to }: DadeCohort['ageRange'], value: number) =>
  from <= value && value < to;

function getModelForGoal(goal: OutcomeGoalTypeEnum) {
  const model = MODEL_DATA[goal];
  if (!model) PfpDadeLog.warn('Goal unsupported by DAdE model');
  return model;
}

const findPeers = (goal: OutcomeGoalTypeEnum, age: number, gender: string) =>
  getModelForGoal(goal)?.cohortData.filter(
    (cohort) => cohort.gender === gender && contains(cohort.ageRange, age),
  );

/** Finds people who are like a person. Ages are whole years, and genders "female" and "male". */
export const dadeCohortsClient = {
  getGenericCohort: () => DADE_GENERIC_COHORT,

  /** The people whose results predict the person's. Pass the present figure of the goal. */
  getDadeCohortForCustomer(
    goal: OutcomeGoalTypeEnum,
    metricValue: number,
    age: number,
    gender: string,
  ): DadeCohort {
    if (goal === 'MOVE_BETTER' || goal === 'NO_GOAL') return DADE_GENERIC_COHORT;
    const peers = findPeers(goal, age, gender);
    if (!peers) return DADE_GENERIC_COHORT;

    const cohort = peers.find(({ metricRange }) => contains(metricRange, metricValue));
    if (!cohort) {
      PfpDadeLog.warn('Could not match cohort of the user');
    }
    return cohort ?? DADE_GENERIC_COHORT;
  },

  /** The people for whom the figure is normal. Only body fat has a normal range. */
  getNormalDadeCohortForCustomer(
    goal: OutcomeGoalTypeEnum,
    age: number,
    gender: string,
  ): DadeCohort {
    if (goal !== 'LOSE_FAT') return DADE_GENERIC_COHORT;
    const [, normal] = findPeers(goal, age, gender) ?? [];
    if (!normal) {
      PfpDadeLog.warn('Could not match normal range for the cohort of the user');
    }
    return normal ?? DADE_GENERIC_COHORT;
  },
};
