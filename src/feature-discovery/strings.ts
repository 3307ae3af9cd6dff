/*
 * Holds the default English texts of four feature-discovery notifications and makes the
 * `getString` that looks them up by key.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The texts come in pairs, with one key ending in `_title` and one in `_description`, so a new
 * notification needs both.
 */
const defaultStrings = {
  feature_discovery_first_day_notification_title: 'Welcome to Orvel!',
  feature_discovery_first_day_notification_description:
    'Visit the app daily to discover more about your health',
  feature_discovery_vbc_notification_title: 'Your first body scan awaits',
  feature_discovery_vbc_notification_description:
    'Take it today to discover your body fat percentage and see your personalized 3D avatar!',
  feature_discovery_orvel_hints_notification_title: 'Discover Your Live Heart Rate',
  feature_discovery_orvel_hints_notification_description:
    'Tap "Live" on the Orvel app home screen to track your heart rate in real time. Tap here for more Orvel tips & tricks!',
  feature_discovery_new_year_new_you_notification_title: 'NEW: Weekly menus, tailored just for you',
  feature_discovery_new_year_new_you_notification_description:
    'Let Orvel take some work off your plate with our new personalized menus. Tap to get started!',
} as const;

/**
 * Only the default table is passed, so a translation would have to be added here as a further
 * entry.
 */
export const { getString } = createLocalizationHelper({ default: defaultStrings });
