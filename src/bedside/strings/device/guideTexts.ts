/** Texts of the quick start guide. */
export const guideTexts = {
  qsg_page_title: 'Quick start guide',
  qsg_header_device_overview: 'Your Orvel Solvy',

  qsg_divider_buttons: 'Buttons',
  qsg_subheader_alarm_off: 'Turn off an alarm',
  qsg_alarm_off_accessibility_text: 'A finger on the large button',
  qsg_alarm_off_desc:
    'Press the large button A. The sound and the light go off, and a repeating alarm rings again on its next day.',
  qsg_subheader_snooze: 'Snooze',
  qsg_snooze_desc_1:
    'Press the small button B while an alarm rings. It rings again 9 minutes later.',
  qsg_snooze_desc_2: 'The Wake-up Light stays on meanwhile.',
  qsg_subheader_general_light: 'Light',
  qsg_general_light_desc_1:
    'Press the large button A to turn the light on, and again to turn it off.',
  qsg_general_light_desc_2: 'Hold it to change the brightness, and let go when it feels right.',
  qsg_general_light_desc_3: 'Next time the light comes on as bright as you left it.',
  qsg_subheader_sunset_light: 'Sunset light',
  qsg_sunset_light_desc_1:
    'Press the small button B when you go to bed. The light dims slowly, like a sunset.',
  qsg_sunset_light_desc_2: 'To stop it, press the button again.',
  qsg_subheader_sleep_detection: 'Sleep detection',
  qsg_sleep_detection_desc_1: 'Your device notices by itself when you go to sleep and get up.',
  qsg_sleep_detection_desc_2:
    'Going to bed at an unusual time? Hold the small button B for 3 seconds to start a sleep session.',
  qsg_sleep_detection_desc_3: 'Hold it for 3 seconds again to end the session.',

  qsg_divider_interference: 'What disturbs sleep sensing',
  qsg_interference_desc:
    'Your device senses the small movements of your breathing. Other movement near by can confuse it.',
  qsg_subheader_sleeper_detection: 'Somebody else in your bed',
  qsg_sleeper_detection_desc_1:
    'Your device follows the person who lies closest to it. So put it on your side of the bed.',
  qsg_sleeper_detection_desc_2:
    'While you are up, it may record a partner or a pet who lies in your place.',
  qsg_subheader_blocked_path: 'Something in the way',
  qsg_blocked_path_desc:
    'Books, a lamp or a glass of water between you and your device can block its view. Keep the way free.',
  qsg_subheader_non_sleep_hours: 'Resting outside your sleep hours',
  qsg_non_sleep_hours_desc:
    'If you read or watch a film in bed, it can look like sleep. Hold the small button B for 3 seconds to end a session that has started too early.',

  qsg_divider_position: 'The right place',
  qsg_position_step_1: 'Put your device on the nightstand on your side of the bed.',
  qsg_position_step_1_accessibility_text: 'A device on a nightstand beside a bed',
  qsg_position_step_2: "Keep it within an arm's length of you.",
  qsg_position_step_2_accessibility_text: "A device an arm's length away from a sleeper",
  qsg_position_step_3: 'It should stand as high as your mattress, or a little higher.',
  qsg_position_step_3_accessibility_text: 'A device that stands a little higher than the mattress',
  qsg_position_step_4: 'Turn its clock toward your chest.',
  qsg_position_step_4_accessibility_text:
    'A device, seen from above, that faces the chest of a sleeper',

  qsg_divider_brenna: 'With Sayra and Brenna',
  qsg_brenna_desc:
    'If you have a Brenna smart speaker, Sayra can set alarms, change lights and tell you how you slept.',
  qsg_subheader_ask_sayra: 'Ask Sayra',
  qsg_ask_sayra_desc_1: '"Sayra, wake me at 7 with my Orvel Solvy."',
  qsg_ask_sayra_desc_2: '"Sayra, how did I sleep?"',
  qsg_subheader_brenna_and_orvel_solvy: 'Brenna and Orvel Solvy together',
  qsg_brenna_and_orvel_solvy_desc_1: 'To hear your alarms from a Brenna device:',
  qsg_brenna_and_orvel_solvy_desc_2: 'Open the Sayra app.',
  qsg_brenna_and_orvel_solvy_desc_3: 'Go to alarms, and add one.',
  qsg_brenna_and_orvel_solvy_desc_4: 'Choose your Brenna device.',
  qsg_brenna_and_orvel_solvy_desc_5: 'Turn on Smart Alarm or Wake-up Light.',
  qsg_brenna_and_orvel_solvy_desc_6: 'Save the alarm.',
  qsg_brenna_and_orvel_solvy_desc_7:
    'Your Orvel Solvy gives the light and follows your sleep, and Brenna plays the sound.',
  qsg_subheader_set_up_sayra: 'Set up Sayra',
  qsg_set_up_sayra_desc_1: 'Open Settings in this app.',
  qsg_set_up_sayra_desc_2: 'Choose Sayra under privacy.',
  qsg_set_up_sayra_desc_3: 'Allow Sayra to answer questions about your health.',
  qsg_set_up_sayra_desc_4: 'Both apps must use the same Corvane profile.',

  qsg_divider_status: 'What the clock tells you',
  qsg_heading_device_offline: 'Your device is offline',
  qsg_device_offline_desc_1: 'This sign beside the time means that your device has lost the Wi-Fi.',
  qsg_device_offline_desc_2:
    "Until it's back, you can't change its alarms, and your nights don't reach this app.",
  qsg_device_offline_desc_3: 'To bring it online:',
  qsg_device_offline_desc_4: 'Check that your Wi-Fi works for other devices.',
  qsg_device_offline_desc_5: 'Unplug your device, wait 10 seconds and plug it in again.',
  qsg_device_offline_desc_6:
    'Have you changed your Wi-Fi or its password? Choose Wi-Fi in the device settings.',
  qsg_heading_radar_error: 'E1: no sleep sensing',
  qsg_radar_error_desc_1: "E1 means that the sensor isn't working.",
  qsg_radar_error_desc_2:
    "Your nights aren't recorded, and Smart Alarm rings at the time you set. Everything else works as usual.",
  qsg_radar_error_desc_3: 'To start the sensor again:',
  qsg_radar_error_desc_4: 'Unplug your device, wait 10 seconds and plug it in again.',
  qsg_radar_error_desc_5: 'If E1 comes back, contact support.',
  qsg_heading_overheat_error: 'E2: too hot',
  qsg_overheat_error_desc_1:
    'E2 means that your device has become too hot, and its light stays off.',
  qsg_overheat_error_desc_2: 'Take it out of the sun and away from heaters, and uncover it.',
  qsg_overheat_error_desc_3: 'Once it has cooled down, E2 disappears by itself.',
  qsg_heading_factory_reset: 'Factory reset',
  qsg_heading_factory_reset_accessibility_text: 'Two fingers hold both buttons',
  // These two texts form one paragraph.
  qsg_factory_reset_desc_1: 'Hold both buttons for 15 seconds. The clock counts down from 15, ',
  qsg_factory_reset_desc_2: 'and shows dashes when the reset begins.',
  qsg_factory_reset_desc_3: 'Let go earlier, and nothing is erased.',
  qsg_factory_reset_desc_4:
    'A reset erases the Wi-Fi, the settings and whatever the device has not sent yet.',
  qsg_factory_reset_desc_5: 'Nights that you can see in this app stay there.',
  qsg_factory_reset_desc_6: 'It takes up to 2 minutes. Leave the device plugged in meanwhile.',
  qsg_factory_reset_desc_7: 'Afterwards, set it up again in this app.',
  qsg_heading_remove_device: 'Remove your device',
  qsg_remove_device_desc_1: 'Remove your device before you give it away or sell it.',
  qsg_remove_device_desc_2: 'Open the device settings, and choose Remove device at the bottom.',
  qsg_remove_device_desc_3: 'This deletes its alarms, and it no longer records your nights.',
  qsg_remove_device_desc_4: 'Then do a factory reset.',
  qsg_heading_alarm_indicator: 'An alarm is set',
  qsg_alarm_indicator_desc_1: 'The dot beside the time means that an alarm rings within 24 hours.',
  qsg_alarm_indicator_desc_2: 'It flashes while an alarm is snoozing.',
  qsg_alarm_indicator_desc_3: 'No dot, no alarm: look at your alarms in this app.',
  qsg_heading_accessibility: 'Accessibility',
  // The second of these three texts is a link.
  qsg_accessibility_desc_1: 'To read what Sayra says on your device, turn on captions in the ',
  qsg_accessibility_desc_2: 'device settings',
  qsg_accessibility_desc_3: '.',
  qsg_heading_more_help: 'More help',
  // The second and the fourth of these texts are links.
  qsg_more_help_desc_1: 'Two places know more: ',
  qsg_more_help_desc_2: 'Orvel Solvy support',
  qsg_more_help_desc_3: ' and ',
  qsg_more_help_desc_4: 'customer support',
} as const;
