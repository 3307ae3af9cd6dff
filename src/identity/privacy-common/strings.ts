import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  privacy_offline_error_toast_message:
    "You're offline. Check your internet connection and try again later.",
  // This text doesn't show, as the page uses the common "Try again".
  privacy_offline_view_button_text: 'try again',
  privacy_error_view_title: "We're Sorry",
  privacy_error_view_message: "We're having a problem on our end. Please check back later.",

  privacy_health_data_dds_generic_download_request_error:
    "We couldn't request your data. Please try again later.",
  privacy_data_download_banner_header: "We're preparing your data",
  privacy_data_download_banner_message:
    "It may take up to 24 hours for your data to be available for download. We'll let you know when it's ready.",
  privacy_data_download_ready_banner_header: 'Your data is ready',
  privacy_data_download_ready_banner_message:
    'The data you requested is ready for download. It will be available for 7 days.',
  download_the_data_now: 'Download now',
} as const;

export const privacyLocalization = createLocalizationHelper({ default: defaultStrings });
export const { getString } = privacyLocalization;
