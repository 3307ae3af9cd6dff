import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { buildSettings } from '#platform/utilities';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { createAssetsHelper } from '../assets/createAssetsHelper';
import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';
import { getBottomSheetContent, type WizardAnswers } from './getBottomSheetContent';

const HELP_ARTICLE = 'BandPairing';
const LEADING_TO_RESET: WizardAnswers = { isLightOn: true, isAlreadyPaired: true };

interface PairingHelpWizardProps {
  visible: boolean;
  /** Whether to skip the questions, as the band is known to need a reset. */
  opensWithReset?: boolean;
  onClose: () => void;
  onContinue: () => void;
}

function openSupportFaq(): void {
  navigate('RivuzeWebView', {
    title: getString('oobe_pairing_help_wizard_title'),
    uri: `${buildSettings.get('customerHelpUrl')}?nodeId=${HELP_ARTICLE}`,
  });
}

export function PairingHelpWizard({
  visible,
  opensWithReset,
  onClose,
  onContinue,
}: PairingHelpWizardProps) {
  const assets = createAssetsHelper(useSelectedBand().deviceName);

  // The answers are reset when the sheet opens, not when it closes, so that the last view stays
  // while it slides out.
  const [answers, setAnswers] = useState<WizardAnswers>({});
  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setAnswers(opensWithReset ? LEADING_TO_RESET : {});
  }

  return (
    <RivuzeBottomSheet
      visible={visible}
      title={getString('oobe_pairing_help_wizard_title')}
      onCloseTouch={onClose}
      contentContainerStyleOverride={styles.content}
    >
      {getBottomSheetContent(answers, assets, {
        onAnswer: setAnswers,
        onContinue,
        onMoreHelp: openSupportFaq,
      })}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, paddingTop: 0, paddingHorizontal: rivuzeSpacing.medium },
});
