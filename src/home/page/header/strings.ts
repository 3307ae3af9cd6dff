import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    hi_name: 'Hi, {name}',
    hi_name_fallback: 'Hi',
    feed_pill_button_text: 'Updates',
    bluetooth_connection_unhealthy_banner: 'Problem with bluetooth connection',

    my_devices_title: 'My devices',
    my_devices_refresh: 'Refresh',
    my_devices_go_to_settings: 'Go to settings',
    further_devices: '+{count}',
    wearable_connected_label: 'Connected',
    wearable_disconnected_label: 'Disconnected',
    dis_device_connection_online: 'Online',
    dis_device_connection_offline: 'Offline',
    dis_device_phone_offline: 'Your phone is offline',
    dis_device_unknown_error: 'Unknown error',
    dis_device_checking_status: 'Checking device status...',

    sunset_message_important: 'Important:',
    sunset_message:
      'Beginning on August 1, 2023, Corvane Orvel devices and the Corvane Orvel app will no longer function.',
    sunset_more_info_link: 'Find more information here.',
  },
});
