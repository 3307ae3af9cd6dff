import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    // Texts about the phone's settings.
    oobe_enable_bluetooth_title: 'Turn on Bluetooth',
    oobe_enable_bluetooth_description:
      "Your phone talks to your band over Bluetooth. We'll go on as soon as it's on.",
    oobe_enable_bluetooth_alert: "Bluetooth is still off. Turn it on in your phone's settings.",
    oobe_enable_location_title: 'Turn on location',
    oobe_enable_location_description:
      'Android looks for nearby Bluetooth devices only while location is on and the Orvel app may use your precise location.',
    oobe_enable_location_alert_off:
      "Location is still off. Turn it on in your phone's quick settings.",
    oobe_enable_location_alert_refused:
      "Allow the Orvel app to use your precise location in your phone's settings.",
    oobe_enable_bluetooth_permissions_alert_title: 'Allow Bluetooth',
    oobe_enable_bluetooth_permissions_description:
      'The Orvel app needs your permission to find your band and connect to it.',
    oobe_enable_bluetooth_permissions_alert_enable:
      "In your phone's settings, turn on location. Allow the Orvel app to use your precise location and, if that's listed, nearby devices.",
    oobe_enable_bluetooth_permissions_alert_enable_ios:
      "Allow the Orvel app to use Bluetooth in your phone's settings.",
    oobe_alert_ok: 'OK',
    oobe_alert_open_settings: 'Open settings',

    // Texts of the tutorial.
    oobe_pairing_tutorial_page_title_rossel: 'Get your band ready',
    oobe_pairing_tutorial_rossel_bullet_1: 'Plug the charging clip into USB power.',
    oobe_pairing_tutorial_rossel_bullet_2: 'Put the band in the clip, against the metal pins.',
    oobe_pairing_tutorial_rossel_bullet_3: 'Wait until its light is on.',
    oobe_pairing_tutorial_rossel_bullet_4: 'Keep your phone next to it.',
    oobe_pairing_tutorial_page_title_qzv: 'Get your Vistel ready',
    oobe_pairing_tutorial_qzv_bullet_1: 'Plug the charging clip into USB power.',
    oobe_pairing_tutorial_qzv_bullet_2: 'Put the Vistel in the clip, against the metal pins.',
    oobe_pairing_tutorial_qzv_bullet_3: 'Wait until its screen lights up.',
    oobe_pairing_tutorial_qzv_bullet_4: 'Keep your phone next to it.',
    oobe_pairing_tutorial_battery_caption: 'An empty battery takes a few minutes to wake up.',

    // Texts of the pairing page.
    oobe_pairing_title: 'Pair your {two_word_device_name}',
    oobe_pairing_description_1: 'If your phone asks, tap ',
    oobe_pairing_description_2: 'Pair',
    oobe_pairing_description_3:
      '. Keep your {two_word_device_name} close by. This can take up to a minute.',
    oobe_pairing_status_searching: 'Searching nearby',
    oobe_pairing_status_connecting: 'Connecting',
    oobe_pairing_status_validating: 'Registering it',
    oobe_pairing_status_retrying: 'Trying once more',
    oobe_pairing_status_stopped: 'Not paired yet',
    oobe_pairing_status_confirming: 'Waiting for you',
    oobe_pairing_finish: 'Paired',
    oobe_pairing_choose_accessory_title: 'Choose your band',
    oobe_pairing_choose_accessory_description:
      'More than one is nearby. Yours has a name that ends like its serial number.',
    oobe_pairing_unnamed_accessory: 'Band without a name',
    oobe_pairing_confirmation_title: 'Confirm on your band',
    oobe_pairing_confirmation_description:
      'Tap the check mark on its screen to pair it with this phone.',
    oobe_pairing_trouble_title: "Pairing didn't finish",

    // Texts of the pairing page's sheets.
    oobe_pairing_bottom_sheet_title: 'Having trouble pairing?',
    oobe_pairing_more_help_button: 'More help',
    oobe_pairing_help_step_1: 'Put your {two_word_device_name} on its charger.',
    oobe_pairing_help_step_2: 'Keep your phone right next to it.',
    oobe_pairing_help_step_3: "Make sure that it isn't connected to another phone.",
    oobe_pairing_failure_notFound:
      "We couldn't find your {two_word_device_name}. Put it on its charger and keep your phone next to it.",
    oobe_pairing_failure_notChosen: 'The search ended before a band was chosen.',
    oobe_pairing_failure_notBonded:
      "Your phone didn't pair with your {two_word_device_name}. Keep the two close together, and accept when your phone asks.",
    oobe_pairing_failure_notConfirmed:
      "The pairing wasn't confirmed on your band. Keep it close by, and tap the check mark when its screen asks.",
    oobe_pairing_failure_notConnected:
      'We lost the connection to your {two_word_device_name}. Bring it close to your phone, and check that Bluetooth is on.',
    oobe_pairing_failure_notLinked:
      "We couldn't add your {two_word_device_name} to your account. Keep it close by, and check your internet connection.",
    oobe_pairing_failure_notStored: "Your phone couldn't save the pairing. It may be low on space.",
    oobe_pairing_failure_needsReset:
      "Your {two_word_device_name} stopped answering. It needs a reset before the next try: we'll show you how.",

    // Texts of the help wizard.
    oobe_pairing_help_wizard_title: 'Pairing help',
    oobe_pairing_tutorial_bottom_sheet_yes: 'Yes',
    oobe_pairing_tutorial_bottom_sheet_no: 'No',
    oobe_pairing_tutorial_bottom_sheet_view_support_faq: 'View support FAQ',
    oobe_pairing_tutorial_continue_with_setup: 'Continue set-up',
    oobe_pairing_tutorial_check_pairing_status_text_rossel:
      'Put your band on its charger and look at the light beside its button.',
    oobe_pairing_tutorial_check_pairing_status_text_qzv:
      'Put your Vistel on its charger and look at its screen.',
    oobe_pairing_tutorial_check_pairing_status_view_question_rossel: 'Is the light on?',
    oobe_pairing_tutorial_check_pairing_status_view_question_qzv: 'Is the screen on?',
    oobe_pairing_tutorial_ensure_in_charger_view_text_rossel:
      "Your band isn't getting any power yet.",
    oobe_pairing_tutorial_ensure_in_charger_view_text_qzv:
      "Your Vistel isn't getting any power yet.",
    oobe_pairing_tutorial_ensure_in_charger_view_bullet_rossel_1:
      'Open the clip and lay the band against its metal pins.',
    oobe_pairing_tutorial_ensure_in_charger_view_bullet_qzv_1:
      'Open the clip and lay the Vistel against its metal pins.',
    oobe_pairing_tutorial_ensure_in_charger_view_bullet_2: 'Plug the cable into USB power.',
    oobe_pairing_tutorial_ensure_in_charger_view_bullet_rossel_3: 'Wait until the light comes on.',
    oobe_pairing_tutorial_ensure_in_charger_view_bullet_qzv_3: 'Wait until the screen comes on.',
    oobe_pairing_tutorial_check_already_paired_view_question_rossel:
      'Is the band already listed in the Bluetooth settings of this or another phone?',
    oobe_pairing_tutorial_check_already_paired_view_question_qzv: 'What does its screen show?',
    oobe_pairing_tutorial_screen_connecting: "It's connecting",
    oobe_pairing_tutorial_screen_clock: 'A clock',
    oobe_pairing_tutorial_charge_band_view_text_rossel:
      'Its battery may be too low to pair. Leave the band on its charger for 15 minutes, then go on.',
    oobe_pairing_tutorial_charge_band_view_text_qzv:
      'Its battery may be too low to pair. Leave the Vistel on its charger for 15 minutes, then go on.',
    oobe_pairing_tutorial_restore_band_view_bullet_qzv_1: 'Leave the Vistel on its charger.',
    oobe_pairing_tutorial_restore_band_view_bullet_qzv_2:
      'Hold the button below its screen until it restarts.',
    oobe_pairing_tutorial_restore_band_view_bullet_qzv_3: 'Wait until the screen is back on.',
    oobe_pairing_tutorial_factory_reset_view_text_rossel:
      "Reset your band, so that it forgets its earlier pairing. This erases what it hasn't synced.",
    oobe_pairing_tutorial_factory_reset_view_bullet_rossel_1: 'Put the band on its charger.',
    oobe_pairing_tutorial_factory_reset_view_bullet_rossel_2:
      'Hold its button for 10 seconds, until the light flashes.',
    oobe_pairing_tutorial_factory_reset_view_bullet_qzv_1: 'On your Vistel, open Settings.',
    oobe_pairing_tutorial_factory_reset_view_bullet_qzv_2:
      "Choose Reset and confirm. This erases what it hasn't synced.",
    oobe_pairing_tutorial_factory_reset_view_bullet_3:
      "Remove it from the list in your phone's Bluetooth settings.",
  },
});
