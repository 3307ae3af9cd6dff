export type { DeviceCardNavRow } from './card/DeviceCardShortcut';
export type { DeviceCardStatusRow } from './card/DeviceCardSummary';
export { DeviceCardView, type DeviceCardViewProps } from './card/DeviceCardView';

export { BatteryLevelIconView } from './status/BatteryLevelIconView';
export { describeBattery } from './status/describeBattery';
export { DeviceImage } from './status/DeviceImage';
export { DeviceStatusIcon } from './status/DeviceStatusIcon';
export type { BatteryBadge, DeviceIconProps } from './status/DeviceIconProps';
export { DeviceStatusIconView } from './status/DeviceStatusIconView';

// The rows of the band's settings card. The row for the last sync is in `#connectivity/sync`.
export { getBatteryPercentage } from './rows/getBatteryPercentage';
export { SettingsCardAccessoryStatus } from './rows/SettingsCardAccessoryStatus';
export { SettingsCardBatteryStatus } from './rows/SettingsCardBatteryStatus';
export { SettingsCardMicStatus } from './rows/SettingsCardMicStatus';
export { SETTINGS_CARD_ICON_SIZE, SettingsCardRow } from './rows/SettingsCardRow';
export { WristSelectionSettingsSection } from './rows/WristSelectionSettingsSection';

export * from './scaling/scaleToFill';

export { getAspectRatio, type OOBEVideo, OOBEVideoMetadata } from './OOBEVideoMetadata';
export { RivuzeAccessoryCapabilityRestriction } from './RivuzeAccessoryCapabilityRestriction';
export { WristPicture } from './WristPicture';
