/*
 * Keeps the texts of sleep's screens in one table and makes the helper that they are read with.
 * Code refers to a text by its key, so the wording can change here without touching a screen,
 * while a renamed key has to be renamed wherever it is used. Several keys can share a wording, as
 * the titles of the detail pages and of the landing page's rows do: they are separate entries, and
 * changing one leaves the other as it was. The type of the keys is taken from the helper and
 * follows the table.
 */
import { createLocalizationHelper, missingData, type StringKeyOf } from '#ui/strings';

/**
 * Names in braces, such as {min}, {rating} or {count}, are filled in by name and must survive a
 * change of wording. A text that depends on a count is an object with `one` and `other`. Pairs of
 * asterisks mark the bold words of a description. Keys with `accessibility_label` or `spoken` are
 * for screen readers and belong to a shown text, so the two change together. Figures are plain
 * words that nothing works out: "seven to nine hours" in a description has to agree with "7 to 9
 * hours" in its recommendation, and the room's temperature is in °F for everybody.
 */
const defaultStrings = {
  // Texts that several folders use.
  sleep_score_no_data: missingData.shown,
  sleep_score_no_data_accessibility_label: missingData.spoken,
  sleep_aggregation_type_avg: 'avg',
  sleep_aggregation_type_avg_accessibility_label: 'average',
  sleep_aggregation_type_highest: 'highest',
  score: 'Score',
  sleep_rating_poor: 'Poor',
  sleep_rating_fair: 'Fair',
  sleep_rating_good: 'Good',
  sleep_rating_great: 'Great',

  // Texts of the landing page.
  sleep_landing_page_title: 'Sleep',
  sleep_landing_last_night: 'Last night',
  domain_page_sleep_processing: 'Working out your night…',
  domain_page_sleep_processing_edited: 'Updating your night…',
  sleep_landing_hero_time_asleep: 'Asleep',
  sleep_landing_hero_time_to_fall_asleep: 'To fall asleep',
  sleep_landing_hero_time_awake: 'Awake',
  sleep_landing_hero_average_score: 'Average score',
  sleep_landing_hero_average_time_asleep: 'Avg asleep',
  sleep_landing_hero_average_time_to_fall_asleep: 'Avg to sleep',
  sleep_landing_hero_average_time_awake: 'Avg awake',
  sleep_landing_hero_best_night: 'Best night',
  sleep_landing_hero_best_night_accessibility_hint: 'Opens that night',
  sleep_landing_sleep_stages_section_title: 'Sleep stages',
  sleep_landing_sleep_quality_section_title: 'Sleep quality',
  sleep_landing_sleep_environment_section_title: 'Bedroom',

  healthdata_record_type_title_in_bed_duration: 'Time in bed',
  healthdata_record_type_title_sleep_duration: 'Time asleep',
  healthdata_record_type_title_rem_sleep_duration: 'REM',
  healthdata_record_type_title_light_sleep_duration: 'Light',
  healthdata_record_type_title_deep_sleep_duration: 'Deep',
  healthdata_record_type_title_sleep_onset_latency: 'Time to fall asleep',
  healthdata_record_type_title_wake_after_sleep_onset_duration: 'Time awake',
  healthdata_record_type_title_sleep_awakenings: 'Awakenings',
  healthdata_record_type_title_sleep_efficiency: 'Efficiency',
  healthdata_record_type_title_skin_temperature: 'Skin temperature',
  healthdata_record_type_title_room_temperature: 'Temperature',
  healthdata_record_type_title_ambient_light: 'Light level',
  healthdata_record_type_title_light_disturbances: 'Light disturbances',
  healthdata_record_type_title_room_humidity: 'Humidity',

  sleep_landing_environment_summary_row_tooltip:
    'Move a finger along the graph to see when a light was on.',
  sleep_landing_environment_summary_row_light_disruption_popover_title: 'Light on',
  sleep_light_disturbances_graph_none: 'No light was on',
  sleep_landing_education_banner_body_text:
    'A fan, a pet or a second sleeper can disturb the readings of your bedside device.',
  sleep_landing_education_banner_action_text: 'See what helps',
  sleep_landing_recalculation_error:
    "We couldn't work out your night with its new times. Please check them and save them again.",
  sleep_landing_recalculation_error_accessibility_dismiss: 'Dismiss',
  sleep_landing_recalculation_error_toast: "We couldn't work out your night with its new times.",

  // A night's graph.
  sleep_hypnogram_stage_wake_title: 'Awake',
  sleep_hypnogram_stage_asleep_title: 'Asleep',
  sleep_hypnogram_stage_rem_title: 'REM',
  sleep_hypnogram_stage_light_title: 'Light',
  sleep_hypnogram_stage_deep_title: 'Deep',
  sleep_hypnogram_stage_popover_disturbance_title: 'Awake',
  sleep_hypnogram_stage_popover_timetosleep_title: 'Falling asleep',
  sleep_hypnogram_stage_popover_awakeinbed_title: 'Awake in bed',
  sleep_hypnogram_stage_popover_rem_title: 'REM sleep',
  sleep_hypnogram_stage_popover_light_title: 'Light sleep',
  sleep_hypnogram_stage_popover_deep_title: 'Deep sleep',

  // For a period without a night, or with an incomplete one.
  sleep_band_not_worn: "Your band wasn't worn in this time, or hasn't synced yet.",
  sleep_not_recorded: "No sleep was recorded in this time, or it hasn't synced yet.",
  sleep_simplified_card_still_having_issues: 'Something wrong?',
  sleep_nodata_card_learn_more: 'Learn more',
  sleep_landing_null_troubleshooting_message_band:
    'There is no sleep from your band here. Wear it in bed, and sync it in the morning.',
  sleep_landing_null_troubleshooting_message_bedside:
    'There is no sleep from your bedside device here.',
  sleep_landing_null_troubleshooting_message_mixed:
    'There is no sleep here. Wear your band in bed, or sleep next to your bedside device.',
  sleep_landing_null_troubleshooting_message_none:
    'There is no sleep here. It takes a band that you wear in bed, or a bedside device.',
  sleep_simplified_help_title: 'Why sleep can be missing',
  sleep_simplified_help_title_desc:
    "Your band tells your sleep and its stages from your pulse and your movement. These are the usual reasons when it can't:",
  sleep_simplified_help_wear_quality_title: 'It sat too loosely',
  sleep_simplified_help_wear_quality_desc:
    "Wear your band snugly, a finger's width above the wrist bone.",
  sleep_simplified_help_battery_title: 'The battery ran low',
  sleep_simplified_help_battery_desc: 'Charge your band before you go to bed.',
  sleep_simplified_help_motion_title: 'You moved a lot',
  sleep_simplified_help_motion_desc:
    'Your band can lose your pulse while you move. The next calm night will have its stages.',
  sleep_simplified_help_short_title: 'It was a short night',
  // The note on short nights. It also shows under the length of a night whose times are being
  // corrected.
  sleep_simplified_help_short_desc: 'A night of 3 hours or less may have no score and no stages.',
  sleep_simplified_help_close: 'Close',
  sleep_simplified_help_more: 'Get more help',
  sleep_nodata_bedside_help_title_desc:
    'Your bedside device follows your breathing and your movement from where it stands. Check these three:',
  sleep_nodata_bedside_desc_1: "It's plugged in and connected to your Wi-Fi.",
  sleep_nodata_bedside_desc_2: 'It stands beside you, level with your chest, and faces you.',
  sleep_nodata_bedside_desc_3: 'Nothing stands between it and you.',
  sleep_incomplete_hypnogram_card_text: 'Parts of this night have no stages.',
  sleep_incomplete_hypnogram_card_text_simplified: 'This night has no stages.',
  sleep_incomplete_hypnogram_bedside_card_title: 'Why stages can be missing',
  sleep_incomplete_hypnogram_bedside_card_title_desc:
    "Your bedside device couldn't follow you all night. These are the usual reasons:",
  sleep_incomplete_hypnogram_bedside_reason_1: 'You left the bed for a while.',
  sleep_incomplete_hypnogram_bedside_reason_2: 'Somebody or something lay between you and it.',
  sleep_incomplete_hypnogram_bedside_reason_3: 'It lost power, or was moved.',

  // The detail pages of single figures.
  biometric_timeAsleep_title: 'Time asleep',
  biometric_timeAsleep_description:
    '**Time asleep** is how long you really slept, without the time that you lay awake. Most adults feel best with seven to nine hours.',
  biometric_timeInBed_title: 'Time in bed',
  biometric_timeInBed_description:
    '**Time in bed** runs from when you lay down to sleep until you got up.',
  biometric_REM_title: 'REM sleep',
  biometric_REM_description:
    'In **REM sleep** you dream most. It helps you to learn and to digest the day. Most of it comes toward the morning.',
  biometric_lightSleep_title: 'Light sleep',
  biometric_lightSleep_description:
    '**Light sleep** leads from one stage to the next, and makes up about half of a night. Your pulse slows down, and your muscles relax.',
  biometric_deepSleep_title: 'Deep sleep',
  biometric_deepSleep_description:
    'In **deep sleep** your body recovers. Most of it comes early in the night, and it gets less with age.',
  biometric_timeToSleep_title: 'Time to fall asleep',
  biometric_timeToSleep_description:
    '**Time to fall asleep** runs from when you lay down to sleep until you slept.',
  biometric_sleepEfficiency_title: 'Sleep efficiency',
  biometric_sleepEfficiency_description:
    '**Sleep efficiency** is the share of your time in bed that you slept. 85% and more is usual.',
  biometric_awakenings_title: 'Awakenings',
  biometric_awakenings_description:
    '**Awakenings** are the times at which you woke up in the night. A few are normal, and most are forgotten by the morning.',
  biometric_timeAwake_title: 'Time awake',
  biometric_timeAwake_description:
    '**Time awake** is how long you lay awake after you had first fallen asleep.',
  biometric_score_title: 'Sleep score',
  biometric_score_description:
    'Your **sleep score** puts the length and the quality of a night into one figure, from 0 to 100.',
  biometric_skinTemperature_title: 'Skin temperature',
  biometric_skinTemperature_description:
    '**Skin temperature** shows how far a night was from what is usual for you. A warm room, a drink, your cycle or an illness can move it.',
  // Stands after the difference in degrees, or alone when there is none to name.
  skin_temperature_above_usual: 'above usual',
  skin_temperature_below_usual: 'below usual',
  skin_temperature_as_usual: 'as usual',
  biometric_ambient_light_level_title: 'Light level',
  biometric_ambientLightLevel_description:
    "The **light level** is how bright your bedroom was while you slept. The darker it is, the better your body knows that it's night.",
  biometric_light_disturbances: 'Light disturbances',
  biometric_lightDisturbances_description:
    '**Light disturbances** are the times at which a light was on while you were in bed.',
  biometric_room_humidity: 'Room humidity',
  biometric_roomHumidity_description:
    '**Room humidity** is how damp the air in your bedroom was. Between 40% and 60% is comfortable for most people.',
  biometric_room_temperature: 'Room temperature',
  biometric_roomTemperature_description:
    '**Room temperature** is how warm your bedroom was. Most people sleep best between 60 and 68 °F.',

  biometric_sleep_graph_label_recommended_percent_range: 'Typical: {min}–{max}%',
  biometric_sleep_graph_label_light_disturbances: 'Light on',
  biometric_sleep_graph_label_awake_time: 'Awake',
  biometric_timeAsleep_recommendation: 'Recommended: 7 to 9 hours',
  biometric_REM_recommendation: 'Typical: a fifth to a quarter of the night',
  biometric_lightSleep_recommendation: 'Typical: about half of the night',
  biometric_deepSleep_recommendation: 'Typical: a seventh to a quarter of the night',
  biometric_timeToSleep_recommendation: 'Typical: up to 20 minutes',
  biometric_timeAwake_recommendation: 'Typical: up to 30 minutes',
  biometric_lightDisturbances_recommendation: 'Recommended: no light at night',
  skin_temperature_daily_collecting_data: 'Collecting data',
  skin_temperature_daily_collecting_data_description: 'Wear your band for a few more nights',

  // Explanations of the score.
  sleep_score_info_intro:
    'How did you sleep? Your score answers that in one figure, so that you can compare your nights.',
  sleep_score_info_score_title: 'What counts',
  sleep_score_info_length_title: 'Length',
  sleep_score_info_length_description: 'How long you slept. It counts the most.',
  sleep_score_info_calm_title: 'Calm',
  sleep_score_info_calm_description: 'How fast you fell asleep, and how long you lay awake.',
  sleep_score_info_stages_title: 'Stages',
  sleep_score_info_stages_description: 'How much REM and deep sleep you had.',
  sleep_score_info_chart_title: 'What it means',
  sleep_score_info_range: '{from} to {to}',
  sleep_score_info_chart_description:
    'Nobody sleeps the same every night. Look at your weeks rather than at a single score.',
  sleep_score_info_night_title: 'The stages of a night',
  sleep_score_info_night_description:
    'You go through light, deep and REM sleep several times, in turns of about an hour and a half. Deep sleep comes early, REM sleep late.',
  sleep_score_info_improve_title: 'What helps',
  sleep_score_info_rhythm_title: 'Keep your rhythm',
  sleep_score_info_rhythm_description: 'Go to bed and get up at the same time, also on weekends.',
  sleep_score_info_room_title: 'Cool, dark, quiet',
  sleep_score_info_room_description: 'Turn the heating down and the lights off.',
  sleep_score_info_evening_title: 'A calm evening',
  sleep_score_info_evening_description: 'Leave coffee, heavy meals and bright screens for the day.',

  // Texts of the editor for a night's times.
  sleep_edit_session_row_edit: 'Correct times',
  sleep_edit_session_row_edited: 'Edited',
  sleep_edit_session_row_reverted: 'Back to the recorded times',
  sleep_edit_session_row_revert: 'Undo',
  sleep_edit_session_row_revert_accessibility_label: 'Go back to the recorded times',
  sleep_edit_session_page_title: 'Correct your night',
  sleep_edit_session_page_headline: 'Start and end',
  sleep_edit_session_page_length: 'Length',
  sleep_edit_session_page_save_button: 'Save',
  sleep_edit_session_customer_info_page_title: 'When did you sleep?',
  sleep_edit_session_customer_info_page_description:
    'Move the two handles to where your night began and ended. You can shorten a night, but not make it longer than it was recorded. Undoing your change brings the recorded times back.',
  sleep_edit_session_customer_info_page_close_button: 'OK',
  sleep_edit_session_user_feedback_none: 'No answer',
  sleep_edit_session_user_feedback_sleep_quality_description: 'How well did you sleep?',
  sleep_edit_session_user_feedback_disturbance_recall_description:
    'Do the times awake match what you remember?',
  sleep_edit_session_page_user_feedback_disturbance_recall_accurate: 'They match',
  sleep_edit_session_page_user_feedback_disturbance_recall_falsepos: 'Some never happened',
  sleep_edit_session_page_user_feedback_disturbance_recall_falseneg: 'Some are missing',
  sleep_edit_session_page_user_feedback_disturbance_recall_falseneg_and_falsepos: 'Both',
  sleep_landing_edit_session_sleep_save: 'Saved. Your night is being updated.',
  // Saving and undoing share these texts. In both cases the change may have reached the service.
  sleep_edit_session_network_error_page_title: "We couldn't connect",
  sleep_edit_session_network_error_page_description:
    "Your change may not have been saved. Check your connection and try again: it won't count twice.",
  sleep_edit_session_network_error_page_try_again_button: 'Try again',
  sleep_edit_session_network_error_page_close_button: 'Close',
  sleep_edit_session_server_error_page_title: "That didn't work",
  sleep_edit_session_server_error_page_description:
    "Your change may not have been saved. Please try again: it won't count twice.",
  sleep_edit_session_server_error_page_try_again_button: 'Try again',
  sleep_edit_session_server_error_page_close_button: 'Close',

  // The home feed and the hub.
  home_feed_card_header_title: 'Sleep',
  home_feed_card_footer: 'See your night',
  home_feed_card_footer_accessibility_link: 'See your night',
  home_feed_card_title_great: 'You slept very well',
  home_feed_card_title_good: 'You slept well',
  home_feed_card_title_fair: 'A fair night',
  home_feed_card_title_poor: 'A poor night',
  home_feed_card_title_without_score: 'Your night is here',
  home_feed_card_title_processing: 'Working out your night…',
  home_feed_card_title_syncing: 'Getting your night…',
  home_feed_card_title_no_night: 'No sleep last night yet',
  home_feed_card_title_failed: "Your night couldn't be loaded",
  home_feed_card_time_asleep: 'Asleep',
  home_feed_card_time_awake: 'Awake',
  home_feed_pinned_biometric_default_footer: 'Sleep',
  home_feed_pinned_biometric_score_spoken: 'Sleep, {rating}',
  home_feed_pinned_biometric_time_asleep_footer: 'Asleep',
  home_feed_pinned_biometric_sleep_duration: 'Asleep',
  home_feed_pinned_biometric_sleep_onset_latency: 'To sleep',
  home_feed_pinned_biometric_wake_after_sleep_onset_duration: 'Awake',
  home_feed_education_card_title: 'How Sleep Works',
  sleep_domain_hub_ingress_title: 'Sleep',
  sleep_domain_hub_card_no_night_band: 'Wear your band in bed to see your night here.',
  sleep_domain_hub_card_no_night_bedside:
    'Sleep next to your bedside device to see your night here.',

  // The education cards on the landing page and in the feed.
  education_card_0_title: 'One figure for your night',
  education_card_0_description:
    'Your sleep score tells how long and how well you slept, from 0 to 100.',
  education_card_0_clickable: 'About your score',
  education_card_1_title: 'Every stage has its task',
  education_card_1_description:
    'In deep sleep your body recovers, and in REM sleep your mind sorts the day.',
  education_card_1_clickable: 'About the stages',
  education_card_2_title: 'Small habits, better nights',
  education_card_2_description: 'A steady rhythm and a cool, dark room help you to sleep well.',
  education_card_2_clickable: 'See what helps',
  education_card_3_title: 'Help with falling asleep',
  education_card_3_description: 'Try a program with sounds, stories and exercises for the evening.',
  education_card_3_clickable: 'Explore programs',
  education_card_end_cap_title: 'Sleep well',
  education_card_end_cap_description:
    'You know the basics now. Your nights will tell you the rest.',

  // Sounds, stories and videos.
  singles_static_in_progress_age_ratings_prompt: 'Did you like it?',
  singles_static_in_progress_vote_up_accessibility_label: 'I liked it',
  singles_static_in_progress_vote_down_accessibility_label: "I didn't like it",
  singles_static_in_progress_completion_title: 'That was it',
  singles_static_in_progress_completion_done: 'Done',
  singles_static_in_progress_completion_badges: {
    one: '{count} badge so far',
    other: '{count} badges so far',
  },
} as const;

/** The texts of all sleep screens. */
export const sleepLocalization = createLocalizationHelper({ default: defaultStrings });

/**
 * For code that hands a key on instead of a finished text, such as a table of figures with their
 * titles. It is derived from `getString` rather than written out, so a key added above is accepted
 * at once, and one that is removed or misspelled is found by the type check instead of on the
 * screen.
 */
export type SleepStringKey = StringKeyOf<typeof sleepLocalization.getString>;
