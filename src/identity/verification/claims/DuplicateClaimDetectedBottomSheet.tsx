import type { PrivacyClaimType } from '#platform/persons';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import { getString } from '../strings';
import { describeDuplicateClaim } from './claimTexts';

interface DuplicateClaimDetectedBottomSheetProps {
  isVisible: boolean;
  claim?: string;
  claimType: PrivacyClaimType;
  onDismissModal: () => void;
  /** Called by a link for verifying later. Without it, there's no link. */
  onVerifyLater?: () => void;
}

export function DuplicateClaimDetectedBottomSheet(props: DuplicateClaimDetectedBottomSheetProps) {
  const { claim = '', onDismissModal, onVerifyLater } = props;

  return (
    <RivuzeBottomSheetContent
      testID="duplicateClaimDetectedBottomSheet"
      visible={props.isVisible}
      onCloseTouch={onDismissModal}
      headline={describeDuplicateClaim(props.claimType)}
      headlineTestId="duplicateClaimDetected-HeaderString"
      ctaButtonText={getString('profile_otp_duplicate_claim_error_go_back')}
      ctaButtonTestId="dismissDuplicateClaimDetected"
      ctaButtonOnPress={onDismissModal}
      linkButtonText={onVerifyLater && getString('profile_otp_verify_later_button')}
      linkButtonTestId="verifyLaterDuplicateClaimDetected"
      linkButtonOnPress={onVerifyLater}
    >
      <RivuzeText testID="duplicateClaimDetected-MessageString">
        {getString('profile_otp_duplicate_claim_error_instructions', { claim })}
      </RivuzeText>
    </RivuzeBottomSheetContent>
  );
}
