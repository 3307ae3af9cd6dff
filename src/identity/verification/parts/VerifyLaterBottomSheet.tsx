import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import { OtpTexts } from '../strings';

interface VerifyLaterBottomSheetProps {
  isVisible: boolean;
  onDismissModal: () => void;
  onVerifyLater: () => void;
  /** Called before `onDismissModal`, if the person presses the button and not the cross. */
  onVerifyNow?: () => void;
}

export function VerifyLaterBottomSheet(props: VerifyLaterBottomSheetProps) {
  function verifyNow() {
    props.onVerifyNow?.();
    props.onDismissModal();
  }

  return (
    <RivuzeBottomSheetContent
      testID="verifyLaterBottomSheet"
      visible={props.isVisible}
      onCloseTouch={props.onDismissModal}
      headline={OtpTexts.VERIFY_LATER_MODAL_HEADING}
      headlineTestId="verifyLater-HeaderString"
      ctaButtonText={OtpTexts.VERIFY_LATER_CANCEL_BUTTON}
      ctaButtonTestId="verifyLater-cancel"
      ctaButtonOnPress={verifyNow}
      linkButtonText={OtpTexts.VERIFY_LATER_CONFIRM_BUTTON}
      linkButtonTestId="verifyLater-confirm"
      linkButtonOnPress={props.onVerifyLater}
    >
      <RivuzeText testID="verifyLater-InstructionString1">
        {OtpTexts.VERIFY_LATER_MODAL_INSTRUCTIONS}
      </RivuzeText>
    </RivuzeBottomSheetContent>
  );
}
