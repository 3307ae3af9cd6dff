/** Texts for the device's Wi-Fi, at first and later. */
export const wifiTexts = {
  oobe_wifi_list_page_title: 'Choose your Wi-Fi',
  oobe_wifi_list_page_description: 'Your Orvel Solvy can see these networks.',
  oobe_wifi_rescan_networks: 'Scan again',
  oobe_wifi_rescanning: 'Scanning',
  oobe_wifi_rescan_failed: "Your device didn't answer. Please scan again.",

  oobe_wifi_other_network: 'Other network',
  oobe_wifi_saved_network: 'Password saved',
  oobe_wifi_signal_accessibility_text: 'Signal: {bars} of 4',
  oobe_wifi_no_networks_title: 'No networks found',
  oobe_wifi_no_networks_description: 'Bring your device closer to your router, and scan again.',
  oobe_wifi_network_unavailable_title: "Your device can't reach this network",
  oobe_wifi_network_unavailable_description:
    'Bring it closer to your router, or choose another network.',

  oobe_wifi_connection_page_title: 'Joining your Wi-Fi',
  oobe_wifi_connection_page_description: 'This can take a minute. Please keep the app open.',
  oobe_wifi_connected_title: 'Your device is in your Wi-Fi',
  oobe_wifi_connection_failed_title: "Your device didn't join",
  oobe_wifi_connection_failed_description: 'Stay near it with your phone, and try again.',

  oobe_wifi_login_view_title: 'Join your Wi-Fi',
  oobe_wifi_network_name: 'Network name',
  oobe_wifi_placeholder_network_name: 'Enter your network name here',
  oobe_wifi_enter_password: 'Password',
  oobe_wifi_placeholder_wifi_password: 'Enter the Wi-Fi password',
  oobe_wifi_show_password: 'Show the password',
  oobe_wifi_hide_password: 'Hide the password',
  oobe_wifi_security_type: 'Security type',
  oobe_wifi_select_security_type: 'Select the security type',
  oobe_wifi_save_password_to_corvane: 'Save the password with Corvane',
  oobe_wifi_learn_more: 'Learn more',
  oobe_wifi_need_more_help_button: 'Need more help?',

  oobe_wifi_security_none: 'None',
  oobe_wifi_help_title: 'Help with your Wi-Fi',
  oobe_wifi_help_password: "The password often stands on your router's label.",
  oobe_wifi_help_network: 'Choose the network that your other devices at home use.',
  oobe_wifi_help_captive:
    'Networks that ask you to sign in on a web page, as in hotels, do not work.',

  oobe_wifi_incorrect_password_title: "The password isn't right",
  oobe_wifi_incorrect_password_description:
    'What you typed is still there. Check it, and try again.',
  oobe_wifi_expired_password_description:
    'The saved password no longer works for this network. Enter the new one.',

  oobe_wifi_learn_more_page_title: 'Saving your Wi-Fi password',
  oobe_wifi_learn_more_page_constant_question_1: 'What is saved?',
  oobe_wifi_learn_more_page_constant_answer_1:
    'The name of your network and its password, in your Corvane account.',
  oobe_wifi_learn_more_page_constant_question_2: 'What is it good for?',
  oobe_wifi_learn_more_page_constant_answer_2:
    'The next device that you set up joins your Wi-Fi without asking for the password.',
  oobe_wifi_learn_more_page_constant_question_3: 'What if I leave it off?',
  oobe_wifi_learn_more_page_constant_answer_3:
    'Then only the device gets the password. Neither this app nor your account keeps it.',

  settings_wifi_title_text: 'Wi-Fi',
  settings_wifi_description_text: 'Change the network',
  settings_wifi_bottom_sheet_title: 'Change the Wi-Fi',
  settings_change_wifi_instruction_1: 'Make sure that your device is plugged in.',
  settings_change_wifi_instruction_2:
    'Hold both of its buttons for 5 seconds, until its light pulses.',
  settings_change_wifi_instruction_3: 'Stay near it with your phone.',
} as const;
