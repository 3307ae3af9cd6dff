import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  review_sheet_title: 'How do you like your Orvel?',
  review_sheet_message: 'Your review helps others decide. It only takes a minute.',
  review_unavailable: "We couldn't open the review page. Please try again later.",

  rate_title: 'Enjoying Orvel?',
  rate_message: 'Tell others with a rating in the app store.',
  rate_action: 'Rate Orvel',

  no_thanks: 'No, thanks',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
