/*
 * Provides the lookup for a heading, spoken durations and a few short units.
 */
import { createLocalizationHelper } from '../createLocalizationHelper';

/**
 * The lookup chooses a form by `count` alone, but a duration has two numbers. So each combination
 * has its own key, and the caller picks it: 1 hour and 1 minute needs `one_h_one_m`. The keys with
 * `zero_h` take only `minutes`; passing `hours` too doesn't compile.
 */
const defaultStrings = {
  rivuze_metric_description_section_title: 'About',

  activity_duration_zero_h_zero_m_accessibility_label: '{minutes} minutes',
  activity_duration_zero_h_one_m_accessibility_label: '{minutes} minute',
  activity_duration_zero_h_plural_ms_accessibility_label: '{minutes} minutes',
  activity_duration_one_h_zero_m_accessibility_label: '{hours} hour and {minutes} minutes',
  activity_duration_one_h_one_m_accessibility_label: '{hours} hour and {minutes} minute',
  activity_duration_one_h_plural_ms_accessibility_label: '{hours} hour and {minutes} minutes',
  activity_duration_plural_hs_zero_m_accessibility_label: '{hours} hours and {minutes} minutes',
  activity_duration_plural_hs_one_m_accessibility_label: '{hours} hours and {minutes} minute',
  activity_duration_plural_hs_plural_ms_accessibility_label: '{hours} hours and {minutes} minutes',

  rivuze_number_lockup_unit_farenheit: '°F',
  rivuze_meridiem_a: 'a',
  rivuze_meridiem_p: 'p',
} as const;

/** Texts that the displays of activity and sleep share. */
export const bivoLocalization = createLocalizationHelper({ default: defaultStrings });
