import { commonStrings } from '#ui/strings';

import { createButtonConfig, ToneGenericDoubleStackBottomSheet } from '../../parts';
import { vbmL10n } from '../../strings';
import { count } from './reports';

interface SkipEnrollmentConfirmationBottomSheetProps {
  visible: boolean;
  onSkipEnrollment: () => void;
  onClose: () => void;
}

export function SkipEnrollmentConfirmationBottomSheet({
  visible,
  onSkipEnrollment,
  onClose,
}: SkipEnrollmentConfirmationBottomSheetProps) {
  function skip() {
    count('EnrollmentSetUpLaterButtonPressed');
    onSkipEnrollment();
  }

  return (
    <ToneGenericDoubleStackBottomSheet
      visible={visible}
      headerTitle={vbmL10n.getString('oobe_skip_tone_map_question')}
      bodyText={vbmL10n.getString('oobe_skip_tone_setup_description')}
      confirmButtonConfig={createButtonConfig(
        vbmL10n.getString('oobe_skip_tone_skip_setup_prompt'),
        skip,
        'SkipEnrollmentConfirmationBottomSheetConfirm',
      )}
      cancelButtonConfig={createButtonConfig(
        commonStrings.getString('cancel'),
        onClose,
        'SkipEnrollmentConfirmationBottomSheetCancel',
      )}
    />
  );
}
