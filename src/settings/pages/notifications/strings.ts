import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

const defaultStrings = {
  notifications_setting_text: 'Notifications',
  notifications_description_text: '{active} of {total} on',
  notification_setting_not_saved: "That change couldn't be saved. Try again.",
  notification_setting_phone_permission_error: 'Allow notifications on your phone',
  notification_setting_band_away: 'Connect your band to change this',

  notification_category_battery: 'Battery',
  notification_setting_battery_low: 'Low battery',
  notification_description_battery_low: "When it's time to charge your band",
  notification_setting_battery_charged: 'Battery charged',
  notification_get_notification_on_phone: 'Get a notification on your phone',

  notification_category_feature_discovery: 'Tips',
  notification_setting_feature_discovery: 'Feature discovery',
  notification_description_feature_discovery: "Ideas for what you haven't tried yet",

  notification_category_activity: 'Activity',
  notification_setting_sedentary: 'Time to move',
  notification_description_sedentary: "When you've been sitting for a while",

  notification_category_productivity: 'Productivity',
  notification_setting_text_message_forwarding_name: 'Text messages',
  notification_setting_text_message_forwarding_on: 'On',
  notification_setting_text_message_forwarding_off: 'Off',
  notification_setting_phone_calls_name: 'Phone calls',
  notification_setting_phone_calls_description: "See on your band who's calling",
  notification_settings_phone_calls_permissions_error: 'Allow access to your calls',
  notification_setting_media_controls_name: 'Media controls',
  notification_setting_media_controls_description: 'Play, pause and skip from your band',
  notification_setting_media_controls_permissions_error: 'Allow notification access',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });

export type StringKey = StringKeyOf<typeof getString>;
