import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    profile_setup_blank_name_error: 'Enter a name.',
    profile_setup_too_long_name_error: 'Use a name of 50 characters or fewer.',
  },
});
