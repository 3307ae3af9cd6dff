import { DateTime } from 'luxon';

import { setGoal } from './goals';
import { createPlan, endPlan, usualChoices } from './plans';
import { isActive, plansOf, putPlan, statusOf, type Choices, type Plan } from './store';

const backBy = (date: string, days: number) =>
  DateTime.fromISO(date).minus({ days }).toISODate() ?? date;

export const simulatedRecommendations = {
  /** The latest first. `statusOf` one tells whether it has ended. */
  plansOf,
  statusOf,

  /** As the plan's questionnaire would tell the service. It holds for the next plan. */
  setGoal,

  /** The active plan is that many days further, with all that counted. By -1 it begins tomorrow. */
  moveBack(personId: string, days: number): void {
    for (const plan of plansOf(personId).filter(isActive)) {
      const counted = plan.counted.map((one) => ({ ...one, day: backBy(one.day, days) }));
      putPlan({ ...plan, counted, startDate: backBy(plan.startDate, days) });
    }
  },

  /** What `start` takes where it's told nothing else: those of a generic program. */
  usualChoices,

  /** As another phone of the person does it, like `cancel`. */
  start: (
    personId: string,
    choices: Partial<Choices> = {},
    generation: Plan['generation'] = 2,
  ): string => createPlan(personId, generation, { ...usualChoices(), ...choices }).id,

  cancel: (personId: string) => endPlan(personId, 'CANCELED'),
};
