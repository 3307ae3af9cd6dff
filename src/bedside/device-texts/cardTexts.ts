/** The cards of the home feed, and the videos that some of them lead to. */
export const cardTexts = {
  wakeup_light_feed_card_header: 'Wake up to a sunrise of your own',
  wakeup_light_feed_card_footer: 'Watch the videos',
  wakeup_light_feed_card_accessibility_text: 'A bedside device that glows like the rising sun',
  // The device's name follows.
  qsg_feed_card_header: 'Get to know your ',
  qsg_feed_card_footer: 'Open the guide',
  qsg_feed_card_accessibility_text: 'A bedside device beside an open booklet',
  privacy_ravelo_feed_card_header: 'No camera, no wearable: how sleep sensing works on your ',
  privacy_ravelo_feed_card_footer: 'Learn more',
  privacy_ravelo_feed_card_accessibility_text:
    'A bedside device that senses the breathing of somebody asleep',
  smart_alarm_feed_card_header: 'Wake up while you sleep lightly',
  smart_alarm_feed_card_footer: 'Watch the videos',
  smart_alarm_feed_card_accessibility_text: 'An alarm clock over the waves of a night',
  sayra_smart_alarms_feed_card_header: 'Let Sayra set your Smart Alarm',
  sayra_smart_alarms_feed_card_footer: 'Open alarms in Sayra',
  sayra_smart_alarms_feed_card_accessibility_text: 'A smart speaker beside an alarm clock',
  sayra_routines_feed_card_header: 'Get ready for bed with a Sayra routine',
  sayra_routines_feed_card_footer: 'Open routines in Sayra',
  sayra_routines_feed_card_accessibility_text: 'A smart speaker and a lamp under the moon',
  ask_sayra_feed_card_header: 'Ask Sayra how you slept',
  ask_sayra_feed_card_footer: 'Set up Sayra',
  ask_sayra_feed_card_accessibility_text: 'A speech bubble over a smart speaker',
  calibration_reminder_card_title_text: 'Does your device still face you?',
  calibration_reminder_card_bottom_text: 'Check its position',
  calibration_reminder_card_accessibility_text:
    'Does your device still face you? Check its position',

  tips_and_tricks_page_name: 'Tips and tricks',
  tips_and_tricks_accessibility_page_name: 'Tips and tricks for your Orvel Solvy',
  tips_and_tricks_video_title_1: 'Find the right place',
  tips_and_tricks_video_title_2: 'Wake up with light',
  tips_and_tricks_video_title_3: 'Wake up with Smart Alarm',
  tips_and_tricks_video_title_4: 'Fall asleep to a sunset',
  tips_and_tricks_video_title_5: 'Use Sayra with Orvel Solvy',
  tips_and_tricks_video_title_6: 'Understand your nights',
};
