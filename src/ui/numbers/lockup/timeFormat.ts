import { DateTime } from 'luxon';

import { getString } from '../strings';
import { createNumberLockupFormatPropsEmpty } from './measureFormats';
import { lockupOf, type NumberLockupFormatProps } from './NumberLockupFormatProps';

const NOON = 12;

function readTime(given: string | number) {
  if (typeof given === 'number') return DateTime.fromMillis(given);

  // This uses UTC, which skips no hour: a plain "02:30" stays the same even on the day when the
  // clocks go forward.
  const clockTime = DateTime.fromFormat(given, 'HH:mm', { zone: 'utc' });
  return clockTime.isValid ? clockTime : DateTime.fromISO(given);
}

/**
 * A time such as "11:08 PM", from a text such as "23:08", or in the phone's zone from an ISO text
 * or milliseconds.
 */
export function createNumberLockupFormatPropsTime(
  given?: string | number | null,
): NumberLockupFormatProps {
  const time = readTime(given ?? '');
  if (!time.isValid) return createNumberLockupFormatPropsEmpty();

  return lockupOf({
    value: time.toFormat('h:mm'),
    unit: getString(time.hour < NOON ? 'before_noon' : 'after_noon'),
  });
}
