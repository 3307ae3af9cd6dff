import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_about_my_band_title: 'About my band',
  settings_device_firmware: 'Firmware',
  settings_device_serial_number: 'Serial number',
  settings_device_app_version: 'App version',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
