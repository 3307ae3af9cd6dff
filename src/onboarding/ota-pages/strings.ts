import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

const texts = {
  oobe_ota_check_in_progress_header_title: 'Updating your {singleWordDeviceName}',
  oobe_ota_check_in_progress_header_description:
    'Keep it close to your phone and leave Orvel open. It may restart more than once.',
  oobe_ota_check_in_progress_footer: 'A few minutes',
  oobe_ota_check_complete_header_title: 'All up to date',
  oobe_ota_check_complete_footer: 'Ready to go',

  oobe_ota_optional_update_available_title: 'An update is ready',
  oobe_ota_optional_update_available_description:
    'It takes a few minutes. You can wait for it now, or go on while it finishes in the background.',
  oobe_ota_optional_update_now_title: 'Update now',
  oobe_ota_optional_update_later_title: 'Update later',

  oobe_ota_check_low_battery_header_title: 'Charge your {singleWordDeviceName}',
  oobe_ota_check_low_battery_header_description:
    'Its battery is too low for an update. Put it on its charger, and the update goes on by itself.',
  oobe_charging_bottom_sheet_title: 'How to charge',
  oobe_charging_bottom_sheet_list_1: 'Plug the charger into a USB port that has power.',
  oobe_charging_bottom_sheet_list_2: 'Make sure that the contacts are clean and dry.',
  oobe_charging_bottom_sheet_list_3: 'Line up the band with the contacts and close the clip.',
  oobe_charging_bottom_sheet_list_4_rossel: 'Its light glows while it charges.',
  oobe_charging_bottom_sheet_list_3_qzv:
    'Clip the charger on. The screen shows a battery while it charges.',
  oobe_charging_bottom_sheet_close_button: 'Got it',
  oobe_charging_bottom_sheet_get_help_link: 'More help',

  oobe_ota_band_away_title: 'Bring your {singleWordDeviceName} closer',
  oobe_ota_band_away_description:
    "Your phone can't reach it. Once it's near again, the update goes on by itself.",
  oobe_ota_band_away_is_near: "It's near my phone",

  oobe_ota_check_failure_suggest_reboot_title: 'Restart your band',
  oobe_ota_check_failure_suggest_reboot_rossel_bullet_0: 'Put the band on its charger.',
  oobe_ota_check_failure_suggest_reboot_rossel_bullet_1: 'Hold its button until the light blinks.',
  oobe_ota_check_failure_suggest_reboot_rossel_bullet_2: 'Let go, and wait while it restarts.',
  oobe_ota_check_failure_suggest_reboot_rossel_bullet_3: 'Keep it near your phone and try again.',
  oobe_ota_check_failure_suggest_reboot_qzv_bullet_0: 'Put your Vistel on its charger.',
  oobe_ota_check_failure_suggest_reboot_qzv_bullet_1:
    'Hold the button below its screen until it restarts.',
  oobe_ota_check_failure_suggest_reboot_qzv_bullet_2: 'Keep it near your phone and try again.',

  oobe_factory_reset_title: 'Reset your {singleWordDeviceName}',
  oobe_factory_reset_description:
    "It still isn't working as it should. A reset erases what it hasn't synced, and lets you start afresh.",
  oobe_factory_reset_rossel_bullet_0: 'Put the band on its charger.',
  oobe_factory_reset_rossel_bullet_1: 'Hold its button for 10 seconds, until the light flashes.',
  oobe_factory_reset_qzv_bullet_0: 'On your Vistel, open Settings.',
  oobe_factory_reset_qzv_bullet_1: 'Tap “Reset” and confirm.',
  oobe_factory_reset_last_bullet: 'Wait until it has restarted, then pair it again.',
  oobe_factory_reset_pair_again_button: 'Pair again',
  oobe_factory_reset_pair_again_failed: "That didn't work. Please try again.",

  oobe_ota_status_title: 'Firmware update',
  oobe_ota_status_in_progress: 'In progress',
  oobe_ota_status_completed: 'Completed',
  oobe_ota_status_completed_with_error: 'Failed',
  oobe_ota_status_idle: 'None running',
  oobe_ota_status_unknown: 'Not known',
} as const;

export const { getString } = createLocalizationHelper({ default: texts });

export type StringKey = StringKeyOf<typeof getString>;
