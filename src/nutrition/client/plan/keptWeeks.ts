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

/** What the person has last seen of this week and the next one, by their Mondays. */
export const keptWeeks = createLastAnswers<KeptWeek>(
  'mealPlanWeeks',
  v.object({ meals: Meals, ratio: Ratio, pictures: v.record(v.string(), v.string()) }),
  2,
);
