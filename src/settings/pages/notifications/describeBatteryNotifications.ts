import { getString } from './strings';

/**
 * Describes the battery notifications. For a band with a screen, the text says that they are the
 * phone's, as the band shows its own.
 */
export function describeBatteryNotifications(hasScreen: boolean) {
  const onPhone = hasScreen ? getString('notification_get_notification_on_phone') : undefined;
  return {
    batteryLow: {
      name: getString('notification_setting_battery_low'),
      description: onPhone ?? getString('notification_description_battery_low'),
    },
    batteryCharged: {
      name: getString('notification_setting_battery_charged'),
      description: onPhone,
    },
  };
}
