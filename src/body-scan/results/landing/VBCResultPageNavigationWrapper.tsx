import { usePageEvent, usePageParams } from '#core/navigation';

import { vbcMetricsRecorder } from '../../common';
import { vbcTrackAnalytics } from '../../common/views';
import { VBCHistoryPage } from './VBCHistoryPage';

/** The key opens the page again for each new scan. */
function VbcLandingPage() {
  const { latestTwirlSessionId } = usePageParams<'VBCResultPageNavigationWrapper'>();

  usePageEvent('didFocus', () => {
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency(
      'vbc_landing_page_focus_from_tab_navigation',
    );
  });

  return <VBCHistoryPage key={latestTwirlSessionId} isAfterNewScan={!!latestTwirlSessionId} />;
}

export default vbcTrackAnalytics('vbc_landing_page')(VbcLandingPage);
