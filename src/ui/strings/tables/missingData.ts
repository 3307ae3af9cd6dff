/** The same in every table: callers compare a text with it. */
export const missingData = { shown: '--', spoken: 'No data' } as const;
