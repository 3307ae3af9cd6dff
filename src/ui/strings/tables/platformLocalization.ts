/*
 * Gathers the texts for values with units, names of periods and weekdays, relative times, the
 * profile, settings and syncs, and exports one lookup for them. The formatters of dates and
 * durations take their words from here: isoToFormattedDate reads "Today" and "Yesterday", and
 * formatDuration reads the units of hours, minutes and seconds. They take `getString` out of the
 * exported object when they load, which works because it's a closure that doesn't use `this`.
 * Texts with braces or two forms require parameters, while the plain ones accept none.
 */
import { createLocalizationHelper } from '../createLocalizationHelper';
import { missingData } from './missingData';

/**
 * Entries with `one` and `other` need a `count`, even where the text doesn't show it:
 * `time_unit_day` with 1 gives "day" and with 3 gives "days", and the caller writes the number in
 * front. In `feet_inches_value_verbose`, `count` is the inches, so 5 feet and 1 reads "5 feet 1
 * inch"; the short text calls the same number `inches`. Units with the same text keep separate
 * keys: formatDuration uses `_hr`, `_min` and `_sec`, so changing `_h` doesn't affect it. The
 * weekday abbreviations repeat T and S, and therefore can't identify a day.
 */
const defaultStrings = {
  rivuze_null_data_value: missingData.shown,
  rivuze_null_data_no_space_value: missingData.shown,
  rivuze_null_data_value_accessibility_label: missingData.spoken,

  rivuze_number_lockup_unit_h: 'h',
  rivuze_number_lockup_unit_hr: 'h',
  rivuze_number_lockup_unit_m: 'm',
  rivuze_number_lockup_unit_min: 'min',
  rivuze_number_lockup_unit_s: 's',
  rivuze_number_lockup_unit_sec: 'sec',
  rivuze_number_lockup_unit_kilograms: 'kg',
  rivuze_number_lockup_unit_pounds: 'lb',
  rivuze_number_lockup_unit_percent: '%',
  rivuze_number_lockup_unit_heart_rate: 'bpm',

  rivuze_day: 'Day',
  rivuze_week: 'Week',
  rivuze_month: 'Month',
  rivuze_year: 'Year',
  rivuze_verbose_day: 'By day',
  rivuze_verbose_week: 'By week',
  rivuze_verbose_month: 'By month',
  rivuze_verbose_year: 'By year',

  rivuze_today: 'Today',
  rivuze_yesterday: 'Yesterday',
  rivuze_weekday_monday: 'Monday',
  rivuze_weekday_tuesday: 'Tuesday',
  rivuze_weekday_wednesday: 'Wednesday',
  rivuze_weekday_thursday: 'Thursday',
  rivuze_weekday_friday: 'Friday',
  rivuze_weekday_saturday: 'Saturday',
  rivuze_weekday_sunday: 'Sunday',
  rivuze_weekday_abbreviation_monday: 'M',
  rivuze_weekday_abbreviation_tuesday: 'T',
  rivuze_weekday_abbreviation_wednesday: 'W',
  rivuze_weekday_abbreviation_thursday: 'T',
  rivuze_weekday_abbreviation_friday: 'F',
  rivuze_weekday_abbreviation_saturday: 'S',
  rivuze_weekday_abbreviation_sunday: 'S',

  rivuze_session_types_header: 'Workout types',
  rivuze_total_exercises: 'All workouts',

  rivuze_ethnicity_americas_native: 'American Indian or Alaska Native',
  rivuze_ethnicity_asian: 'Asian',
  rivuze_ethnicity_black_african: 'Black or African American',
  rivuze_ethnicity_hispanic: 'Hispanic or Latino',
  rivuze_ethnicity_middle_eastern_north_african: 'Middle Eastern or North African',
  rivuze_ethnicity_other: 'Other',
  rivuze_ethnicity_pacific_islander: 'Native Hawaiian or Pacific Islander',
  rivuze_ethnicity_white: 'White',

  // The `time_unit` texts follow a number: "4 min ago".
  time_just_now: 'just now',
  time_a_few_seconds: 'a few seconds',
  time_a_few_seconds_ago: 'a few seconds ago',
  time_unit_minute_short: 'min',
  time_unit_minute_short_ago: 'min ago',
  time_unit_hour_short: 'h',
  time_unit_hour_short_ago: 'h ago',
  time_unit_day: { one: 'day', other: 'days' },
  time_unit_day_ago: { one: 'day ago', other: 'days ago' },
  time_unit_year: { one: 'year', other: 'years' },
  time_unit_year_ago: { one: 'year ago', other: 'years ago' },

  cm_value: '{value} cm',
  cm_value_verbose: '{value} centimeters',
  meters_value: '{value} m',
  meters_value_verbose: '{value} meters',
  feet_inches_value: '{feet} ft {inches} in',
  feet_inches_value_verbose: {
    one: '{feet} feet {count} inch',
    other: '{feet} feet {count} inches',
  },
  kg_value: '{value} kg',
  kg_value_verbose: '{value} kilograms',
  lbs_value: '{value} lb',
  lbs_value_verbose: '{value} pounds',

  settings_profile_birth_year: 'Birth year',
  settings_profile_ethnicity: 'Ethnicity',
  settings_profile_sex: 'Sex',
  settings_profile_weight: 'Weight',

  settings_card_battery: 'Battery',
  settings_card_connected: 'Connected',
  settings_card_disconnected: 'Disconnected',
  settings_card_wrist_selection_title: 'Wrist',
  settings_card_wrist_selection_label_left: 'Left',
  settings_card_wrist_selection_label_right: 'Right',

  notification_settings_bottomsheet_title: 'Turn on notifications',
  notifications_settings_bottomsheet_message:
    "Notifications for Orvel are turned off. Allow them in your phone's settings.",
  notifications_device_settings: 'Go to settings',

  band_bluetooth_off_on_sync: 'Turn on Bluetooth to sync your band.',
  bluetooth_permissions_denied: 'Allow Orvel to use Bluetooth to sync your band.',
  ui_sync_cant_sync_server: "We can't sync right now. Please try again.",
  ui_sync_cant_sync_server_unknown: 'Something went wrong while syncing. Please try again later.',

  initial_flow_login_fallback_login_prompt: 'Sign in',
} as const;

/** Texts for units, periods, relative times, the profile and syncs. */
export const platformLocalization = createLocalizationHelper({ default: defaultStrings });
