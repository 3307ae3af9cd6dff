import { parseTypesafeSettingsMenuManifest } from '#settings/framework';

const SettingsPageManifest = {
  SettingsMain: [
    'DeviceCard-Band',
    'DeviceCard-Bedside',
    'OrvelSettingsQzvWidget',
    'OrvelSettingsRosselWidget',
    'OrvelSettingsNocturoWidget',
    'OrvelSettingsDevicePlaceholderWidget',
    'AccountSection',
    'OrvelAlarmsSection',
    'WellnessObjectivesSection',
  ],
  NotificationsSettingPage: ['NocturoNotificationsSettingSlot'],
} as const;

const menus = parseTypesafeSettingsMenuManifest(SettingsPageManifest);

export const MainMenu = menus.forPageId('SettingsMain');
export const NotificationsMenu = menus.forPageId('NotificationsSettingPage');
