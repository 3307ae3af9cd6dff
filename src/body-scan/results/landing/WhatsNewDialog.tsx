import { useEffect, useState } from 'react';

import { RivuzeConfirmButtonBottomSheet } from '#ui/sheets';

import { vbcLocalization } from '../../strings';
import { markAsSeen } from './seenContent';

/** Tells once that the result has ranges now. Who has just taken a scan sees them for themselves. */
export function WhatsNewDialog({ isAfterNewScan }: { isAfterNewScan: boolean }) {
  const [isShown, setIsShown] = useState(!isAfterNewScan);
  useEffect(() => void markAsSeen('bodyFatRanges'), []);

  return (
    <RivuzeConfirmButtonBottomSheet
      displayMessage={isShown}
      dismissMessage={() => setIsShown(false)}
      confirmMessageTitle={vbcLocalization('vbc_whats_new_title')}
      confirmMessageDescription={vbcLocalization('vbc_whats_new_body')}
      confirmButtonText={vbcLocalization('vbc_generic_continue')}
    />
  );
}
