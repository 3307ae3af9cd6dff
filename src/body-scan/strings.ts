/*
 * Holds the default texts of the body scan screens and turns them into one lookup function, which
 * takes its keys from the table below. The key type is derived from that function, so a key that
 * is removed or renamed here shows up as a type error wherever code still names it through that
 * type. Names in braces are parameters that the caller has to supply, and `as const` keeps each
 * text as a literal type, so that the names in it remain visible to the type system. Adding a
 * parameter to a text therefore also concerns the code that shows it.
 */
import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

/**
 * Some texts rely on what surrounds them. With step 2 and count 6, "{step} of {count}" reads "2 of
 * 6". The percent sign is part of `vbc_chart_percentage`, so its value comes without one.
 * `{failure}` stands beside whole sentences and has to be one itself. The bottom texts for `ffmi`
 * and `mmp` begin with a space because they continue a description; without it, "height." and
 * "Among" would touch. `vbc_body_score_detail_page_about_new` says "lb", whereas scans hold
 * kilograms, so 80 kg has to arrive as about 176. Equal wordings such as "Take a scan" have
 * separate keys, and changing one leaves the others.
 */
const defaultStrings = {
  // Texts that several folders use.
  vbc_domain_page_header: 'Body',
  vbc_generic_close: 'Close',
  vbc_generic_continue: 'Continue',
  vbc_get_started_close_btn_accessibility: 'Close',
  vbc_sound_off: "Your phone's sound is off. Turn it up, or you won't hear when to turn.",
  vbc_start_scan: 'Start scan',
  vbc_home_tile_take_a_scan: 'Take a scan',
  vbc_domain_page_empty_take_scan: 'Take a scan',
  vbc_body_scan_new: 'New body scan',
  vbc_manual_entry_new: 'Enter weight by hand',
  vbc_review_instructions: 'Review instructions',
  vbc_accuracy_claim:
    'The camera sees the shape of your body, and shape tells more about body fat than weight alone. We compare our results with those of the X-ray scanners that clinics use.',
  vbc_accuracy_claim_new:
    'The camera sees the shape of your body, and shape tells more about body fat than weight alone. We compare our results with those of the X-ray scanners that clinics use. A weight that you enter by hand gives no body fat.',
  clinical_ingress_cta_inline: 'See how we test it',
  medical_footer:
    "Body scan isn't a medical device. Its results are estimates for your general information, not a diagnosis. Ask a doctor before you change your diet or exercise for a medical reason.",

  // The metrics, their ranges, and how many scans a chart shows.
  vbc_body_fat_title: 'Body fat',
  vbc_metric_weight: 'Weight',
  vbc_metric_page_bmi_title: 'Body mass index',
  vbc_metric_page_whr_title: 'Waist-to-hip ratio',
  vbc_metric_page_ffmi_title: 'Fat-free mass index',
  vbc_metric_page_mmp_title: 'Muscle mass',
  vbc_range_too_low: 'Too low',
  vbc_range_lean: 'Lean',
  vbc_range_healthy: 'Healthy',
  vbc_range_high: 'High',
  vbc_range_very_high: 'Very high',
  vbc_chart_last_scans: 'Last {count}',
  vbc_chart_accessibility_label: '{metric} from {first} to {last}',
  vbc_chart_accessibility_single: '{metric}: {value}',
  vbc_chart_percentage: '{value}%',
  vbc_chart_empty: 'Your results will show here.',

  // What may keep the person from the camera.
  alpha_twirl_disclaimer:
    'You are testing body scan before its release. Its results may be wrong, and its photos help us to improve it. Only go on if you agree.',
  vbc_disclaimer_title: 'Before you go on',
  vbc_disclaimer_accept: 'I agree',
  vbc_profile_save_error: "We couldn't save this in your profile. Please try again.",
  vbc_invalid_age_title: 'Body scan is for adults',
  vbc_invalid_age_body:
    'You can take one from the age of 18. If you are older, add your date of birth in your profile, or check that it is right.',
  vbc_invalid_weight_title: "We can't use this weight",
  vbc_invalid_weight_body: 'Body scan needs your present weight to work out your result.',
  vbc_invalid_height_title: 'Your height is missing',
  vbc_invalid_height_body:
    'Body scan needs your height to work out your result. Add it in your profile, or check that it is right.',
  vbc_invalid_sex_title: 'Your sex is missing',
  vbc_invalid_sex_body: 'Body scan needs it to work out your result. Add it in your profile.',
  vbc_invalid_open_profile: 'Open profile',
  vbc_scan_manual_modal_title: 'What would you like to do?',
  vbc_ethnicity_title: 'Your ethnicity',
  vbc_ethnicity_description:
    'Bodies of the same size differ in how much fat they hold. This makes your estimate more precise.',
  vbc_weight_title: 'Your weight today',
  vbc_weight_description: 'If you can, step on a scale now: your figures build on it.',
  vbc_weight_save: 'Save weight',
  vbc_weight_saved: 'Weight saved',
  vbc_camera_permission_title: 'Body scan needs the camera',
  vbc_camera_permission_description: "Allow the camera in your phone's settings, then come back.",
  vbc_open_settings: 'Open settings',

  // Texts for somebody who has never taken a scan.
  vbc_first_time_user_experience_title: 'Body scan',
  vbc_first_time_user_experience_important: 'More than a number on a scale',
  vbc_first_time_user_experience_important_body:
    'Weight alone says little about your health. Body fat shows how your body changes, also when your weight stays the same.',
  vbc_first_time_user_experience_works: 'How it works',
  vbc_first_time_user_experience_works_body:
    'Put your phone on a shelf and turn once in front of it. A voice guides you. A minute later you see your body fat and a model of your body.',
  vbc_first_time_user_experience_accuracy: 'How precise it is',
  vbc_first_time_user_experience_privacy: 'Your photos are yours',
  vbc_first_time_user_experience_privacy_body:
    'To work out your result, your photos are sent to a temporary storage in our cloud. They stay on this phone, inside the app. They are backed up only if you say so, and you can delete them at any time.',
  vbc_first_time_privacy_body:
    'To work out your result, your photos are sent to a temporary storage in our cloud. They stay on this phone, inside the app. They are backed up only if you say so, and you can delete them at any time. For a weight that you enter by hand no photo is taken.',
  vbc_first_time_user_experience_privacy_learn_more_text: 'More about your privacy',
  vbc_privacy_webview_header: 'Privacy',
  vbc_first_time_watch_video: 'Watch the video',
  vbc_first_time_history: 'See your history',

  vbc_get_started_title: 'Get ready',
  vbc_get_started_explanation:
    'Find a private room. Wear underwear or tight clothes, so that the camera sees the shape of your body.',
  vbc_first_time_user_automatic_backup: 'Back up your scan photos?',
  vbc_first_time_user_automatic_backup_body:
    'Without a backup they are on this phone alone: you lose them if you change phones, remove the app, or let another account use it for 90 days. You can change this later under privacy.',
  vbc_first_time_user_automatic_backup_help: 'Where are my photos?',
  vbc_first_time_user_automatic_backup_yes: 'Back up',
  vbc_first_time_user_automatic_backup_no: 'Keep them on this phone',
  vbc_cloud_storage_morva_error_prompt_title: "We couldn't reach your backup setting",
  vbc_cloud_storage_morva_error_prompt_description:
    'Nothing has changed. Check your connection and try again.',
  vbc_cloud_storage_morva_error_prompt_close: 'Close',

  vbc_scan_checklist_title: 'Ready to scan?',
  vbc_returning_user_instructions_1: 'Wear underwear or tight clothes',
  vbc_returning_user_instructions_2: 'Tie up long hair, so that it leaves your neck free',
  vbc_returning_user_instructions_3: 'Light the room well, from the front',
  vbc_returning_user_instructions_4: 'Stand alone, in front of a plain wall',

  // Texts of the tutorial.
  vbc_tutorial_next: 'Next',
  vbc_tutorial_progress: '{step} of {count}',
  vbc_tutorial_clothing_title: 'Wear little',
  vbc_tutorial_clothing_subtitle: 'Underwear or tight clothes show the shape of your body best.',
  vbc_tutorial_hair_title: 'Tie up long hair',
  vbc_tutorial_hair_subtitle: 'The camera has to see your neck and shoulders.',
  vbc_tutorial_lighting_title: 'Light the room well',
  vbc_tutorial_lighting_subtitle: 'The light should come from the front.',
  vbc_tutorial_lighting_help_link: 'More about light',
  vbc_tutorial_lighting_help_title: 'Good light',
  vbc_tutorial_help_do: 'Do',
  vbc_tutorial_help_dont: "Don't",
  vbc_tutorial_lighting_help_do_1: 'Turn on all lights in the room',
  vbc_tutorial_lighting_help_do_2: 'Stand in front of a plain wall',
  vbc_tutorial_lighting_help_do_3: 'Face the light',
  vbc_tutorial_lighting_help_dont_1: 'Stand in front of a window or lamp',
  vbc_tutorial_lighting_help_dont_2: 'Let a strong shadow fall on you or the wall',
  vbc_tutorial_placement_title: 'Stand your phone up',
  vbc_tutorial_placement_subtitle: 'Put it on a shelf or table, between knee and waist height.',
  vbc_tutorial_placement_help_link: 'Find a good place',
  vbc_tutorial_placement_help_title: 'A good place for your phone',
  vbc_tutorial_placement_help_subtitle: 'The camera has to see you from head to foot.',
  vbc_tutorial_placement_help_do_1: 'Lean it against something heavy, such as a mug',
  vbc_tutorial_placement_help_do_2: 'Turn its screen toward you',
  vbc_tutorial_placement_help_do_3: 'Leave room for about four steps back',
  vbc_tutorial_position_title: 'Turn as the voice says',
  vbc_tutorial_position_subtitle: 'Begin facing the phone, with your arms away from your body.',
  vbc_tutorial_volume_title: 'Turn up the sound',
  vbc_tutorial_volume_subtitle: 'A voice tells you when to turn.',

  // Texts during the capture.
  vbc_capture_step_back: 'Step back',
  vbc_capture_take_pose: 'Arms out',
  vbc_capture_turn: 'Turn as the voice says',
  vbc_twirl_scanning_in: 'Hold still, the scan starts',
  vbc_capture_computing_title: 'Working out your result',
  vbc_capture_computing_description:
    'The camera is off. You can relax now, or close this: your result comes to Body.',
  vbc_twirl_try_again: 'Try again',
  vbc_twirl_timeout_title: 'This took too long',
  vbc_twirl_timeout_info1: 'The camera is off, and no photo was kept. This helps next time:',
  vbc_twirl_timeout_info2: 'Stand so far back that your phone sees you from head to foot',
  vbc_twirl_timeout_info3: 'Hold your arms away from your body',
  vbc_twirl_timeout_info4: 'Turn up the sound, and turn as soon as the voice says so',
  vbc_twirl_timeout_review_instructions: 'Review instructions',
  vbc_computation_failure_title: "This scan didn't work",
  vbc_computation_failure_description: 'The camera is off, and no photo was kept. {failure}',
  vbc_result_pending_title: "Your result isn't there yet",
  vbc_result_pending_description:
    "{failure} You won't have to turn again: your photos are kept, also when you close this.",
  vbc_result_refused_description:
    '{failure} Your photos are kept for a later try, unless you scan again.',
  vbc_result_refused_scan_again: 'Scan again',
  vbc_camera_occlusion_title: "The camera can't see you",
  vbc_camera_occlusion_description:
    'The camera is off now. Take away what covers it, wipe the lens, and light the room well.',
  vbc_bad_phone_placement_title: "You aren't all in the picture",
  vbc_bad_phone_placement_description: 'The camera is off now. Find a better place for your phone:',
  vbc_bad_phone_placement_description_bullet_1: 'Between knee and waist height',
  vbc_bad_phone_placement_description_bullet_2: 'Upright, with its screen toward you',
  vbc_bad_phone_placement_description_bullet_3: 'About four steps away from you',

  // Texts of the landing page.
  vbc_progress_header: 'Progress',
  vbc_measurements_header: 'Measurements',
  accessibility_header_prev_btn: 'Earlier scan',
  accessibility_header_next_btn: 'Later scan',
  vbc_history_incomplete: "We couldn't load your older scans.",
  vbc_result_late_title: 'Your result is on its way',
  vbc_result_late: 'It takes a little longer today, and will show up here by itself.',
  vbc_scan_fetch_error: "We couldn't load your scans yet.",
  vbc_scan_images_accessibility: 'Switch between photos and body model',
  vbc_photo_front: 'Photo from the front',
  vbc_photo_left: 'Photo from the left',
  vbc_photo_back: 'Photo from behind',
  vbc_photo_right: 'Photo from the right',
  vbc_body_model_accessibility: 'Model of your body. Swipe across to turn it.',
  vbc_no_body_model_title: 'No body model',
  vbc_no_body_model_description:
    "This scan's model isn't on this phone, or your phone can't draw it. Your figures aren't affected.",
  vbc_no_images_available_title: 'No images',
  vbc_no_images_available_description:
    "This scan's photos aren't on this phone, and we found no backup of them. With backup turned on, later scans can be restored.",
  vbc_overflow_button_accessibility: 'More about this scan',
  vbc_overflow_warning_low_quality_texture:
    'The colors of this body model are general ones, not those of your photos.',
  vbc_menu_measurements_show: 'Show measurements',
  vbc_menu_measurements_hide: 'Hide measurements',
  vbc_menu_photos_show: 'Show photos',
  vbc_menu_photos_hide: 'Hide photos',
  vbc_menu_save_photos: 'Save photos to my library',
  vbc_save_photos_question_title: 'Save these photos to your library?',
  vbc_save_photos_question_body: 'Other apps, and whoever opens your photos, can see them there.',
  vbc_save_photos_question_save: 'Save photos',
  vbc_photos_saved: 'The photos are in your library.',
  vbc_photos_not_saved: "We couldn't save all photos. Please try again.",
  vbc_photos_permission_title: "Your photo library can't be reached",
  vbc_photos_permission_description: "Allow it in your phone's settings, then try again.",
  vbc_feedback_form_title: 'Feedback',
  vbc_give_feedback: 'Give feedback on this scan',
  vbc_whats_new_title: 'Your body fat in ranges',
  vbc_whats_new_body: 'Your result now shows its range for people of your age and sex.',

  // Texts about clinical validation.
  clinical_ingress_title: 'How precise is it?',
  clinical_ingress_content: 'See how we test body scan.',
  clinical_ingress_cta: 'Learn more',
  clinical_page_title: 'How we test body scan',
  clinical_page_method_title: 'What we compare',
  clinical_page_method_body:
    'Clinics measure body fat with X-ray scanners, which tell fat, muscle and bone apart. People of many ages and builds are measured by such a scanner and by body scan on the same day.',
  clinical_page_limits_title: 'What can change a result',
  clinical_page_limits_body:
    'Loose clothes, poor light or an old weight make it less precise. Scan at the same time of day and in similar clothes, and look at how your results change rather than at a single one.',

  // The education carousel, and the feed's cards of the same subjects.
  clinical_education_card_title: 'How precise is a body scan?',
  clinical_education_card_description: 'We compare it with what clinics use.',
  clinical_education_card_clickable: 'Learn more',
  privacy_education_card_title: 'Your photos are yours',
  privacy_education_card_description: 'See where they lie and how to delete them.',
  privacy_education_card_clickable: 'More about your privacy',
  importance_education_card_title: 'Why body fat matters',
  importance_education_card_description: 'It tells more about your health than weight alone.',
  importance_education_card_clickable: 'About body fat',
  bf_vs_bmi_education_card_title: 'Body fat or BMI?',
  bf_vs_bmi_education_card_description: "BMI can't tell fat from muscle.",
  bf_vs_bmi_education_card_clickable: 'See the difference',

  // The page about body fat.
  vbc_body_score_detail_page_last_scan: 'Last scan',
  vbc_body_score_detail_page_guide: 'The ranges',
  vbc_body_score_detail_page_too_high: 'Above the recommended range',
  vbc_body_score_detail_page_too_high_detail:
    'Much body fat over a long time raises the risk of heart disease and diabetes.',
  vbc_body_score_detail_page_recommended: 'Recommended range',
  vbc_body_score_detail_page_recommended_detail:
    'Your body has the fat that it needs to store energy and to protect your organs.',
  vbc_body_score_detail_page_too_low: 'Below the recommended range',
  vbc_body_score_detail_page_too_low_detail:
    'With very little body fat, your hormones, bones and defenses can suffer.',
  vbc_body_score_detail_page_accuracy: 'How precise it is',
  vbc_body_score_detail_page_body_fat_vs_bmi: 'Body fat or BMI?',
  vbc_body_score_detail_page_body_fat_vs_bmi_new:
    "BMI only knows your weight and height, so it can't tell fat from muscle. Two people with the same BMI can have very different body fat.",
  vbc_body_score_detail_page_expectations: 'What to expect',
  vbc_body_score_detail_page_expectations_body:
    'Body fat changes slowly, and each scan differs a little from the last. One scan a month shows where it goes.',
  vbc_body_score_detail_page_understanding_title_new: 'Understanding your result',
  vbc_body_score_detail_page_understanding_your_result_body:
    'Body fat is the part of your weight that is fat. Healthy values depend on age and sex, and are higher for women than for men.',
  vbc_body_score_detail_page_about: 'People like you',
  vbc_body_score_detail_page_about_new:
    'Among {gender} aged {ageMin} to {ageMax}, nearly all have between {p01BF}% and {p99BF}% body fat and weigh between {p01Weight} and {p99Weight} lb. {minCutoffBF}% to {maxCutoffBF}% is recommended.',

  // The pages of the other metrics. The last two descriptions and what follows make one paragraph.
  vbc_metric_page_about: 'About',
  vbc_detail_page_last_entry: 'Last entry',
  vbc_metric_page_empty_title: 'No result yet',
  bmi_detail_description:
    'Body mass index compares your weight with your height. It says nothing about how much of your weight is fat.',
  bmi_detail_bottom_text:
    'Among {gender} aged {ageMin} to {ageMax}, nearly all have a BMI between {p01} and {p99}.',
  waist_hip_description:
    'This ratio compares your waist with your hips. Fat around the waist is a greater risk for your heart than fat around the hips.',
  waist_hip_bottom_text:
    'Among {gender} aged {ageMin} to {ageMax}, nearly all have a ratio between {p01} and {p99}.',
  waist_hip_above_body_fat: 'Both can have the same body fat, and a different ratio.',
  ffmi_detail_description:
    'The fat-free mass index compares all that is not fat, such as muscle and bone, with your height.',
  ffmi_detail_bottom_text:
    ' Among {gender} aged {ageMin} to {ageMax}, nearly all have an index between {p01} and {p99}.',
  mmp_detail_description: 'This is the part of your weight that is muscle.',
  mmp_detail_bottom_text:
    ' Among {gender} aged {ageMin} to {ageMax}, nearly all have between {p01}% and {p99}%.',

  // Home and the hub.
  feed_first_scan_congrats_header: 'Your first scan is done',
  feed_first_scan_congrats_body: 'From now on you can see how your body changes.',
  feed_first_scan_congrats_cta: 'See your result',
  feed_ftue_header: 'Take your first body scan',
  feed_ftue_cta: 'Take a scan',
  feed_education_card_title: 'About body scan',
  feed_clinical_title: 'How precise is a body scan?',
  feed_clinical_cta: 'See how we test it',
  vbc_feed_header: 'More about your body',
  vbc_feed_footer: 'Take a look',
  vbc_feed_bf_ranges_title: 'Your body fat has a recommended range',
  vbc_feed_bf_ranges_description: 'It depends on your age and sex.',
  vbc_feed_whr_title: 'Scans show your waist-to-hip ratio, too',
  vbc_feed_whr_description: 'It tells where your body keeps its fat.',
  vbc_feed_bmi_title: 'You can follow your BMI, too',
  vbc_feed_bmi_description: 'It compares your weight with your height.',
  feed_take_a_scan_title: '{name}, it is time for your next scan',
  feed_take_a_scan_title_no_name: "It's time for your next scan",
  feed_scan_reminder_title_singular: 'Your next scan is due tomorrow',
  feed_scan_reminder_title_plural: 'Your next scan is due in {days} days',
  feed_scan_reminder_text_current_month:
    'You have earned {activity_points} activity points a week this month. See what has changed.',
  feed_scan_reminder_text_last_month:
    'You earned {activity_points} activity points a week last month. See what has changed.',
  feed_scan_reminder_text_no_activity_data: 'See what has changed since your last one.',
  vbc_hub_first_scan: 'See your body fat and a model of your body.',
  vbc_hub_scan_weight: 'Weight that day',
  vbc_hub_error: "We couldn't load your scans.",
} as const;

/** The texts of all body scan screens. */
export const { getString: vbcLocalization } = createLocalizationHelper({ default: defaultStrings });

/** Texts that need no parameter, or only the named ones. */
export type VbcStringKey<Name = never> = StringKeyOf<typeof vbcLocalization, Name>;
