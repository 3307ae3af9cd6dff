import { DateTime } from 'luxon';

import { setGoal } from './goals';
import { isActive, plansOf, putPlan } from './store';

const backBy = (date: string, days: number) =>
  DateTime.fromISO(date).minus({ days }).toISODate() ?? date;

export const simulatedRecommendations = {
  /** The latest first. */
  plansOf,

  /** As the plan's questionnaire would tell the service. It holds for the next plan. */
  setGoal,

  /** The active plan is that many days further, with all that counted. */
  moveBack(personId: string, days: number): void {
    for (const plan of plansOf(personId).filter(isActive)) {
      const counted = plan.counted.map((one) => ({ ...one, day: backBy(one.day, days) }));
      putPlan({ ...plan, counted, startDate: backBy(plan.startDate, days) });
    }
  },

  /** As another phone of the person does it. */
  cancel(personId: string): void {
    for (const plan of plansOf(personId).filter(isActive)) {
      putPlan({ ...plan, endedAs: 'CANCELED' });
    }
  },
};
