import { useEffect, useEffectEvent } from 'react';

import { braskMetrics } from '#movement/for-workouts';
import { onInternetReachable } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

interface NetworkIssueModalProps {
  visible: boolean;
  /**
   * Called when the person wants to try again, and also when the network is back, as they may stand
   * away from their phone.
   */
  onTryAgain: () => void;
  /** Called to end the assessment. */
  onClose: () => void;
}

/** Says that a step has failed because of the network or the service. It never hides itself. */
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
