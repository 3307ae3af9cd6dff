import type { DateTime } from 'luxon';

/** Not built yet: the day's name, "Monday". */
export const getDayOfWeek = (_date: DateTime): string => '';
