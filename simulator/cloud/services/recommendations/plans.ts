/*
 * Starts and ends fitness plans, and supplies the ready-made choices for those who choose nothing.
 * Starting first makes sure that no plan is running, then adds goal, first day and counters to the
 * choices and hands the result to the store. Ending works on the same store and only marks what is
 * still running.
 */
import { DateTime } from 'luxon';

import { Refusal } from '../../serving/answers';
import { newId } from '../../serving/newId';
import { planForm } from '../questionnaires/forms';
import { goalOf } from './goals';
import { isActive, plansOf, putPlan, type Choices, type Plan } from './store';

export const QUESTIONNAIRE = {
  questionnaireId: planForm.id,
  questionnaireVersion: planForm.version,
};

/** The choices of a plan of the first generation, in which nobody chooses anything. */
export const usualChoices = () =>
  ({
    ...QUESTIONNAIRE,
    difficulty: 'MEDIUM',
    durationWeeks: 12,
    adherenceGoal: {
      adherenceGoalRange: { rangeTo: 3, rangeFrom: 3 },
      exerciseLengthMinutes: { rangeTo: 35, rangeFrom: 0 },
    },
    userTimezone: DateTime.now().zoneName,
  }) satisfies Choices;

/** The first day of a plan. After 20:00 it is tomorrow. */
const firstDayOf = ({ userTimezone }: Choices) =>
  DateTime.now().setZone(userTimezone).plus({ hours: 4 }).toISODate() ?? '';

export function createPlan(
  personId: string,
  generation: Plan['generation'],
  choices: Choices,
): Plan {
  // Whether a plan is active depends on the date too, so one whose weeks are over doesn't stand in
  // the way of the next.
  if (plansOf(personId).some(isActive)) throw new Refusal(409, 'The person has an active plan.');
  return putPlan({
    ...choices,
    id: `plan-${newId()}`,
    personId,
    generation,
    goal: goalOf(personId),
    startDate: firstDayOf(choices),
    createdTime: Date.now(),
    updates: 0,
    counted: [],
  });
}

export function endPlan(personId: string, endedAs: Plan['endedAs']): void {
  // Finished and cancelled plans are left as they are, so ending twice changes nothing.
  for (const plan of plansOf(personId).filter(isActive)) putPlan({ ...plan, endedAs });
}
