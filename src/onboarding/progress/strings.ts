import { createLocalizationHelper } from '#ui/strings';

/** What several of onboarding's rooms say. Each keeps the rest in its own table. */
export const onboardingLocalization = createLocalizationHelper({
  default: {
    next: 'Next',
    oobe_bottom_bar_right_button: 'Next',
    oobe_button_retry: 'Try again',
  },
});
