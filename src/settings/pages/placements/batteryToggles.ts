import { DeviceCapabilityStore, OrvelVistelDeviceType } from '#connectivity/devices';
import { getState } from '#core/store';
import {
  fillDeviceSlot,
  SettingHeaderWidget,
  ToggleWidget,
  type ToggleAction,
} from '#settings/framework';

import { describeBatteryNotifications } from '../notifications/describeBatteryNotifications';
import { getString } from '../notifications/strings';
import { calling } from './calling';

function logAs(name: string): ToggleAction {
  const attributes = { true: { setting_enabled: '1' }, false: { setting_enabled: '0' } };
  return { type: 'Analytics', data: { name, attributes, metrics: {} } };
}

async function batteryStatusPlacementCallback() {
  const [device] = await DeviceCapabilityStore.getDevicesWithCapability('BatteryLevel');
  if (!device) return [];

  const key = `Notification-${device.deviceType}-battery`;
  const texts = describeBatteryNotifications(device.deviceType === OrvelVistelDeviceType);
  const settings = getState().common?.notificationSettingsState;

  return [
    SettingHeaderWidget.createPlacement({
      key: `${key}-header`,
      title: getString('notification_category_battery'),
    }),
    ToggleWidget.createPlacement({
      ...texts.batteryLow,
      key: `${key}-low`,
      value: settings?.batteryLow ?? false,
      toggleActions: [
        logAs('settings_permission_notify_lowbattery'),
        { type: 'StoreSettings', key: 'lowBatteryNotificationEnabled' },
      ],
    }),
    ToggleWidget.createPlacement({
      ...texts.batteryCharged,
      key: `${key}-charged`,
      value: settings?.batteryCharged ?? false,
      toggleActions: [
        logAs('settings_permission_notify_fullbattery'),
        { type: 'StoreSettings', key: 'batteryChargedNotificationEnabled' },
      ],
    }),
  ];
}

/**
 * Fills the slot with battery settings, for pages that ask for it. The notification page has its
 * own rows for the battery.
 */
export function registerOrvelNotificationSettingsPlacements(): void {
  fillDeviceSlot(
    'NotificationsSettingPage',
    'OrvelNotificationBatterySettingSlot',
    calling('orvelNotificationPlacementProvider', batteryStatusPlacementCallback),
  );
}
