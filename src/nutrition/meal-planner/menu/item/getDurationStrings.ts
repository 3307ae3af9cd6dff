import { getDurationInHoursAndMinutes } from '#ui/numbers';
import { platformLocalization } from '#ui/strings';

const { getString } = platformLocalization;

/** A duration as a text: "45min", "2h", "1h 30min". */
export function getDurationStrings(milliseconds: number): string {
  const { hours, minutes } = getDurationInHoursAndMinutes(milliseconds);
  const hoursText = `${hours}${getString('rivuze_number_lockup_unit_hr')}`;
  const minutesText = `${minutes}${getString('rivuze_number_lockup_unit_min')}`;
  if (hours === 0) return minutesText;
  return minutes === 0 ? hoursText : `${hoursText} ${minutesText}`;
}
