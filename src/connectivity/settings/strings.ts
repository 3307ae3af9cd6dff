/*
 * Holds the default texts of the settings module and derives the type of their keys from the
 * getter. Switch definitions use that type for their failure text, so a new switch needs its text
 * added here first.
 */
import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

const defaultStrings = {
  settings_device_touch_feedback_title: 'Touch feedback',
  settings_device_touch_feedback_on: 'On',
  settings_device_touch_feedback_off: 'Off',
  settings_device_touch_feedback_unknown: 'Connect your band to see this',
  settings_device_touch_feedback_update_failure:
    'Touch Feedback setting not saved. Please try again.',
  settings_device_phone_calls_update_failure: 'Phone Calls setting not saved. Please try again.',
  settings_device_text_messages_update_failure:
    'Text Messages setting not saved. Please try again.',
  settings_device_media_controls_update_failure:
    'Media Controls setting not saved. Please try again.',
} as const;

/**
 * Callers pass a key and not the text itself.
 */
export const { getString } = createLocalizationHelper({ default: defaultStrings });

export type StringKey = StringKeyOf<typeof getString>;
