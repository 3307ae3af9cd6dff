import * as v from 'valibot';

import { getPfpDomain, pfpActionCreators, type PFPDomainState } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { PfpPlan, PfpWeeklyPlan } from '#fitness-plan/records';
import { keepLastAnswer } from '#platform/loading';
import type { FieldsOf } from '#platform/utilities';

type Plan = Omit<PFPDomainState, 'miscFlags' | 'weeklyPlans'> & {
  readonly weeks: readonly PfpWeeklyPlan[];
};

const Plan: v.GenericSchema<unknown, Plan> = v.object({
  ...PfpPlan.entries,
  weeks: v.array(PfpWeeklyPlan),
} satisfies FieldsOf<Plan>);

function toPlan({ weeklyPlans, ...plan }: PFPDomainState): Plan | undefined {
  const isKnown = plan.latestPlan !== undefined || plan.fitnessProgram !== undefined;
  return isKnown ? { ...plan, weeks: [...weeklyPlans.values()] } : undefined;
}

let last: { state: PFPDomainState; plan: Plan | undefined } | undefined;

/** The plan's part of the slice. It's the same object as long as the slice is. */
function getPlan(): Plan | undefined {
  const state = getPfpDomain();
  if (last?.state !== state) last = { state, plan: toPlan(state) };
  return last.plan;
}

/** Puts into the slice what was known at the end of the last run. */
export const recallPlan = keepLastAnswer({
  name: 'fitnessPlan',
  schema: Plan,
  get: getPlan,
  restore: ({ weeks, ...plan }) =>
    dispatchPFPAction(
      pfpActionCreators.recallPlan({
        ...plan,
        weeklyPlans: new Map(weeks.map((week) => [week.planWeek, week])),
      }),
    ),
});
