import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  page_title: 'Send feedback',
  feedback_type: 'Feedback type',
  type_Feedback: 'Feature request',
  type_Bug: 'Bug / Issue',
  select_an_option: 'Select an option',
  alias: 'Corvane alias',
  summary: 'Summary',
  description: 'Description',
  what_goes_along: 'Details and logs of your phone and band are sent along.',
  submit: 'Submit',

  alias_missing: 'Enter your alias.',
  alias_invalid: 'Use only the lower-case letters a to z.',
  summary_missing: 'Sum it up in a few words.',
  description_missing: 'Tell us a little more.',

  success_title: 'Success',
  success_message:
    'Thank you for your valuable feedback!\n\nOur team is looking into your issue to better support you.\n\nUrgent help needed? Please send us a message in Nordix or reach out to your assigned POC.',
  go_back: 'Go back',
  submit_new_Feedback: 'Submit new feature request',
  submit_new_Bug: 'Submit new bug or issue',

  error_title: 'Error',
  error_Feedback: 'An error has occurred while submitting the feature request',
  error_Bug: 'An error has occurred while submitting the bug or issue',
  retry: 'Retry',

  could_not_open: "We couldn't open the feedback form. Please try again.",
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
