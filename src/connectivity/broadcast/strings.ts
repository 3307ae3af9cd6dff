import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  ble_error_bluetooth_off: 'Bluetooth is off. Turn it on in your phone’s settings and try again.',
  ble_error_enable_no_band: 'Your band isn’t connected. Bring it near your phone and try again.',
  ble_error_disable_no_band:
    'Your band isn’t connected, so it’s still broadcasting. Bring it near your phone and try again.',
  ble_error_enable: 'Heart rate broadcast couldn’t be turned on. Please try again.',
  ble_error_disable: 'Heart rate broadcast couldn’t be turned off. Please try again.',
  ble_error_forget_devices: 'Your band couldn’t forget its paired devices. Please try again.',
};

export type StringKey = keyof typeof defaultStrings;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
