import { RivuzeBottomSheetContent } from '#ui/sheets';

import { storedIsDisclaimerAcknowledged } from '../../base/storedValues';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

/** Whether the person has accepted the disclaimer, here or with an earlier result. */
export const checkBraskDisclaimerInAdvance = async (): Promise<boolean> =>
  (await storedIsDisclaimerAcknowledged.read()) ?? false;

interface DisclaimerSheetProps {
  visible: boolean;
  onAcknowledge: () => void;
  onClose: () => void;
}

/**
 * Says for whom the exercises may be too much. Nobody is filmed before they have confirmed this.
 */
export const DisclaimerSheet = ({ visible, onAcknowledge, onClose }: DisclaimerSheetProps) => (
  <RivuzeBottomSheetContent
    visible={visible}
    onCloseTouch={onClose}
    headline={getString('disclaimer_title')}
    ctaButtonText={getString('disclaimer_acknowledge')}
    ctaButtonOnPress={() => {
      void storedIsDisclaimerAcknowledged.write(true);
      onAcknowledge();
    }}
  >
    {getString('health_disclaimer_paragraph')}
  </RivuzeBottomSheetContent>
);
