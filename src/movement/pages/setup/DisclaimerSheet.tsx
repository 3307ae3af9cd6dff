import { RivuzeBottomSheetContent } from '#ui/sheets';

import { storedIsDisclaimerAcknowledged } from '../../base/storedValues';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

/** Whether they have said once that they know it, here or with an earlier result. */
export const checkBraskDisclaimerInAdvance = async (): Promise<boolean> =>
  (await storedIsDisclaimerAcknowledged.read()) ?? false;

interface DisclaimerSheetProps {
  visible: boolean;
  onAcknowledge: () => void;
  onClose: () => void;
}

/** For whom exercising may be too much. Without a word to it nobody is filmed. */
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
