import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  third_party_setting_text: 'Partners',
  third_party_link_description:
    'Share some of your health data with services you trust. You choose what each one gets, and you can stop at any time.',
  third_party_learn_more: 'Learn more',
  third_party_sharing_with: 'Sharing with',
  third_party_add_an_account: 'Add an account',
  third_party_learn_more_title: 'Sharing with partners',
  third_party_learn_more_body:
    'A partner gets nothing until you link your account, and then only the kinds of data you switch on. What it has received falls under its own privacy policy. To have that deleted, ask the partner.',
  third_party_close_text: 'Close',
  third_party_not_updated: "Your partners couldn't be updated, so this may be a little old.",

  third_party_consent_title: 'Data sharing',
  third_party_link_status_description: "You're sharing with {partnerName}",
  third_party_link_consent_description: 'Choose what to share with {partnerName}',
  third_party_sharing_text: {
    one: '{partnerName} will get this data from the last day, and from now on.',
    other:
      '{partnerName} will get this data from the last {daysOfHistoricalDataAccess} days, and from now on.',
  },
  third_party_data_text: '{partnerName} will get this data from now on.',
  third_party_connect_to_partner: 'Next, approve the link on the {partnerName} page.',
  third_party_link_button: 'Link account',
  third_party_started_sharing_with: "You're now sharing with {partnerName}.",
  third_party_entitlement_change: {
    one: 'When you switch a kind of data on, its last day is shared too.',
    other:
      'When you switch a kind of data on, its last {daysOfHistoricalDataAccess} days are shared too.',
  },
  third_party_entitlement_data: 'Changes apply to new data only.',
  third_party_entitlement_required: 'At least one kind of data has to stay on.',
  third_party_link_created_on: 'Linked on {linkCreatedDate}',
  third_party_stop_sharing: 'Stop sharing',
  third_party_save_changes: 'Save changes',
  third_party_changes_saved: 'Your changes are saved.',
  third_party_dont_save: "Don't save",
  third_party_entitlement_title: 'Save your changes?',
  third_party_entitlement_body: 'Until you save, {partnerName} gets the same data as before.',
  third_party_stop_sharing_with: 'Stop sharing?',
  third_party_unlink_text:
    '{partnerName} will get no new data. To have what it already has deleted, ask {partnerName}.',
  third_party_unlink_button: 'Stop sharing',
  third_party_stopped_sharing_with: "You've stopped sharing with {partnerName}.",
  third_party_wbal_partner_description:
    '{partnerName} offers its programs to Orvel members. Its own page tells you what a link involves.',
  third_party_error: "That didn't work. Please try again.",

  health_store_title: 'HealthKit',
  health_store_heading: 'Keep your health data in one place',
  health_store_together_title: 'One picture',
  health_store_together_description: "Let Orvel work with your phone's own health store.",
  health_store_choice_title: 'You choose',
  health_store_choice_description: 'Your phone asks you about each kind of data.',
  health_store_change_title: 'Change it any time',
  health_store_change_description: "Your choices stay in your phone's settings.",
  health_store_connect: 'Connect',
  health_store_asked_title: 'Your phone keeps your choices',
  health_store_asked_description:
    "It asks only once. To see or change what Orvel may use, open your phone's settings and choose Health.",
  health_store_done: 'Done',
  health_store_unavailable: 'This device cannot connect with HealthKit',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
