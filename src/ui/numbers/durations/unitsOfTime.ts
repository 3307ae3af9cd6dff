import { platformLocalization } from '#ui/strings';

import type { UnitOfTime } from './splitDuration';

const KEYS = {
  short: {
    hours: 'rivuze_number_lockup_unit_h',
    minutes: 'rivuze_number_lockup_unit_m',
    seconds: 'rivuze_number_lockup_unit_s',
  },
  long: {
    hours: 'rivuze_number_lockup_unit_hr',
    minutes: 'rivuze_number_lockup_unit_min',
    seconds: 'rivuze_number_lockup_unit_sec',
  },
} as const;

export type UnitLength = keyof typeof KEYS;

export function getUnitOfTimeText(unit: UnitOfTime, length: UnitLength): string {
  return platformLocalization.getString(KEYS[length][unit]);
}
