/** Bringing the device into the Wi-Fi, at first and later. */
export const wifiTexts = {
  oobe_wifi_list_page_title: 'Choose your Wi-Fi',
  oobe_wifi_list_page_description: 'Your Orvel Solvy can see these networks.',
  oobe_wifi_rescan_networks: 'Scan again',

  oobe_wifi_login_view_title: 'Join your Wi-Fi',
  oobe_wifi_network_name: 'Network name',
  oobe_wifi_enter_password: 'Password',
  oobe_wifi_placeholder_wifi_password: 'Enter the Wi-Fi password',
  oobe_wifi_security_type: 'Security type',
  oobe_wifi_select_security_type: 'Select the security type',
  oobe_wifi_save_password_to_corvane: 'Save the password with Corvane',
  oobe_wifi_learn_more: 'Learn more',
  oobe_wifi_need_more_help_button: 'Need more help?',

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
};
