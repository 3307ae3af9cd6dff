/*
 * Turns a period's text into one date per day it covers, and throws on text of another form.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

/** The `PeriodInput` of the schema. */
export const PeriodInput = v.object({
  timeString: v.string(),
  period: v.picklist(['Day', 'Week', 'Month']),
});

type PeriodInput = v.InferOutput<typeof PeriodInput>;

const PERIODS = {
  Day: { form: /^\d{4}-\d\d-\d\d$/, example: '2026-12-25' },
  Week: { form: /^\d{4}-W\d\d$/, example: '2026-W52' },
  Month: { form: /^\d{4}-\d\d$/, example: '2026-12' },
};

/** The period's first day, in the person's zone: luxon's default, which the phone keeps set. */
export function startOf({ timeString, period }: PeriodInput): DateTime<true> {
  const { form, example } = PERIODS[period];
  const start = DateTime.fromISO(timeString);
  // Luxon alone would read "2026-12" as a Day too, and the form alone would pass "2026-02-30", so
  // both checks are needed.
  if (form.test(timeString) && start.isValid) return start;
  throw new Error(`"${timeString}" is no ${period}: expected the like of "${example}".`);
}

export function daysOf(input: PeriodInput): DateTime<true>[] {
  const start = startOf(input);
  // For "2026-02" this gives 28, so the offsets run from 0 to 27.
  const length = { Day: 1, Week: 7, Month: start.daysInMonth }[input.period];
  return Array.from({ length }, (_, days) => start.plus({ days }));
}
