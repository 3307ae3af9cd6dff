import { getLocalizationDeviceType } from '#activity/data';
import { OrvelBandDeviceType, OrvelVistelDeviceType } from '#connectivity/accessory';
import { createLocalizationHelper } from '#ui/strings';

const withoutScreen = {
  activity_before_live_workout_band_disconnected_bottomsheet_text:
    'To begin a live workout, double-press the button on your Orvel band to restore its Bluetooth connection with your phone.',
  activity_before_live_workout_band_disconnected_bottomsheet_accessbility_text:
    'To begin alive workout, double-press the button on your Orvel band to restore its Bluetooth connection with your phone.',
  activity_warning_band_disconnected_live_workout:
    'Band not connected \n Double press band button to connect',
  live_workout_band_disconnected_state_accessibility_text:
    'Orvel battery level, unknown. Band disconnected. Double-press band button to connect.',
} as const;

const withScreen = {
  activity_before_live_workout_band_disconnected_bottomsheet_text:
    'To begin a live workout, you must first restore the Bluetooth connection between your phone and device. On your Orvel Vistel, go to home > settings > sync.',
  activity_before_live_workout_band_disconnected_bottomsheet_accessbility_text:
    'To begin alive workout, you must first restore the Bluetooth connection between your phone and device. On your Orvel Vistel, go to home > settings > sync.',
  activity_warning_band_disconnected_live_workout:
    'Band not connected \n On your Orvel Vistel, go to home > settings > sync.',
  live_workout_band_disconnected_state_accessibility_text:
    'Orvel battery level, unknown. Band disconnected. On your Orvel Vistel, go to home > settings > sync to connect.',
} as const;

interface DeviceTexts {
  getString: (key: keyof typeof withoutScreen) => string;
}

const deviceLocalization: Record<ReturnType<typeof getLocalizationDeviceType>, DeviceTexts> = {
  [OrvelBandDeviceType]: createLocalizationHelper({ default: withoutScreen }),
  [OrvelVistelDeviceType]: createLocalizationHelper({ default: withScreen }),
};

/** The instructions for connecting the paired kind of band. */
export const getDeviceLocalization = () => deviceLocalization[getLocalizationDeviceType()];
