/** The timer's texts for screen readers. */
export const engineStrings = {
  live_workoit_hour_unit_singular: 'hour',
  live_workoit_hour_unit_plural: 'hours',
  live_workoit_minute_unit_singular: 'minute',
  live_workoit_minute_unit_plural: 'minutes',
  live_workoit_second_unit_singular: 'second',
  live_workoit_second_unit_plural: 'seconds',
} as const;
