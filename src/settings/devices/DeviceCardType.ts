export const DEVICE_CARD_TYPES = ['SettingsMain', 'DeviceDetails', 'DeviceStatus'] as const;

/** The card that opens the device's page, the large one on that page, or one with its battery. */
export type DeviceCardType = (typeof DEVICE_CARD_TYPES)[number];
