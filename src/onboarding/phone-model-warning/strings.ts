import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    oobe_phone_model_warning_title: 'Pairing may be harder on this phone',
    oobe_phone_model_warning_description:
      "The {model} with Android {version} sometimes has trouble connecting to a band. You can still set yours up, and we'll help if it doesn't work.",
    oobe_phone_model_warning_continue: 'Continue set-up',
    oobe_phone_model_warning_contact: 'Contact us',
    oobe_phone_model_warning_support_title: 'Support',
  },
});
