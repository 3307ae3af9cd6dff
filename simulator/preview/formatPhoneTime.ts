import { DateTime } from 'luxon';

import { simulatedPhone } from '#simulator/phone';

/** What the phone's clock shows, in one of luxon's formats. */
export function formatPhoneTime(format: string): string {
  const { clock } = simulatedPhone;
  return DateTime.fromMillis(clock.now(), { zone: clock.timeZone(), locale: 'en-US' }).toFormat(
    format,
  );
}
