import { DateTime } from 'luxon';

import { setGoal } from './goals';
import { createPlan, endPlan, usualChoices } from './plans';
import { isActive, plansOf, putPlan, statusOf, type Choices, type Plan } from './store';

const backBy = (date: string, days: number) =>
  DateTime.fromISO(date).minus({ days }).toISODate() ?? date;

export const simulatedRecommendations = {
  /** The person's plans, the latest first. `statusOf` tells whether a plan has ended. */
  plansOf,
  statusOf,

  /** Sets the goal as the plan's questionnaire would. It applies to the next plan. */
  setGoal,

  /**
   * Moves the active plan back by that many days, with all that counted for it. With -1 it begins
   * tomorrow.
   */
  moveBack(personId: string, days: number): void {
    for (const plan of plansOf(personId).filter(isActive)) {
      const counted = plan.counted.map((one) => ({ ...one, day: backBy(one.day, days) }));
      putPlan({ ...plan, counted, startDate: backBy(plan.startDate, days) });
    }
  },

  /** The default choices for `start`: those of a generic program. */
  usualChoices,

  /** Starts a plan as another phone of the person does. So does `cancel`. */
  start: (
    personId: string,
    choices: Partial<Choices> = {},
    generation: Plan['generation'] = 2,
  ): string => createPlan(personId, generation, { ...usualChoices(), ...choices }).id,

  cancel: (personId: string) => endPlan(personId, 'CANCELED'),
};
