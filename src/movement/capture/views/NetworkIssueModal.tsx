import { useEffect, useEffectEvent } from 'react';

import { braskMetrics } from '#movement/for-workouts';
import { onInternetReachable } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

interface NetworkIssueModalProps {
  visible: boolean;
  /** Also called by itself once the network is back: the person may stand away from their phone. */
  onTryAgain: () => void;
  /** Ends the assessment. */
  onClose: () => void;
}

/** Something has failed for lack of a network, or of the service. It never hides itself. */
export function NetworkIssueModal({ visible, onTryAgain, onClose }: NetworkIssueModalProps) {
  const noteNetwork = useEffectEvent(onTryAgain);

  useEffect(() => {
    if (!visible) return undefined;
    braskMetrics.recordCounter('networkIssue.assessment', 'Count', 1);
    return onInternetReachable(() => noteNetwork());
  }, [visible]);

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onClose}
      headline={commonStrings.getString('network_loading_error_modal_header')}
      ctaButtonText={commonStrings.getString('try_again')}
      ctaButtonOnPress={onTryAgain}
      linkButtonText={getString('network_issue_leave')}
      linkButtonOnPress={onClose}
    >
      {getString('network_issue_text')}
    </RivuzeBottomSheetContent>
  );
}
