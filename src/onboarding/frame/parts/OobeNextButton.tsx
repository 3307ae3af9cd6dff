import { onboardingLocalization } from '#onboarding/progress';
import { RivuzePrimaryButton, type RivuzeDefaultButtonProps } from '#ui/second-generation';

/** A page's main button, for the footer. */
export function OobeNextButton(props: Omit<RivuzeDefaultButtonProps, 'style'>) {
  const title = onboardingLocalization.getString('oobe_bottom_bar_right_button');
  return <RivuzePrimaryButton title={title} testID="nextButton" {...props} />;
}
