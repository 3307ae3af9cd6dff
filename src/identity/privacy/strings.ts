import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  // Texts of the main settings page.
  privacy_section_title: 'Privacy',
  settings_health_data_title: 'Your data',
  settings_health_data_description: 'Download, back up or delete',
  settings_sayra_privacy_title: 'Sayra',
  settings_sayra_privacy_description: 'Your voice assistant',
  settings_account_linking_title: 'Partners',
  settings_account_linking_description: 'Share data with other services',
  settings_health_store_title: 'HealthKit',
  settings_health_store_description: "Connect your phone's health store",

  // Texts of the page about the person's data.
  privacy_health_data_page_download_section_title: 'Download your data',
  privacy_health_data_page_download_section_text:
    'Get a copy of all the health data that we keep about you.',
  privacy_health_data_page_download_section_button_text: 'Request a copy',
  privacy_health_data_page_body_data_section_button_text: 'Body',
  privacy_health_data_page_cloud_backup_title: 'Back up body scans',
  privacy_health_data_page_cloud_backup_text:
    'Keep your scan images in the cloud, so that you have them on a new phone too.',
  privacy_health_data_page_cloud_backup_more_text: 'Learn more',
  privacy_health_data_page_manage_delete_body_title: 'Delete body scans',
  privacy_health_data_page_manage_delete_body_text: 'All scan images and their results.',
  privacy_health_data_page_tone_data_section_button_text: 'Voice tone',
  privacy_health_data_page_manage_delete_voice_title: 'Delete voice tone sessions',
  privacy_health_data_page_manage_delete_voice_text: 'All results about how you sounded.',
  privacy_health_data_page_brask_data_section_button_text: 'Movement',
  privacy_health_data_page_manage_delete_brask_title: 'Delete movement assessments',
  privacy_health_data_page_manage_delete_brask_text: 'All assessments and their scores.',
  privacy_health_data_page_delete_section_title: 'All data',
  privacy_health_data_page_delete_section_text:
    "Delete your profile and all your health data, in the cloud and on this phone. This can't be undone.",
  privacy_health_data_page_delete_section_button_text: 'Delete everything',
  privacy_download_no_claims_setup_message:
    "To download your data, first confirm that it's you in your profile.",

  vbc_cloud_storage_opt_out_delete_header: 'Turn off backup?',
  vbc_cloud_storage_opt_out_delete_content:
    'Your scan images will be deleted from the cloud. Those on this phone stay, but you lose them if you change phones, remove the app, or let another account use it for 90 days.',
  vbc_cloud_storage_opt_out_delete_ok_button: 'Turn off',
  vbc_cloud_storage_opt_out_delete_cancel_button: 'Keep backup',
  vbc_cloud_storage_opt_out_bringing_back: 'Bringing your scan images to this phone first…',
  vbc_cloud_storage_opt_out_loss_header: 'Some images would be lost',
  vbc_cloud_storage_opt_out_loss_content:
    "Some of your scan images are only in the backup, and we couldn't bring them to this phone. If you turn off the backup now, they're gone for good.",
  vbc_cloud_storage_opt_out_loss_ok_button: 'Turn off anyway',

  privacy_health_data_page_create_or_update_setting_offline_message:
    "Your change isn't saved. Check your connection and try again.",
  privacy_health_data_page_create_or_update_general_error_toast_message:
    "We couldn't save your change. Please try again.",
  privacy_settings_offline_message:
    "We couldn't load your privacy settings. Check your connection and try again.",

  privacy_education_page_title: 'Your privacy',
  privacy_education_offline_message: 'Connect to the internet to read how we handle your data.',

  // Texts for deleting one kind of data.
  privacy_domain_deletion_page_title: 'Delete data',
  privacy_domain_deletion_body_title: 'Delete all body scans?',
  privacy_domain_deletion_body_text:
    "Your scan images and their results will be deleted from the cloud and from this phone. This can't be undone.",
  privacy_domain_deletion_body_success: 'Your body scans are deleted',
  privacy_domain_deletion_voice_title: 'Delete all voice tone sessions?',
  privacy_domain_deletion_voice_text:
    "All results about how you sounded will be deleted from the cloud and from this phone. This can't be undone.",
  privacy_domain_deletion_voice_success: 'Your voice tone sessions are deleted',
  privacy_domain_deletion_brask_title: 'Delete all movement assessments?',
  privacy_domain_deletion_brask_text:
    "Your assessments and their scores will be deleted from the cloud and from this phone. This can't be undone.",
  privacy_domain_deletion_brask_success: 'Your movement assessments are deleted',
  privacy_domain_deletion_button_text: 'Delete',
  privacy_domain_deletion_success_text: 'The cloud may take a little while to catch up.',
  privacy_domain_deletion_success_button_text: 'Done',
  privacy_deletion_error_message: "We couldn't finish deleting your data. Please try again.",

  // Texts for deleting everything.
  privacy_profile_deletion_page_title: 'Delete all data',
  privacy_profile_deletion_title: 'Delete your profile and all your data?',
  privacy_profile_deletion_text:
    "Everything we keep about your health will be deleted from the cloud and from this phone, and you will be signed out. This can't be undone.",
  privacy_profile_deletion_success_title: 'Profile deleted',
  privacy_profile_deletion_success_heading: 'Your data is deleted',
  privacy_profile_deletion_success_text: 'Sign out to finish.',
  privacy_profile_deletion_success_sign_out_button_text: 'Sign out',

  // Texts for downloading all data.
  privacy_data_download_page_title: 'Download data',
  privacy_data_download_prestitial_title: "Confirm that it's you",
  privacy_data_download_prestitial_text: 'Enter your PIN to request a copy of your data.',
  privacy_data_download_prestitial_button_text: 'Enter PIN',
  privacy_data_download_title: 'Get a copy of your data',
  privacy_data_download_text:
    'We gather all the health data that we keep about you. That may take up to 24 hours; then you have 7 days to download it.',
  privacy_data_download_button_text: 'Request my data',
  privacy_data_download_success_page_title: 'Download data',
  privacy_data_download_success_title: 'We got your request',
  privacy_data_download_success_description:
    'Your home page will tell you when your copy is ready.',
  privacy_data_download_success_button_text: 'Back to settings',

  // Texts for proving one's identity.
  privacy_add_claim_page_title: 'Download data',
  privacy_add_claim_title: 'First, get a code',
  privacy_add_claim_text: 'It makes sure that only you can download your data.',
  privacy_add_claim_unreachable_message:
    "We couldn't send a code there. Please try another address or number.",
  otp_page_title: 'Verification',
  otp_page_heading: 'Enter your code',
  otp_page_offline_message: 'Connect to the internet, so that we can send you a code.',

  // Texts of the voice assistant.
  sayra_deep_links_section_title: 'Better with Sayra',
  better_with_sayra_description_text:
    'Set alarms, start routines and dim the light of your Orvel Solvy with your voice.',
  sayra_learn_more: 'Learn more',
  access_health_data_description_text:
    'Ask Sayra about your sleep, activity and more. You decide whether Sayra may use your health data.',
  enable_sayra_for_orvel: 'Allow Sayra',
  enable_sayra_for_orvel_description: 'Sayra may use your health data to answer your questions.',
  settings_enable_sayra_pin: 'Ask for my voice PIN',
  settings_enable_sayra_pin_description: 'Sayra answers health questions only after your PIN.',
  manage_in_sayra_app: 'Manage in the Sayra app',
  create_passcode_in_sayra_app: 'Create in the Sayra app',
  passcode_configured_with_sayra_for: 'A voice PIN is set up for {name}.',
  no_passcode_sayra: 'No voice PIN is set up for {name}.',
  sayra_unnamed_person: 'you',
  settings_enable_sayra_timeout: 'Remember my PIN briefly',
  settings_enable_sayra_timeout_description:
    "After you've said your PIN, Sayra won't ask again for a few minutes.",
  sayra_band_update_error_message:
    'Your choice is saved, and will reach your devices the next time the app starts.',

  sayra_education_title: 'Your health, in a question',
  sayra_education_text:
    'Sayra uses your health data only while you allow it. Anybody in the room can hear the answers, so consider a voice PIN.',
  sayra_education_section_title: 'Try asking',
  sayra_education_activity: 'Activity',
  sayra_education_activity_question: '“What is my activity summary?”',
  sayra_education_sleep: 'Sleep',
  sayra_education_sleep_question: '“How did I sleep last night?”',
  sayra_education_tone: 'Voice tone',
  sayra_education_tone_question: '“Did I sound stressed on Thursday?”',
  sayra_education_body: 'Body',
  sayra_education_body_question: "“What's my body fat percentage?”",
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
