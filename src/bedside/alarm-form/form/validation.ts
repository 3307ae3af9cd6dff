import { getCurrentDateTime } from '#bedside/alarms';
import { ONE_DAY_MS } from '#platform/utilities';

import type { AlarmFormInput } from './AlarmFormInput';

export const MOST_DAYS_AHEAD = 365;

const VALIDATION_GROUPS = {
  timeAndDateNonRecurring: [
    'alarms_validation_error_must_be_in_the_future_and_non_recurring',
    'alarms_validation_error_must_be_within_a_year_and_non_recurring',
  ],
  lightAndTone: ['alarms_validation_error_should_have_sound_or_light'],
} as const;

export type ValidationGroup = keyof typeof VALIDATION_GROUPS;
/** The key of the text that describes the error. */
export type ValidationErrorKey = (typeof VALIDATION_GROUPS)[ValidationGroup][number];

type Check = (input: AlarmFormInput) => ValidationErrorKey | undefined;

const checkTimeAndDateInFutureAndNonRecurring: Check = ({ dateTime, recurrence }) =>
  !recurrence && dateTime < getCurrentDateTime(dateTime.zone)
    ? 'alarms_validation_error_must_be_in_the_future_and_non_recurring'
    : undefined;

const checkTimeAndDateWithinAYearAndNonRecurring: Check = ({ dateTime, recurrence }) =>
  !recurrence && dateTime.toMillis() - Date.now() > MOST_DAYS_AHEAD * ONE_DAY_MS
    ? 'alarms_validation_error_must_be_within_a_year_and_non_recurring'
    : undefined;

const checkLightAndOrToneAreSelected: Check = ({ tone, light }) =>
  tone || light ? undefined : 'alarms_validation_error_should_have_sound_or_light';

const runChecks =
  (...checks: Check[]) =>
  (input: AlarmFormInput): ValidationErrorKey[] =>
    checks.flatMap((check) => check(input) ?? []);

export const validateTimeAndDate = runChecks(
  checkTimeAndDateInFutureAndNonRecurring,
  checkTimeAndDateWithinAYearAndNonRecurring,
);

export const validateLightAndTone = runChecks(checkLightAndOrToneAreSelected);

export const validateInitialInput = (input: AlarmFormInput): ValidationErrorKey[] => [
  ...validateTimeAndDate(input),
  ...validateLightAndTone(input),
];

/** Merges results. A new one replaces the old one of its group. */
export function mergeValidationErrors(
  current: readonly ValidationErrorKey[],
  found: readonly ValidationErrorKey[],
  group: ValidationGroup,
): ValidationErrorKey[] {
  const owned: readonly ValidationErrorKey[] = VALIDATION_GROUPS[group];
  const kept = current.filter((key) => !owned.includes(key) || found.includes(key));
  return [...new Set([...kept, ...found])];
}
