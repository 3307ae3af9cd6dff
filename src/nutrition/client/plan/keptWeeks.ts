import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';
import { countPeriods, createRelativeTimeWeek } from '#platform/relative-time';

import { Meals, Ratio } from './schemas';

/** A week's menu, as a page shows it. */
const Week = v.object({
  meals: v.pipe(Meals, v.readonly()),
  /** In percent. */
  ratio: Ratio,
  /** The addresses of the meals' pictures, by their asset ids. */
  pictures: v.record(v.string(), v.string()),
});

const weeks = createLastAnswers('mealPlanWeeks', Week, { places: 2 });

/** What the person has last seen of the week that begins on this Monday: of this one, or the next. */
export const openKeptWeek = (monday: DateTime) =>
  weeks.open(monday.toISODate() ?? '', countPeriods(createRelativeTimeWeek(monday)));

/** For a deletion of data. */
export const forgetKeptWeeks = weeks.forget;
