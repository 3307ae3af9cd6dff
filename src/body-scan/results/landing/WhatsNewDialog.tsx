import { useEffect, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { RivuzeConfirmButtonBottomSheet } from '#ui/sheets';

import { vbcLocalization } from '../../strings';
import { markAsSeen } from './seenContent';

/** Says once that results now have ranges. After a new scan, people see that themselves. */
export function WhatsNewDialog({ isAfterNewScan }: { isAfterNewScan: boolean }) {
  const [isOpen, setIsOpen] = useState(!isAfterNewScan);
  // The scans may come when the person has gone on to another page.
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (isInFront) void markAsSeen('bodyFatRanges');
  }, [isInFront]);

  return (
    <RivuzeConfirmButtonBottomSheet
      displayMessage={isOpen && isInFront}
      dismissMessage={() => setIsOpen(false)}
      confirmMessageTitle={vbcLocalization('vbc_whats_new_title')}
      confirmMessageDescription={vbcLocalization('vbc_whats_new_body')}
      confirmButtonText={vbcLocalization('vbc_generic_continue')}
    />
  );
}
