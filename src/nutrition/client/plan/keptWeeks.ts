import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';

import type { MacronutrientRatio, MealComponentView } from '../records';
import { Meals, Ratio } from './schemas';

/** A week's menu, as a page shows it. */
interface KeptWeek {
  meals: readonly MealComponentView[];
  /** In percent. */
  ratio: MacronutrientRatio;
  /** The addresses of the meals' pictures, by their asset ids. */
  pictures: Readonly<Record<string, string>>;
}

const weeks = createLastAnswers<KeptWeek>(
  'mealPlanWeeks',
  v.object({ meals: Meals, ratio: Ratio, pictures: v.record(v.string(), v.string()) }),
  { places: 2 },
);

/** What the person has last seen of the week that begins on this Monday: of this one, or the next. */
export const openKeptWeek = (monday: DateTime) =>
  weeks.open(monday.toISODate() ?? '', monday.weekNumber);

/** For a deletion of data. */
export const forgetKeptWeeks = weeks.forget;
