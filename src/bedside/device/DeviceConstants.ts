import { OrvelSolvyDeviceType } from '#connectivity/accessory';

/** Its device type id is the `namespace` of its record, and goes into addresses. */
export const DeviceConstants = { deviceType: OrvelSolvyDeviceType } as const;

/** The capability of showing in writing what the voice assistant says. */
export const ACCESSIBILITY_CAPABILITY = 'Accessibility.Captions.SayraCaptions';
