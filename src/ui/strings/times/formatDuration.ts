import { Duration } from 'luxon';

import { platformLocalization } from '../tables/platformLocalization';

const { getString } = platformLocalization;

/**
 * Formats a duration: "7 h 25 min", "7 h", "25 min 3 sec". Seconds only show below an hour. It's
 * cut and never rounded.
 */
export function formatDuration(milliseconds: number): string {
  const total = Duration.fromMillis(Math.max(0, milliseconds));
  const { hours, minutes, seconds } = total.shiftTo('hours', 'minutes', 'seconds');
  const pieces = [
    hours && `${hours} ${getString('rivuze_number_lockup_unit_hr')}`,
    minutes && `${minutes} ${getString('rivuze_number_lockup_unit_min')}`,
    !hours &&
      seconds >= 1 &&
      `${Math.floor(seconds)} ${getString('rivuze_number_lockup_unit_sec')}`,
  ].filter(Boolean);
  return pieces.join(' ') || `0 ${getString('rivuze_number_lockup_unit_min')}`;
}
