/**
 * The length of a period: day, week, month or year. Weeks are from Monday to Sunday, whatever the
 * phone's language.
 */
export type RivuzeTimeGranularity = 'D' | 'W' | 'M' | 'Y';

export const RivuzeTimeGranularityToDurationUnit = {
  D: 'day',
  W: 'week',
  M: 'month',
  Y: 'year',
} as const satisfies Record<RivuzeTimeGranularity, string>;
