import { getString } from './strings';

/** A band with a screen shows these things itself, so its rows say that the phone is meant. */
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
