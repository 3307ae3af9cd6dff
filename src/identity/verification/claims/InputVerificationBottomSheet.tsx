import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { getString } from '../strings';

interface InputVerificationBottomSheetProps {
  isVisible: boolean;
  /** The claim in its final form. */
  verificationString: string;
  onConfirmContact: () => void;
  onDismissModal: () => void;
}

/** Shows a claim again before a code is sent to it. */
export function InputVerificationBottomSheet(props: InputVerificationBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      testID="inputVerificationBottomSheet"
      visible={props.isVisible}
      onCloseTouch={props.onDismissModal}
      headline={getString('input_verification_modal_heading')}
      headlineTestId="inputVerification-HeaderString"
      ctaButtonText={getString('input_verification_confirm_button')}
      ctaButtonTestId="inputVerification-confirm"
      ctaButtonOnPress={props.onConfirmContact}
      linkButtonText={getString('input_verification_cancel_button')}
      linkButtonTestId="inputVerification-dismiss"
      linkButtonOnPress={props.onDismissModal}
    >
      <RivuzeText testID="inputVerification-MessageString" style={rivuzeFontsV2.medium}>
        {props.verificationString}
      </RivuzeText>
    </RivuzeBottomSheetContent>
  );
}
