import { createLocalizationHelper } from '#ui/strings';

/** Texts that several of onboarding's folders use. Other texts are in each folder's own table. */
export const onboardingLocalization = createLocalizationHelper({
  default: {
    next: 'Next',
    oobe_bottom_bar_right_button: 'Next',
    oobe_button_retry: 'Try again',
  },
});
