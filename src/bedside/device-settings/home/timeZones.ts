import { DateTime } from 'luxon';

import { toPlace } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';

const { getString } = bedsideLocalization;

const createRadioButtonOption = (name: string, value: string) => ({ name, value });

/** Those that everybody can choose. */
const supportedTimeZones = [
  createRadioButtonOption(
    getString('settings_time_zone_option_1'),
    getString('america_new_york_time_zone'),
  ),
  createRadioButtonOption(
    getString('settings_time_zone_option_2'),
    getString('america_chicago_time_zone'),
  ),
  createRadioButtonOption(
    getString('settings_time_zone_option_3'),
    getString('america_denver_time_zone'),
  ),
  createRadioButtonOption(
    getString('settings_time_zone_option_4'),
    getString('america_los_angeles_time_zone'),
  ),
  createRadioButtonOption(
    getString('settings_time_zone_option_5'),
    getString('america_anchorage_time_zone'),
  ),
  createRadioButtonOption(
    getString('settings_time_zone_option_6'),
    getString('pacific_honululu_time_zone'),
  ),
];

/** A device that was set up elsewhere counts in the zone of that place. Empty for one that it has lost. */
export const getTimeZoneName = (timeZone = ''): string =>
  supportedTimeZones.find(({ value }) => value === timeZone)?.name ?? toPlace(timeZone);

/** Who lives elsewhere can always go back: to the zone that is set, and to the phone's. */
export function listTimeZones(present = '') {
  const others = [present, DateTime.local().zoneName].filter(
    (zone) => toPlace(zone) !== '' && !supportedTimeZones.some(({ value }) => value === zone),
  );
  return [
    ...Array.from(new Set(others), (zone) => createRadioButtonOption(toPlace(zone), zone)),
    ...supportedTimeZones,
  ];
}
