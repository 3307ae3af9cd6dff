import { DateTime } from 'luxon';

import { ONE_DAY_MS, ONE_HOUR_MS, ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import { platformLocalization } from '#ui/strings';

import { getString } from '../strings';

const MONTHS_IN_YEAR = 12;

export interface LastSyncParts {
  /** The number before the text. */
  number?: number;
  text: string;
}

/** Describes how long ago a time is: 5 and "min", or with `ago` 5 and "min ago". */
export function formatLastSync(time: string | number | Date, ago = false): LastSyncParts {
  const then = typeof time === 'string' ? DateTime.fromISO(time) : DateTime.fromMillis(+time);
  if (!then.isValid) return { text: getString('unknown_time') };

  const age = Date.now() - then.toMillis();
  const suffix = ago ? '_ago' : '';
  const { getString: lookUp } = platformLocalization;

  const inShort = (unit: 'minute' | 'hour', unitMs: number) => ({
    number: Math.floor(age / unitMs),
    text: lookUp(`time_unit_${unit}_short${suffix}`),
  });
  const inFull = (unit: 'day' | 'year', number: number) => ({
    number,
    text: lookUp(`time_unit_${unit}${suffix}`, { count: number }),
  });

  if (age < ONE_SECOND_MS) return { text: lookUp('time_just_now') };
  if (age < ONE_MINUTE_MS) return { text: lookUp(`time_a_few_seconds${suffix}`) };
  if (age < ONE_HOUR_MS) return inShort('minute', ONE_MINUTE_MS);
  if (age < ONE_DAY_MS) return inShort('hour', ONE_HOUR_MS);

  // Years are counted from months, so that eighteen months are always a year and a half.
  const years = DateTime.now().diff(then, 'months').months / MONTHS_IN_YEAR;
  if (years < 1) return inFull('day', Math.floor(age / ONE_DAY_MS));
  return inFull('year', Math.round(years));
}
