import { OobeIllustration, OOBEPageContainer } from '#onboarding/frame';
import { onboardingLocalization } from '#onboarding/progress';
import { ErrorPicture } from '#ui/icons';
import { RivuzeButtonStacked } from '#ui/second-generation';

import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';
import { describeFailure, type PairingFailure } from './pairingTexts';

interface TroubleViewProps {
  failure: PairingFailure;
  onTryAgain: () => void;
  onMoreHelp: () => void;
}

/** Shows an attempt that has failed after the band has asked for a confirmation. */
export function PairingPageTroubleView({ failure, onTryAgain, onMoreHelp }: TroubleViewProps) {
  return (
    <OOBEPageContainer
      title={getString('oobe_pairing_trouble_title')}
      description={describeFailure(failure, useSelectedBand().substitution)}
      renderFooter={() => (
        <RivuzeButtonStacked
          buttonProps={{
            style: 'primary',
            title: onboardingLocalization.getString('oobe_button_retry'),
            onPress: onTryAgain,
          }}
          linkProps={{ text: getString('oobe_pairing_more_help_button'), onPress: onMoreHelp }}
        />
      )}
    >
      <OobeIllustration picture={ErrorPicture} />
    </OOBEPageContainer>
  );
}
