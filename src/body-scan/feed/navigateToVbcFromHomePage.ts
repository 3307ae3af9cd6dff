import { navigate } from '#core/navigation';
import { getState } from '#core/store';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { describeError } from '#platform/utilities';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { vbcMetricsRecorder } from '../common';
import { fetchMostRecentScans, getVbcScans, verifyVbcScans } from '../history';
import { vbcLocalization } from '../strings';
import { log } from './feedData';

/** The landing page stops these timers. */
const TIMERS = ['vbc_landing_page_render_kpi', 'vbc_landing_page_first_render_kpi'] as const;

const openLandingPage = () => navigate('VBCResultPageNavigationWrapper', {});

function openWithoutScans(): void {
  const query = getState().vbcDomain?.chronelRecordsQueryHistory.backwardsPagingHandle;
  if (query?.result?.state === 'RESOLVED') {
    navigate('StartupFlowNavigationWrapper');
    return;
  }

  fetchMostRecentScans().catch((error: unknown) => {
    log.error(`The scans are still unknown: ${describeError(error)}`);
  });
  toastApi.showToast({
    toastType: 'error',
    toastCategory: 'vbc',
    toastID: 'failedToFetchScans',
    text: describeFailure(undefined, vbcLocalization('vbc_scan_fetch_error')),
  });
  openLandingPage();
}

/** Opens body scan from home or the hub. */
export function navigateToVbcFromHomePage(): void {
  const scans = getVbcScans();
  verifyVbcScans(scans);
  storeRateThisAppActionsTracker('hasUserOpenedADomainPage', true);
  if (scans.isEmpty()) {
    openWithoutScans();
    return;
  }

  for (const timer of TIMERS) {
    // The person may have left the page before it had drawn.
    vbcMetricsRecorder.clearLatencyStartEvent(timer);
    vbcMetricsRecorder.startLatencyTimer(timer);
  }
  openLandingPage();
}
