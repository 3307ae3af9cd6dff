import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';
import { countPeriods, createRelativeTimeWeek } from '#platform/relative-time';

import { Meals, Ratio } from './schemas';

/** A week's menu, as a page shows it. */
const Week = v.object({
  meals: v.pipe(Meals, v.readonly()),
  /** The shares of the macronutrients in percent. */
  ratio: Ratio,
  /** The addresses of the meals' pictures, by their asset ids. */
  pictures: v.record(v.string(), v.string()),
});

const weeks = createLastAnswers('mealPlanWeeks', Week, { places: 2 });

/**
 * Opens the menu that the person has last seen for the week of this Monday, which is this week or
 * the next.
 */
export const openKeptWeek = (monday: DateTime) =>
  weeks.open(monday.toISODate() ?? '', countPeriods(createRelativeTimeWeek(monday)));

/** Clears the memory after a deletion of data. */
export const forgetKeptWeeks = weeks.forget;
