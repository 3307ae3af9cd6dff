import { useState } from 'react';

import { useStoreSelector } from '#core/store';
import { oobeNavigateResetAccessory } from '#onboarding/entry';
import { logFailure } from '#onboarding/progress';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';

interface ResetAccessoryBottomSheetProps {
  visible: boolean;
  onCloseTouch: () => void;
  onResetStarted: () => void;
}

function ResetAccessoryBottomSheet({ onResetStarted, ...sheet }: ResetAccessoryBottomSheetProps) {
  function reset() {
    onResetStarted();
    oobeNavigateResetAccessory().catch(logFailure('Resetting the band'));
  }

  return (
    <RivuzeBottomSheetContent
      {...sheet}
      headline="Reset Band"
      ctaButtonText="Reset"
      ctaButtonOnPress={reset}
      linkButtonText="Cancel"
      linkButtonOnPress={sheet.onCloseTouch}
    >
      Are you sure you want to reset your band? This will require the band to be paired again.
    </RivuzeBottomSheetContent>
  );
}

export function OobeDebugResetAccessoryButton() {
  const hasBand = useStoreSelector(({ common }) => Boolean(common?.accessory.accessory));
  const [isAsking, setAsking] = useState(false);
  const close = () => setAsking(false);

  if (!hasBand) return null;
  return (
    <>
      <RivuzeSecondaryButton
        title="Unpair Accessory"
        testID="UnpairAccessoryButton"
        onPress={() => setAsking(true)}
      />
      <ResetAccessoryBottomSheet visible={isAsking} onCloseTouch={close} onResetStarted={close} />
    </>
  );
}
