import { OrvelSolvyDeviceType } from '#connectivity/accessory';

/** Constants of the device. Its type id is the `namespace` of its record, and part of addresses. */
export const DeviceConstants = { deviceType: OrvelSolvyDeviceType } as const;

/** The capability of showing the voice assistant's speech as text. */
export const ACCESSIBILITY_CAPABILITY = 'Accessibility.Captions.SayraCaptions';

/**
 * The pattern of the device's serial numbers: the text of a regular expression, without anchors.
 */
export const DSNRegex = 'G[0-9A-HJ-NP-X]{7}[0-9](0[1-9]|[1-4][0-9]|5[0-3])[1-7][0-9A-HJ-NP-X]{4}';
