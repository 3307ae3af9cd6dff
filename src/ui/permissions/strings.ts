import { createLocalizationHelper } from '#ui/strings';

const whyNearbyDevices =
  'To keep your Orvel device connected to the app, allow Android "Nearby Devices" permission.';

export const { getString } = createLocalizationHelper({
  default: {
    settings_button_allow: 'Allow',
    settings_button_maybe_later: 'Maybe later',
    settings_button_go_to_os_settings: 'Go to settings',
    settings_button_close: 'Close',

    settings_phone_calls_primer_modal_headline:
      'The Orvel App needs a few permissions to show phone calls on your band',
    settings_phone_calls_error_modal_headline:
      'Enable permissions to display phone call notifications on your band',
    settings_phone_calls_error_instructions_android_preface:
      'In "App info" for Corvane Orvel in your phone\'s settings:',
    settings_phone_calls_error_instructions_android_1: 'Select “Permissions”',
    settings_phone_calls_error_instructions_android_2:
      'Enable permissions for “Call logs”, "Contacts" and "Phone"',
    settings_phone_calls_error_instructions_android_3: 'Return to the Orvel app',

    settings_notifications_listener_media_controls_primer_modal_headline:
      'Enable permissions to control music & media from your band',
    settings_notifications_listener_primer_modal_instructions_android_1: 'Select "Corvane Orvel"',
    settings_notifications_listener_primer_modal_instructions_android_2:
      'Allow notification access',
    settings_notifications_listener_primer_modal_instructions_android_3:
      'Return to the Corvane Orvel app',

    bluetooth_permissions_primer_modal_headline: 'Allow "Nearby Devices" permission',
    bluetooth_permissions_primer_modal_body: whyNearbyDevices,
    bluetooth_permissions_primer_modal_cta_button: 'Next',
    bluetooth_permissions_error_modal_headline: 'Required: Allow "Nearby Devices" permission',
    bluetooth_permissions_error_modal_body: whyNearbyDevices,
    bluetooth_permissions_error_modal_cta_button: 'Go to phone settings',
    bluetooth_permissions_denied_banner_header_text: 'Restore device connection',
    bluetooth_permissions_denied_banner_body_text:
      'Allow “Nearby Devices” permission to re-connect your Orvel device.',
    bluetooth_permissions_denied_banner_body_text_ios:
      'Allow Bluetooth to re-connect your Orvel device.',
    bluetooth_permissions_denied_banner_action_text: 'Go to phone settings',
  },
});
