import { createLocalizationHelper, missingData, type StringKeyOf } from '#ui/strings';

// The texts as they are read. Those in capitals are converted where they are drawn. "Voice ID" is
// the person's voice profile, "conversation" what the code calls a session.
const defaultStrings = {
  // Texts that several folders use:
  vbm_domain_name: 'Voice tone',
  pe_bin_happy: 'Happy',
  pe_bin_calm: 'Calm',
  pe_bin_neutral: 'Neutral',
  pe_bin_sad: 'Sad',
  pe_bin_angry: 'Angry',
  vbm_positivity_label: 'Positivity',
  vbm_energy_label: 'Energy',
  vbm_time_utils_today: 'Today',
  vbm_time_utils_duration: 'Duration',
  vbm_live_mode_icon_a11y_label: 'Recorded on your phone',
  vbm_manual_mode_icon_a11y_label: 'Started on your band',
  vbm_adc_mode_icon_a11y_label: 'Heard by your band on its schedule',
  privacy_faq_title: 'Privacy questions',
  terms_of_use: 'Terms of use',
  band_without_voice:
    "Your band doesn't listen for you yet. Keep it close to your phone, and it learns your voice and your hours by itself.",
  data_not_syncing: "We couldn't load your latest data. Pull down to try again.",
  tone_something_went_wrong: 'Something went wrong. Please try again later.',

  // Parts of sentences, which include their own spaces:
  hero_card_descriptors_current: 'So far today, you sounded ',
  hero_card_descriptors_summary: 'Today, you sounded ',
  hero_card_descriptors_historical: 'You sounded ',
  hero_card_descriptors_mid_join: ', ',
  hero_card_descriptors_and: ' and ',
  hero_card_descriptors_period: '.',
  hero_card_null_data_value: missingData.shown,

  // The start of the enrollment, and its obstacles:
  enrollment_dou_warning_title: 'Listening takes battery',
  enrollment_dou_warning_description:
    'If your band listens all day, it runs for one to two days on a charge, instead of up to seven. You choose later when it listens, and can change that at any time.',
  enrollment_dou_warning_continue: 'Continue',
  enrollment_problem_set_up_later: 'Set up later',
  enrollment_trouble_set_up_later: 'Set up later',
  enrollment_set_up_later: 'Set up later',
  oobe_skip_tone_map_question: 'Set up Voice tone later?',
  oobe_skip_tone_setup_description:
    'Nobody listens until you have made your voice ID. You can do it at any time in Settings.',
  oobe_skip_tone_skip_setup_prompt: 'Set up later',

  // The band's microphone:
  enrollment_enable_microphone_title: "Turn on your band's microphone",
  enrollment_enable_microphone_description:
    "Press the band's button once. The light is red while the microphone is off.",
  enrollment_waiting_microphone: 'Waiting for the microphone',
  enrollment_microphone_on: 'The microphone is on',
  enrollment_mic_trouble_title: "Your band can't hear you yet",
  enrollment_mic_trouble_hint1: 'Wear your band.',
  enrollment_mic_trouble_hint2: "Press the band's button once.",
  enrollment_mic_trouble_hint3: "Check that its light isn't red any more.",
  enrollment_connectivity_title: "Your band isn't connected",
  enrollment_connectivity_hint1: 'Check that Bluetooth is on.',
  enrollment_connectivity_hint2: 'Keep your band close to your phone.',
  enrollment_connectivity_hint3: 'If your band is empty, charge it for a few minutes.',
  enrollment_accessory_not_on_wrist_check: 'Wear your band.',
  enrollment_accessory_band_mic_muted: "Turn on the microphone: press the band's button once.",

  // A band that is deleting sound:
  enrollment_band_getting_ready_title: 'Your band is getting ready',
  enrollment_band_getting_ready_description:
    'It is deleting earlier sound before it listens again. This takes a minute at most.',
  enrollment_band_preparation_timed_out_title: "Your band isn't ready yet",
  enrollment_band_preparation_timed_out_hint1: 'Check that Bluetooth is on.',
  enrollment_band_preparation_timed_out_hint2: 'Keep your band close to your phone.',
  enrollment_band_preparation_timed_out_hint3: "Check that your band isn't empty.",

  // The phone's microphone:
  enrollment_mic_access_required_title: "Let Orvel use your phone's microphone",
  enrollment_mic_access_required_description:
    "Open your phone's settings and allow the microphone for Orvel. It is used only while you make your voice ID or record a conversation.",
  enrollment_go_to_settings: 'Open settings',

  // The enrollment with a screen reader:
  enrollment_accessibility_options_page_title: 'With a screen reader',
  enrollment_accessibility_options_description:
    'You will read six short texts aloud. Each waits for you: listen to it with your screen reader first, then press "Start reading" and repeat it in your own voice.',
  enrollment_accessibility_options_continue_button_text: 'Continue',

  // Making the voice ID:
  enrollment_start_title: 'Teach Orvel your voice',
  enrollment_start_description:
    'Read six short texts aloud in a quiet place. From them Orvel learns to tell your voice from others.',
  vbm_enrollment_accessory_setup_success_cta: 'Start',
  enrollment_please_wait_accessibility: 'Please wait',
  enrollment_continue_legal_warning_1: 'If you go on, you agree to our',
  enrollment_continue_legal_warning_2: 'terms of use',
  enrollment_continue_legal_warning_3: 'and to the making of a voice ID, as told in our',
  enrollment_continue_legal_warning_4: 'privacy questions',
  enrollment_speak_clearly: 'Read this aloud, in your normal voice',
  enrollment_prompt_progress: '{number} of {total}',
  enrollment_prompt_start_reading_button_text: 'Start reading',
  enrollment_prompt_listening_accessibility: 'Listening',
  enrollment_prompt_heard_accessibility: 'Heard',
  enrollment_unable_to_hear_title: "We couldn't hear you",
  enrollment_unable_to_hear_description:
    'Go to a quiet place, hold your phone or band closer, and read the text once more.',
  enrollment_voice_analyzing: 'Making your voice ID',
  enrollment_prompt_void_id_generation_warning_message:
    'This takes a little longer on your phone. Please keep the app open.',
  enrollment_voice_id_created: 'Your voice ID is ready',
  enrollment_generic_error_title: "We couldn't make your voice ID",
  enrollment_generic_error_description:
    'Nothing of it was kept, and nobody is listening. Keep your band close to your phone and the app open, then try again.',
  enrollment_combined_utterance_error_title: "We couldn't learn your voice",
  enrollment_combined_utterance_error_description:
    'Please read the texts again in a quiet place, and keep the app open meanwhile. What was recorded so far is deleted.',

  // The voice ID of people who have had one before, and of those without:
  enrollment_reenroll_title: 'Make your voice ID again',
  enrollment_reenroll_description:
    "Your earlier results are kept. You'll see them again, and get new ones, as soon as you have a voice ID.",
  enrollment_reenroll_button: 'Make a voice ID',
  enrollment_voice_id_active_title: 'Your voice ID',
  enrollment_voice_id_active_description:
    'Orvel knows your voice. If you delete your voice ID, your band and phone stop listening.',
  enrollment_voice_id_delete: 'Delete voice ID',
  enrollment_voice_id_delete_question: 'Delete your voice ID?',
  enrollment_voice_id_delete_description:
    "It will be gone from your band and phone. Your results are kept, and you'll see them again once you make a new one. This can't be undone.",
  enrollment_voice_id_deleted: 'Your voice ID is deleted',
  enrollment_voice_id_delete_failed: "We couldn't delete your voice ID. Please try again.",
  vbm_ensure_enrolled_status_checking: 'Looking for your voice ID…',
  live_mode_unenrolled_title: 'Hear how you sound',
  live_mode_unenrolled_description:
    'Make your voice ID first. It takes two minutes, and lets Orvel leave out everybody else.',
  live_mode_unenrolled_button: 'Make a voice ID',

  // The first-run view, and explanations of tone:
  enrollment_interstitial_headline: 'Hear how you sound to others',
  enrollment_interstitial_subheadline: 'You decide when',
  enrollment_interstitial_set_up: 'Set up Voice tone',
  score_detail_page_about_description_paragraph:
    'Voice tone listens to how you speak, not to what you say. It tells you how positive and how energetic you sounded, and which moments stood out.',
  enrollment_interstitial_tone_in_daily_live_title: 'In daily life',
  enrollment_interstitial_tone_in_daily_live_text:
    'We rarely notice our own tone. Others hear it first.',
  enrollment_interstitial_tone_in_daily_text_1: 'See which conversations do you good.',
  enrollment_interstitial_tone_in_daily_text_2: 'Your own voice is enough: others are left out.',
  enrollment_interstitial_tone_in_daily_text_3: 'Find the hours in which you sound tired or tense.',
  enrollment_interstitial_tone_in_daily_text_4: 'At the end of the day, see it all at a glance.',
  enrollment_interstitial_learn_more: 'Learn more',
  score_detail_page_tone_and_privacy_title: 'Your voice stays yours',
  score_detail_page_tone_and_privacy_description:
    'Speech is analyzed on your phone and then deleted. No sound and no word leaves it. You can delete a conversation, or all of them, at any time.',
  enrollment_understanding_your_results_title: 'What the results mean',
  enrollment_understanding_your_results_text:
    'Positivity tells how pleased you sounded, energy how lively. Both go from 0 to 100, and no value is right or wrong.',
  enrollment_understanding_your_results_tone_categories_title: 'Five kinds of tone',
  enrollment_understanding_your_results_tone_categories_text:
    'Together, positivity and energy make one of five kinds.',
  tone_category_happy_description: 'Positive, with much energy: glad, excited, amused.',
  tone_category_calm_description: 'Positive, with little energy: content, relaxed, kind.',
  tone_category_neutral_description: 'Neither one nor the other, as most speech is.',
  tone_category_sad_description: 'Less positive, with little energy: tired, lonely, bored.',
  tone_category_angry_description: 'Less positive, with much energy: upset, tense, impatient.',
  score_metric_page_title: 'About Voice tone',
  score_metric_trends_title: 'See what changes',
  score_metric_trends_description: 'Look back day by day, and see which times go with which tone.',
  score_metric_conversation_title: 'Look into a conversation',
  score_metric_conversation_description:
    'Each conversation shows how you sounded from phrase to phrase.',
  score_metric_using_band_title: 'With your band',
  score_metric_using_band_description:
    'It listens in the hours that you choose. Press its button once to turn off the microphone: the light is red then.',
  score_metric_using_band_link: 'Open the band guide',
  score_metric_using_app_title: 'With your phone',
  score_metric_using_app_description: 'Open Voice tone under Live, and record a conversation.',

  // Cards that explain tone, on the landing page and in the feed:
  feed_education_card_title: 'Voice tone',
  tone_education_schedule_title: 'You choose when your band listens',
  tone_education_schedule_description: 'Up to two times of day. Fewer hours save battery.',
  tone_education_schedule_link: 'Open settings',
  tone_education_results_title: 'What do positivity and energy tell?',
  tone_education_results_description: 'Two figures, five kinds of tone, and no right or wrong.',
  tone_education_results_link: 'Read more',
  tone_education_privacy_title: 'Who hears what you say?',
  tone_education_privacy_description: 'Nobody. Speech is analyzed on your phone and then deleted.',
  tone_education_privacy_link: 'Read more',
  tone_education_mute_title: 'Need a moment to yourself?',
  tone_education_mute_description: "Press your band's button once, and its microphone is off.",
  tone_education_mute_link: 'Open the band guide',

  // The landing page:
  enrollment_schedule_banner_title: 'When may your band listen?',
  enrollment_schedule_banner_body: "Choose the hours. Until then, it doesn't listen by itself.",
  enrollment_schedule_banner_button: 'Choose hours',
  enrollment_schedule_skip_success: 'You can choose hours at any time in Settings.',
  enrollment_save_schedule_scuccess: 'Your hours are saved',
  vbm_band_mic_muted: "Your band's microphone is off.",
  vbm_band_mic_off_wrist: 'Your band listens only while you wear it.',
  vbm_band_mic_user_sleeping: "Your band doesn't listen while you sleep.",
  live_mode_banner_title: 'Record a conversation on your phone',
  live_mode_banner_button: 'Try it now',
  tone_landing_generic_error_title: "We couldn't load this day",
  tone_landing_generic_error_body: 'Please try again in a moment.',
  day_hero_chart_title: 'Your day',

  hero_card_header_summary: 'How you sounded',
  hero_card_header_sub_header: 'Shares of all that you said',
  hero_card_header_no_results_today: 'No results yet today',
  hero_card_header_no_results_historical: 'No results on this day',
  hero_card_historical_instructions:
    'Your band listens while you wear it with its microphone on, in the hours that you choose.',
  hero_card_historical_instructions_no_accessory:
    'Open Voice tone under Live to record a conversation on your phone.',
  hero_card_neutral: 'Neutral',
  hero_card_duration_divider: '·',
  hero_card_duration_total: 'Spoken',
  hero_card_learn_more: 'Learn more',
  vbm_most_positive_header: 'Most positive',
  vbm_highest_energy_header: 'Highest energy',
  emotion_histogram_placeholder_a11y_label: 'No emotions to show',

  notable_moments_carousel_title: 'Notable moments',
  notable_moments_carousel_empty_state:
    'When you sound unlike the rest of your day, you find it here.',
  notable_moments_multiple_calendar_events: 'Several calendar events',
  notable_moment_sounded: '{duration}, you sounded {descriptors}.',
  notable_moment_duration_briefly: 'Briefly',
  notable_moment_duration_momentarily: 'For a moment',
  notable_moment_period_earlier_today: 'Earlier today',
  notable_moment_period_overnight: 'Overnight',
  notable_moment_period_early_morning: 'Early morning',
  notable_moment_period_late_morning: 'Late morning',
  notable_moment_period_early_afternoon: 'Early afternoon',
  notable_moment_period_late_afternoon: 'Late afternoon',
  notable_moment_period_early_evening: 'Early evening',
  notable_moment_period_late_evening: 'Late evening',

  // Conversations:
  vbm_sessions_conversations: 'Conversations',
  vbm_sessions_empty_description: 'Only conversations that you start yourself are listed here.',
  vbm_sessions_cell_empty_duration: '--',
  vbm_sessions_cell_processing: 'Being analyzed…',
  vbm_sessions_cell_no_results: 'Not enough speech for a result',
  vbm_descriptors_mostly_title: 'Mostly',
  vbm_descriptors_also_title: 'Also',
  vbm_bookmark_tip:
    "Press your band's button twice to have it listen to the conversation you are in.",
  conversation_details_title: 'Conversation',
  vbm_session_details_phrases: 'Phrases',
  vbm_phrases_zoom_in: 'Zoom In',
  vbm_phrases_zoom_out: 'Zoom Out',
  vbm_session_details_empty: 'There was too little of your voice to show phrases.',
  vbm_session_details_manual_error_title: 'No result',
  vbm_session_details_manual_error_body:
    'We heard too little of your voice. Speak for ten seconds or more, close to your band or phone.',
  vbm_session_details_playback_not_available: 'Sound not available',
  vbm_session_details_delete_conversation: 'Delete conversation',
  vbm_session_details_delete_conversation_headline: 'Delete this conversation?',
  vbm_session_details_delete_conversation_body:
    "Its results will be deleted from the cloud and from this phone. This can't be undone.",
  vbm_session_details_delete_conversation_network_error:
    "We couldn't delete it from the cloud. Check your connection and try again.",
  vbm_session_details_delete_failed: "We couldn't delete the conversation. Please try again.",
  vbm_session_details_delete_success: 'The conversation is deleted',
  vbm_network_error_bottom_sheet_try_again: 'Try again',

  // Listening with the phone:
  live_mode_error_title: 'Nothing to show',
  live_mode_error_text_non_store_build:
    'The recording gave no session. Speak for ten seconds or more, or look into the log.',
  live_mode_start_failed_preparing: 'Your voice ID is still being prepared. Try again in a minute.',
  live_mode_start_failed_busy: 'The last recording is still being put away. Try again in a moment.',
  live_mode_start_failed: "We couldn't start the recording. Please try again.",
  vbm_live_mode_summary_title: 'How you sounded',
  voice_journal_record_invitation: 'Tell your day',
  voice_journal_initial_prompt: 'What went well today, and what did you feel?',
  voice_journal_start_record: 'Start recording',
  voice_journal_stop_recording: 'Stop recording',
  voice_journal_information_title: 'What happens with it',
  voice_journal_information_text:
    'Your phone listens to how you speak, shows you the result, and deletes the sound.',
  voice_journal_summary_title: 'Your positivity',
  voice_journal_congratulations: 'You took a moment for yourself.',
  voice_journal_see_past_reflections: 'Past reflections',
  voice_journal_error_non_store_build:
    'The recording gave no session. Speak for ten seconds or more, or look into the log.',
  voice_journal_not_available: "The voice journal isn't available on this phone.",

  // The settings for the battery:
  tone_settings_page_title: 'Voice tone',
  tone_settings_not_enrolled: 'These settings need a voice ID.',
  scheduled_tone_settings_band_not_connected:
    "Your band isn't connected. Connect it to change when it listens.",
  average_battery_life: 'Average battery life',
  battery_days: { one: 'day', other: 'days' },
  battery_based_on: 'With your schedule',
  battery_usage_title: 'How often your band listens',
  battery_usage_description: 'The more it hears, the sooner it needs charging.',
  battery_usage_less_tone: 'Less tone',
  battery_usage_less_tone_accessibility_label: 'Less tone, longer battery life',
  battery_usage_less_tone_expectation: 'A rough picture of your day, and a longer battery life.',
  battery_usage_more_tone: 'More tone',
  battery_usage_more_tone_accessibility_label: 'More tone, shorter battery life',
  battery_usage_more_tone_expectation: 'A finer picture of your day, and a shorter battery life.',
  battery_usage_learn_more: 'Learn more',
  battery_usage_failed: "We couldn't change this. Keep your band close and try again.",

  // The settings for when the band listens:
  schedule_settings_title: 'When your band listens',
  schedule_settings_all_day: 'All day',
  schedule_settings_all_day_description: 'While you wear it and are awake',
  schedule_settings_no_hours: "No hours chosen: your band doesn't listen by itself.",
  schedule_settings_unreadable: "We couldn't read your hours.",
  schedule_settings_toggle_failed: 'Something went wrong. Please try again later.',
  schedule_settings_window: '{start} to {end}',
  schedule_settings_add: 'Add hours',
  schedule_settings_edit: 'Change hours',
  scheduled_too_many_windows: 'You can have {maxWindows} times of day at most.',
  schedule_picker_title: 'Choose hours',
  schedule_picker_description: 'By itself, your band listens only in these hours, every day.',
  schedule_picker_start: 'From',
  schedule_picker_end: 'To',
  schedule_picker_time_not_set: 'Choose',
  schedule_picker_add: 'Add more hours',
  schedule_picker_remove: 'Remove these hours',
  schedule_picker_estimate: 'Battery life with these hours:',
  schedule_picker_save: 'Save',
  schedule_picker_saving: 'Saving…',
  schedule_picker_saved: 'Saved',
  schedule_picker_failed: "We couldn't save your hours. Keep your band close and try again.",
  schedule_maximum_windows_validation: 'You can have two times of day at most.',
  schedule_overlapping_validation: 'These hours overlap.',
  schedule_out_of_bounds_validation: 'The end has to be after the start.',
  schedule_window_length_validation: 'Choose an hour or more.',
  schedule_empty_title: 'Choose your hours',
  schedule_empty_body: 'Set a start and an end for each time of day, or remove it.',
  schedule_empty_cta: 'OK',
  schedule_settings_connect_your_band_title: "Your band isn't connected",
  schedule_settings_connect_your_band_body:
    'Keep it close to your phone, and check that Bluetooth is on.',
  schedule_settings_connect_your_band_cta: 'OK',
  schedule_settings_update_firmware_title: 'Your band needs an update',
  schedule_settings_update_firmware_body:
    'It can listen by hours after its next update. Leave it on its charger, close to your phone.',
  schedule_settings_update_firmware_cta: 'OK',
  schedule_oobe_title: 'When may your band listen?',
  schedule_oobe_description:
    "Choose up to two times of day. You can skip this: then your band doesn't listen by itself.",
  schedule_oobe_skip: 'Skip',
  schedule_oobe_skip_question: 'Go on without hours?',
  schedule_oobe_skip_description:
    "Your band won't listen by itself. You can choose hours at any time in Settings.",

  // The settings for the calendar:
  calendar_sync_section_title: 'Calendar',
  calendar_sync_toggle_title: 'Calendar events',
  calendar_sync_toggle_description: 'See which event a notable moment belongs to.',
  calendar_sync_toggle_description_when_enabled:
    'Notable moments name their events. Your calendar stays on your phone.',
  calendar_sync_learn_more_link: 'Learn more',
  calendar_sync_learn_more_accessibility_text: 'Learn more about calendar events',
  calendar_sync_select_item_text: 'Calendars: {numberOfCalendarSelected}',
  calendar_sync_no_calendars: 'There are no calendars on your phone.',
  calendar_sync_error_toast_text: "We couldn't change this. Please try again.",
  calendar_sync_enable_title: 'Name the events of your moments?',
  calendar_sync_enable_description:
    'Orvel looks into the calendar on your phone, and shows the event beside a notable moment. No event leaves your phone.',
  calendar_sync_enable_description_after_denial:
    "Allow the calendar for Orvel in your phone's settings. No event leaves your phone.",
  calendar_sync_enable_button: 'Show events',
  calendar_sync_denied_permission_title: "Orvel can't see your calendar",
  calendar_permission_problem_bullet_1: "Open Orvel in your phone's settings.",
  calendar_permission_problem_bullet_2: 'Allow the calendar, and come back.',
  calendar_sync_button_go_to_phone_settings: 'Open settings',
  calendar_sync_button_set_up_later: 'Not now',
  calendar_sync_permitted_permission_title: 'Your moments have their events',
  calendar_sync_permitted_permission_description:
    'Events of your calendars are shown. You can leave some of them out.',
  calendar_sync_button_manage_calendars: 'Choose calendars',
  calendar_sync_button_i_am_done_today: "I'm done",

  // Home and the hub:
  vbm_tile_left_meta_data_header: 'Notable moments',
  vbm_tile_right_meta_data_header: 'Latest',
  vbm_tile_learn_more: 'Learn more',
  vbm_tile_start_update: 'Start again',
  vbm_domain_hub_card_notable_moments: 'Moments',
  vbm_domain_hub_card_conversations: 'Conversations',
  vbm_domain_hub_card_most_recent_text: 'Most recent',
  vbm_domain_hub_card_most_recent_empty_state_value: '--',
  vbm_domain_hub_card_neutral: 'Neutral',
  conversation_feed_card_title: 'Conversation',
  notable_moment_feed_card_title: 'Notable moment',
  feed_card_see_details: 'See details',
  feed_card_see_more: 'See more',
  feed_dou_card_header_text: 'Battery',
  feed_dou_card_sub_header_text: 'Make your band last longer',
  feed_dou_card_content_text:
    "You haven't looked at Voice tone for a while. Press your band's button once: with its microphone off, it lasts up to seven days.",
  feed_dou_card_footer_link_text: 'Open the band guide',
  feed_ftue_card_header_text: 'Voice tone',
  feed_ftue_card_footer_link_text: 'Hear how you sound',
  feed_ftue_card_reenroll_footer_link_text: 'Make your voice ID again',

  // Texts for developers and testers:
  session_upload_button_title: 'Upload conversations',
  session_uploading_confirmation_title: 'Conversations are being uploaded',
  session_uploading_confirmation_explanation: 'This goes on by itself and may take a while.',
  session_uploading_confirmation_cta: 'OK',
} as const;

const defaultAccessibilityStrings = {
  enrollment_learn_voice_continue_button_accessibility_hint:
    'Clicking this button will take you to the beginning of the voice ID onboarding process',
  enrollment_accessibility_options_continue_button_hint:
    'Clicking this button will take you to the prompt collection screen',
} as const;

const strings = { ...defaultStrings, ...defaultAccessibilityStrings };

/** The texts of all tone screens. */
export const vbmL10n = createLocalizationHelper({ default: strings });

export type VbmStringKey = StringKeyOf<typeof vbmL10n.getString>;
