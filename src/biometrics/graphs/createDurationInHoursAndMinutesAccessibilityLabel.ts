import { getDurationInHoursAndMinutes } from '#ui/numbers';
import { bivoLocalization } from '#ui/strings';

const HOUR_FORMS = ['zero_h', 'one_h'] as const;
const MINUTE_FORMS = ['zero_m', 'one_m'] as const;

/** Writes a duration as "7 hours and 1 minute". Below an hour, there are only minutes. */
export function createDurationInHoursAndMinutesAccessibilityLabel(milliseconds: number): string {
  const { hours, minutes } = getDurationInHoursAndMinutes(milliseconds);
  const hourForm = HOUR_FORMS[hours] ?? 'plural_hs';
  const minuteForm = MINUTE_FORMS[minutes] ?? 'plural_ms';

  return bivoLocalization.getString(
    `activity_duration_${hourForm}_${minuteForm}_accessibility_label`,
    { hours, minutes },
  );
}
