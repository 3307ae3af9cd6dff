import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_help_page_title: 'Contact us',
  settings_help_article_title: 'Help',
  settings_pallik_network_error_footer_content:
    "Check your connection. The form opens as soon as you're back online.",
  settings_pallik_offline_form:
    "You're offline. What you've written stays, and can be sent when you're back online.",
  settings_pallik_unsent_title: "That didn't go through",
  settings_pallik_unsent_text: 'Please go back to the form, and send it again.',

  settings_legal_title: 'Legal',
  settings_legal_orvel_legal_notice: 'Legal notices',
  settings_legal_orvel_legal_notice_description: 'Licenses and copyrights of the Orvel app',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
