import { DateTime } from 'luxon';

import { toPlace } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';

const { getString } = bedsideLocalization;

const createRadioButtonOption = (name: string, value: string) => ({ name, value });

/** The zones that everybody can choose. */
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

/**
 * The zone's name. A device that was set up elsewhere has that place's zone. Empty if the device
 * has lost it.
 */
export const getTimeZoneName = (timeZone = ''): string =>
  supportedTimeZones.find(({ value }) => value === timeZone)?.name ?? toPlace(timeZone);

/**
 * The zones to choose from, including the present one and the phone's, so that people can always go
 * back to them.
 */
export function listTimeZones(present = '') {
  const others = [present, DateTime.local().zoneName].filter(
    (zone) => toPlace(zone) !== '' && !supportedTimeZones.some(({ value }) => value === zone),
  );
  return [
    ...Array.from(new Set(others), (zone) => createRadioButtonOption(toPlace(zone), zone)),
    ...supportedTimeZones,
  ];
}
