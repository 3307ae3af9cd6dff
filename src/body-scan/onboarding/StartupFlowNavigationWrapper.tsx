import { usePageHandle } from '#core/navigation';

import { useIsTooYoungForScans } from '../common/views';
import { findNewestWithVbf, useVbcScans } from '../history';
import { useIsResultAwaited } from '../results/landing/useIsResultAwaited';
import { VBCHistoryPage } from '../results/landing/VBCHistoryPage';
import { FirstTimeUserPage } from './first-time/FirstTimeUserPage';

/**
 * The way to the first scan. People who are too young see what else body scan offers. People who
 * have scanned already see the result, or that it's on its way.
 */
export default function StartupFlowNavigationWrapper() {
  const { replace } = usePageHandle();
  const isTooYoung = useIsTooYoungForScans();
  const scans = useVbcScans();
  const hasTakenFirst = useIsResultAwaited(scans) || findNewestWithVbf(scans);
  if (isTooYoung || hasTakenFirst) return <VBCHistoryPage isAfterNewScan={false} />;

  return (
    <FirstTimeUserPage
      onNavigateToCapture={() =>
        replace('TwirlCaptureNavigationWrapper', { isFirstTimeUser: true })
      }
    />
  );
}
