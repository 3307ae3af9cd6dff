/*
 * Holds the default texts of the heart rate broadcast and builds the lookup function for them. The
 * key type is derived from that function, so an entry added to the table needs no second list
 * here. Components and toasts ask for a text by its key and don't hold the wording themselves.
 */
import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

/**
 * Most entries are plain strings. `ble_devices_count` has the two forms `one` and `other`, with
 * `{count}` marking the place of the number, as in "1 device" and "3 devices". The `ble_error_`
 * keys used for toasts double as toast IDs, so renaming one changes that ID too. Enabling and
 * disabling have separate errors because their consequences differ: after a failed attempt to turn
 * it off without a connection, the band is still broadcasting, and the text says so.
 */
const defaultStrings = {
  ble_settings_header: 'Heart rate broadcast',
  ble_settings_broadcasting_on: 'On',
  ble_settings_broadcasting_off: 'Off',
  ble_settings_page_title: 'Heart rate broadcast',
  ble_settings_introduction: 'See your live heart rate on gym equipment and in fitness apps.',
  ble_settings_switch: 'Broadcast heart rate',
  ble_settings_switch_on: 'Devices nearby can find your band',
  ble_settings_switch_off: "Your band isn't broadcasting",
  ble_settings_learn_more: 'Learn more',

  ble_no_band: 'Add a band',
  ble_no_band_description: "It's your band that broadcasts. You can add one in your settings.",

  ble_unavailable_not_offered: "This isn't available for your account yet.",
  ble_unavailable_not_connected: "Your band isn't connected. Bring it near your phone.",
  ble_unavailable_firmware: 'Your band may need a software update before it can broadcast.',

  ble_devices_title: 'Paired devices',
  ble_devices_none: 'No devices yet',
  ble_devices_count: { one: '{count} device', other: '{count} devices' },
  ble_devices_add: 'Add a device',
  ble_devices_forget: 'Forget',
  ble_devices_forgotten: 'Paired devices forgotten.',

  ble_privacy_title: 'Before you share',
  ble_privacy_body_1:
    'While your band is broadcasting, Bluetooth devices near you can find it and read your heart rate. Nothing else is shared.',
  ble_privacy_body_2:
    'What a device or app does with your heart rate is up to its own privacy policy. You can turn the broadcast off at any time.',
  ble_privacy_continue_button: 'Continue',
  ble_privacy_cancel_button: 'Not now',

  ble_connect_device_title: 'Connect a device',
  ble_connect_device_body_1: 'Wear your band, and stay close to the other device.',
  ble_connect_device_body_2: 'On that device, search for a heart rate sensor.',
  ble_connect_device_body_3: 'Choose your Orvel band from the list.',
  ble_connect_device_sub_text: 'This closes once a new device has paired.',
  ble_connect_device_get_help: 'Get help',

  ble_forget_a_device_title: 'Forget all devices?',
  ble_forget_a_device_body:
    'Your band will forget every device that has paired with its broadcast. It stays paired with this phone.',
  ble_forget_a_device_confirm: 'Forget devices',
  ble_forget_a_device_cancel: 'Cancel',

  ble_learn_more_title: 'About the broadcast',
  ble_learn_more_how_title: 'How it works',
  ble_learn_more_how_body:
    'Your band sends your heart rate over Bluetooth, as a chest strap does. It works with most equipment and apps that take a Bluetooth heart rate sensor.',
  ble_learn_more_privacy_title: 'Who can see it',
  ble_learn_more_battery_title: 'Battery',
  ble_learn_more_battery_body:
    "Broadcasting uses more of your band's battery. Turn it off when your workout is over.",

  ble_error_bluetooth_off: "Bluetooth is off. Turn it on in your phone's settings and try again.",
  ble_error_enable_no_band: "Your band isn't connected. Bring it near your phone and try again.",
  ble_error_disable_no_band:
    "Your band isn't connected, so it's still broadcasting. Bring it near your phone and try again.",
  ble_error_enable: "Heart rate broadcast couldn't be turned on. Please try again.",
  ble_error_disable: "Heart rate broadcast couldn't be turned off. Please try again.",
  ble_error_forget_devices: "Your band couldn't forget its paired devices. Please try again.",
} as const;

/**
 * `as const` on the table keeps its keys and values as literal types for this call.
 */
export const { getString } = createLocalizationHelper({ default: defaultStrings });

/**
 * Lets other modules accept a key as a parameter, as the toasts do, while the type checker rejects
 * a misspelled one.
 */
export type StringKey = StringKeyOf<typeof getString>;
