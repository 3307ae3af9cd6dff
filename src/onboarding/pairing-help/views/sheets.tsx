import { useState, type PropsWithChildren } from 'react';

import { onboardingLocalization } from '#onboarding/progress';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';
import { describeFailure, type PairingFailure } from './pairingTexts';

interface SheetActions {
  onClose: () => void;
  onTryAgain: () => void;
  onMoreHelp: () => void;
}

type SheetProps = SheetActions & { visible: boolean };

function TroubleSheet({ visible, children, ...actions }: PropsWithChildren<SheetProps>) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={actions.onClose}
      headline={getString('oobe_pairing_bottom_sheet_title')}
      ctaButtonText={onboardingLocalization.getString('oobe_button_retry')}
      ctaButtonOnPress={actions.onTryAgain}
      linkButtonText={getString('oobe_pairing_more_help_button')}
      linkButtonOnPress={actions.onMoreHelp}
    >
      {children}
    </RivuzeBottomSheetContent>
  );
}

export function PairingHelpBottomSheet(props: SheetProps) {
  const { substitution } = useSelectedBand();
  const steps = ([1, 2, 3] as const).map((step) =>
    getString(`oobe_pairing_help_step_${step}`, substitution),
  );

  return (
    <TroubleSheet {...props}>
      <RivuzeNumberedList texts={steps} />
    </TroubleSheet>
  );
}

/** Explains why an attempt has failed. It's open as long as there's a failure. */
export function PairingCannotFindRosselBottomSheet({
  failure,
  ...actions
}: SheetActions & { failure?: PairingFailure }) {
  const { substitution } = useSelectedBand();
  // The sheet keeps its message while it slides out.
  const [shown, setShown] = useState(failure);
  if (failure && failure !== shown) setShown(failure);

  return (
    <TroubleSheet {...actions} visible={failure !== undefined}>
      {shown && describeFailure(shown, substitution)}
    </TroubleSheet>
  );
}
