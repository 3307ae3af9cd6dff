import { OrvelSolvyDeviceType } from '#connectivity/accessory';

/** Its device type id is the `namespace` of its record, and goes into addresses. */
export const DeviceConstants = { deviceType: OrvelSolvyDeviceType } as const;

/** The capability of showing in writing what the voice assistant says. */
export const ACCESSIBILITY_CAPABILITY = 'Accessibility.Captions.SayraCaptions';

/** What its serial number looks like: a regular expression's text, without anchors. */
export const DSNRegex = 'G[0-9A-HJ-NP-X]{7}[0-9](0[1-9]|[1-4][0-9]|5[0-3])[1-7][0-9A-HJ-NP-X]{4}';
