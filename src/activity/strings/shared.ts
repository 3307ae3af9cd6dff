import { missingData } from '#ui/strings';

/** Texts that several folders use. */
export const sharedStrings = {
  rivuze_null_data_value: missingData.shown,
  rivuze_null_data_value_accessibility_label: missingData.spoken,
  learn_more: 'Learn more',
  new_activity_add_button: 'Add workout',
  activity_unit_points_value_display: '{value} points',
  activity_domain_point_abbreviation_singular: 'pt',
  activity_domain_point_abbreviation_plural: 'pts',
} as const;
