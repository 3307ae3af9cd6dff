import { DateTime } from 'luxon';
import * as v from 'valibot';

const Filters = v.fallback(
  v.optional(v.array(v.object({ type: v.string(), value: v.string() })), []),
  [],
);

/** A day, which the server writes as text. An invalid one means today. */
const Day = v.pipe(
  v.union([v.custom<DateTime>(DateTime.isDateTime), v.pipe(v.string(), v.nonEmpty())]),
  v.transform((day) => {
    const date = typeof day === 'string' ? DateTime.fromISO(day) : day;
    return date.isValid ? date : DateTime.now();
  }),
);

/** The parameters of pages with recipes. The server's cards open them, too. */
const RecipePageParams = v.object({
  preferenceFilters: Filters,
  allergies: Filters,
  /** What the recipes have in common, as a text. */
  subtitle: v.fallback(v.optional(v.string()), undefined),
  /** The day that is being planned. */
  preselectedDate: v.fallback(v.optional(Day), undefined),
});

export const readRecipePageParams = (params: object) => v.parse(RecipePageParams, params);
