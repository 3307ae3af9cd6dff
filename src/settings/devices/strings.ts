/*
 * Holds the default texts for devices and makes the lookup that the other modules here use.
 * Placeholders in braces are filled from the call's values: a batteryPercentage of 80 gives '80%
 * battery'.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The keys are used exactly as spelled here, also in the tables of looks and connections, so
 * rename them together.
 */
const defaultStrings = {
  orvel_band_device_name: 'Orvel Band',
  orvel_vistel_device_name: 'Orvel Vistel',
  orvel_solvy_device_name: 'Orvel Solvy',
  default_device_name: 'Orvel Device',

  settings_add_or_change_device_error: "Set-up couldn't be opened. Try again.",

  dis_device_connection_online: 'Online',
  dis_device_connection_offline: 'Offline',
  dis_device_phone_offline: 'Your phone is offline',
  dis_device_unknown_error: 'Unknown error',
  dis_device_checking_status: 'Checking device status...',
  dis_device_alarms: 'Alarms',

  tev_deivce_connection_connected: 'Connected',
  tev_deivce_connection_disconnected: 'Disconnected',
  tev_device_battery_percentage: '{batteryPercentage}% battery',
  tev_device_battery_percentage_charging: '{batteryPercentage}%, charging',
  tev_device_battery_percentage_disconnected: 'Battery unavailable',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
