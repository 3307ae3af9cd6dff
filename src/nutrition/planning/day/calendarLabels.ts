import { getString } from '#nutrition/strings';
import { createCustomError } from '#platform/utilities';
import { inCapitals } from '#ui/strings';

const MONTHS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;

/** The abbreviated weekdays, from Monday on. */
export const weekdayAbbreviations = [
  getString('monday_abbreviation'),
  getString('tuesday_abbreviation'),
  getString('wednesday_abbreviation'),
  getString('thursday_abbreviation'),
  getString('friday_abbreviation'),
  getString('saturday_abbreviation'),
  getString('sunday_abbreviation'),
];

/** The abbreviated months as labels, by number from "1" on. */
export const monthAbbreviations: ReadonlyMap<string, string> = new Map(
  MONTHS.map((month, index) => [String(index + 1), inCapitals(getString(`${month}_abbreviation`))]),
);

/** The abbreviated month within a sentence. January is 1. */
export function getMonthAbbreviation(month: number): string {
  const name = MONTHS[month - 1];
  if (name) return getString(`${name}_title_abbreviation`);
  const InvalidMonthError = createCustomError(`Invalid number of month: ${month}`);
  throw new InvalidMonthError();
}
