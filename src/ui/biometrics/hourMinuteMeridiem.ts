import { DateTime } from 'luxon';

import { bivoLocalization, platformLocalization } from '#ui/strings';

/**
 * Formats a time such as "11:08p", in the phone's zone. With `short`, a whole hour has no minutes:
 * "3a".
 */
export function hourMinuteMeridiem(iso: string, short = false): string {
  const time = DateTime.fromISO(iso);
  if (!time.isValid) return platformLocalization.getString('rivuze_null_data_value');

  const clock = time.toFormat(short && time.minute === 0 ? 'h' : 'h:mm');
  return clock + bivoLocalization.getString(`rivuze_meridiem_${time.hour < 12 ? 'a' : 'p'}`);
}
