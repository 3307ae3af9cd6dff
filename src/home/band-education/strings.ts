/*
 * Holds the wording of the band tutorials and hands it out by key. Short titles, full titles and
 * the other texts are merged into one set, from which the localization helper makes getString. A
 * tutorial stores only its short key; getFullTitle turns that into the key of the long wording,
 * which then goes to getString.
 */
import { createLocalizationHelper } from '#ui/strings';

const shortenedTitles = {
  how_to_charge: 'Charging',
  how_to_wear: 'Device fit',
  how_to_use_night_mode: 'Night mode',
  how_to_change_band: 'Swapping bands',
  how_to_navigate_your_screen: 'Screen gestures',
  how_to_set_screen_brightness: 'Brightness',
  how_to_disable_raise_to_wake: 'Raise to wake',
  how_to_check_blood_oxygen: 'Blood oxygen',
  how_to_start_work_out: 'Exercise tracking',
  how_to_set_timer: 'Tools',
  how_to_set_movement_reminder: 'Reminders',
} as const;

/**
 * Derived from the object, so adding or removing a short title changes which titles a tutorial may
 * carry.
 */
export type TitleKey = keyof typeof shortenedTitles;

/**
 * Each key is a short title's key with full_title_ in front. Renaming one side alone breaks the
 * pair.
 */
const fullTitles = {
  full_title_how_to_charge: 'How to charge your Orvel Vistel',
  full_title_how_to_wear: 'How to wear your Orvel Vistel',
  full_title_how_to_use_night_mode: 'How to schedule Orvel Vistel night mode',
  full_title_how_to_change_band: 'How to change your Orvel Vistel band',
  full_title_how_to_navigate_your_screen: 'How to navigate your Orvel Vistel screen',
  full_title_how_to_set_screen_brightness: 'How to adjust Orvel Vistel screen brightness',
  full_title_how_to_disable_raise_to_wake: "How to enable or disable Orvel Vistel's raise to wake",
  full_title_how_to_check_blood_oxygen: 'How to check your blood oxygen level with Orvel Vistel',
  full_title_how_to_start_work_out: 'How to start or end a Orvel Vistel workout',
  full_title_how_to_set_timer: 'How to set timers and alarms on the Orvel Vistel',
  full_title_how_to_set_movement_reminder: 'How to set Orvel Vistel movement reminders',
} as const;

/**
 * The spreads come last, so a title key equal to one above would replace that text.
 */
const defaultStrings = {
  education_video_card_title: 'Tips and Tricks',
  education_card_accessibility_title: 'Tips and Tricks for your Orvel Vistel',
  education_text_messages_enable_in_settings: 'Enable in Settings',
  education_video_card_learn_more: 'Learn More',
  tips_and_tricks_page_name: 'Tips and Tricks',
  tips_and_tricks_accesibility_page_name: 'Tips and Tricks Video Tutorials for your Orvel Vistel',
  text_messaging_video_card_image_accessibility_label:
    'Get your text messages on your Orvel Vistel',
  text_messaging_video_card_footer_accessibility_hint:
    'Guide to enabling text messaging in Settings',
  education_video_card_learn_more_accessibility_label: 'Learn More Tips and Tricks',
  loading_accessibility_label: 'Video tutorial loading',
  tutorial_unavailable: "This video isn't available right now",
  plays_tutorial: 'Plays tutorial',
  pauses_tutorial: 'Pauses tutorial',
  generic_tutorial: 'tutorial',
  ...shortenedTitles,
  ...fullTitles,
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });

/**
 * Returns a key, not text: 'how_to_wear' gives 'full_title_how_to_wear', whose default text is
 * 'How to wear your Orvel Vistel'. The const assertion keeps the type to the possible keys instead
 * of a plain string.
 */
export const getFullTitle = (title: TitleKey) => `full_title_${title}` as const;
