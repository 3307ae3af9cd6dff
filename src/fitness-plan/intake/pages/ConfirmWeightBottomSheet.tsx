import { useEffect, useEffectEvent } from 'react';

import { recordUnexpectedError } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { kilogramsToPounds } from '#ui/strings';

interface ConfirmWeightBottomSheetProps {
  visible: boolean;
  onCloseTouch: () => void;
  /** Called when the weight is right. */
  onPressPrimaryButton: () => void;
  /** Called when the weight should be changed, or there is none yet. */
  onPressSecondaryButton: () => void;
}

/** Asks whether the weight is still right, as a scan needs the present one. */
export function ConfirmWeightBottomSheet(props: ConfirmWeightBottomSheetProps) {
  const { visible, onCloseTouch, onPressPrimaryButton, onPressSecondaryButton } = props;
  const { userProfile, isLoading } = useUserProfileData();
  const { weight } = userProfile;
  const isMissing = visible && !weight && !isLoading;

  const askForWeight = useEffectEvent(() => {
    recordUnexpectedError('undefinedUserWeight-ConfirmWeightBottomSheet');
    onPressSecondaryButton();
  });
  useEffect(() => {
    if (isMissing) askForWeight();
  }, [isMissing]);

  if (!weight) return null;
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onCloseTouch}
      headline={getString('intake_pre_body_scan_change_weight_title')}
      ctaButtonText={getString('intake_pre_body_scan_change_weight_primary_button')}
      ctaButtonTestId="got-it-modal"
      ctaButtonOnPress={onPressPrimaryButton}
      linkButtonText={getString('intake_pre_body_scan_change_weight_secondary_button')}
      linkButtonTestId="second-button-id"
      linkButtonOnPress={onPressSecondaryButton}
    >
      <RivuzeNumberLockup
        size="huge"
        valueUnitPairs={[
          {
            value: Math.round(kilogramsToPounds(weight)),
            unit: getString('intake_pre_body_scan_change_weight_lbs_unit'),
          },
        ]}
      />
    </RivuzeBottomSheetContent>
  );
}
