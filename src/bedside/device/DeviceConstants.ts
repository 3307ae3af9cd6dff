import {
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';

/** Device type ids: the bedside device's own, and those of the bands. */
export const DeviceConstants = {
  deviceType: OrvelSolvyDeviceType,
  accessoryTypes: [OrvelBandDeviceType, OrvelVistelDeviceType],
} as const;

/** The capability of reading on the screen what the voice assistant says. */
export const ACCESSIBILITY_CAPABILITY = 'Accessibility.Captions.SayraCaptions';
