import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_tips_and_tricks: 'Tips and tricks',
  settings_tips_and_tricks_intro: 'Each device that you pair has its tips here.',
  settings_quick_start_guide: 'Quick start guide',
  settings_quick_start_guide_intro: 'Each device that you pair has its guide here.',
  settings_quick_start_guide_widget_name: '{two_word_device_name} quick start guide',

  settings_no_device: 'No device yet',
  settings_no_device_add: 'Add a device',

  settings_no_band: 'No band paired',
  settings_content_preferences: 'Content preferences',
  settings_content_preferences_subtitle: 'Your goals and interests',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
