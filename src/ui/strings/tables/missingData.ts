/**
 * The text for missing data. It has to be the same in every table, because callers compare texts
 * with it.
 */
export const missingData = { shown: '--', spoken: 'No data' } as const;
