import { DateTime } from 'luxon';
import * as v from 'valibot';

const Filters = v.fallback(
  v.optional(v.array(v.object({ type: v.string(), value: v.string() })), []),
  [],
);

/** The server writes it as text. One that is none means today. */
const Day = v.pipe(
  v.union([v.custom<DateTime>(DateTime.isDateTime), v.pipe(v.string(), v.nonEmpty())]),
  v.transform((day) => {
    const date = typeof day === 'string' ? DateTime.fromISO(day) : day;
    return date.isValid ? date : DateTime.now();
  }),
);

/** The server's cards open these pages, too. */
const RecipePageParams = v.object({
  preferenceFilters: Filters,
  allergies: Filters,
  /** What the recipes have in common. */
  subtitle: v.fallback(v.optional(v.string()), undefined),
  /** The day that is being planned. */
  preselectedDate: v.fallback(v.optional(Day), undefined),
});

export const readRecipePageParams = (params: object) => v.parse(RecipePageParams, params);
