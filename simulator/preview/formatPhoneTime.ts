import { DateTime } from 'luxon';

import { simulatedPhone } from '#simulator/phone';

/** What the phone's clock shows now or at another time, in one of luxon's formats. */
export function formatPhoneTime(format: string, millis = simulatedPhone.clock.now()): string {
  const { clock } = simulatedPhone;
  return DateTime.fromMillis(millis, { zone: clock.timeZone(), locale: 'en-US' }).toFormat(format);
}
