import { Centered, OOBEPageContainer } from '#onboarding/frame';

import { QzvAskingToConfirm } from '../assets/bandPictures';
import { getString } from '../strings';
import { getPairingStatusPrompt } from './pairingTexts';
import { HelpFooter, StatusLine } from './parts';

interface ConfirmationViewProps {
  isConfirmed: boolean;
  onHelpPress: () => void;
}

export function PairingPageConfirmationView({ isConfirmed, onHelpPress }: ConfirmationViewProps) {
  return (
    <OOBEPageContainer
      title={getString('oobe_pairing_confirmation_title')}
      description={getString('oobe_pairing_confirmation_description')}
      hideHeaderLeft
      renderFooter={() => <HelpFooter onPress={onHelpPress} />}
    >
      <Centered>
        <QzvAskingToConfirm />
        <StatusLine>
          {isConfirmed
            ? getPairingStatusPrompt('VALIDATING')
            : getString('oobe_pairing_status_confirming')}
        </StatusLine>
      </Centered>
    </OOBEPageContainer>
  );
}
