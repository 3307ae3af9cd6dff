/*
 * Holds short labels and messages for general use, and exports the lookup for them.
 * describeFailure depends on it: it matches an error to one of the `failure_` keys and shows the
 * text found here, with `failure_other` as its default.
 */
import { createLocalizationHelper } from '../createLocalizationHelper';
import { missingData } from './missingData';

/**
 * The `failure_` keys are repeated in the list of patterns in describeFailure, so a renamed key
 * has to change there too. Its tests also check how these texts begin. The missing value comes
 * from `missingData` and isn't typed out, because formatAccessible compares with that very text
 * before it says "No data". The two toasts about removing a device need `two_word_device_name`
 * from the caller.
 */
const commonDefaultStrings = {
  ok: 'OK',
  cancel: 'Cancel',
  yes: 'Yes',
  no: 'No',
  delete: 'Delete',
  dismiss: 'Dismiss',
  continue: 'Continue',
  try_again: 'Try again',
  header_navigation_back: 'Back',
  alert_indicator_button: "See what's wrong",
  rivuze_null_data_value: missingData.shown,

  no_internet_connection: "You're offline",
  no_internet_connection_help: 'Check your connection, then try again.',
  network_loading_error_modal_header: "We couldn't connect",

  failure_full_phone: 'Your phone is full. Free some space, then try again.',
  failure_camera_in_use: 'Another app is using the camera. Close it, then try again.',
  failure_permission:
    "Orvel lacks a permission. Allow it in your phone's settings, then try again.",
  failure_offline: "You're offline. Check your connection, then try again.",
  failure_service: "We can't do this at the moment. Please try again later.",
  failure_other: 'Something went wrong. Please try again.',

  band_disconnected_on_sync: "Your band isn't connected.",
  accessory_not_connected_toast_t1: 'Keep it close to your phone and try again.',
  accessory_not_connected_toast_t2: "Check that it's charged and nearby.",
  accessory_not_connected_banner_t1: "Your band isn't connected. Keep it close to your phone.",
  accessory_not_connected_banner_t2:
    "Your band isn't connected. Check that it's charged and nearby.",
  settings_remove_device_error_toast:
    "We couldn't remove your {two_word_device_name}. Please try again.",
  settings_remove_device_slow_toast:
    "It's taking longer than usual to remove your {two_word_device_name}. We're still at it.",

  corvane_review_settings_section_title: 'Write a review',
  corvane_review_settings_section_description: 'Tell others what you think of Orvel',
} as const;

/** The few texts that many folders need. */
export const commonStrings = createLocalizationHelper({ default: commonDefaultStrings });
