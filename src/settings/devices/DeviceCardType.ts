export const DEVICE_CARD_TYPES = ['SettingsMain', 'DeviceDetails', 'DeviceStatus'] as const;

/**
 * The type of a device's card: one that opens the device's page, the large one on that page, or one
 * with the battery level.
 */
export type DeviceCardType = (typeof DEVICE_CARD_TYPES)[number];
