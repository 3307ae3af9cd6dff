import { usePageHandle } from '#core/navigation';

import { useIsTooYoungForScans } from '../common/views';
import { VBCHistoryPage } from '../results/landing/VBCHistoryPage';
import { FirstTimeUserPage } from './first-time/FirstTimeUserPage';

/** The way to the first scan. Who is too young for one sees what body scan has for them instead. */
export default function StartupFlowNavigationWrapper() {
  const { replace } = usePageHandle();
  const isTooYoung = useIsTooYoungForScans();
  if (isTooYoung) return <VBCHistoryPage isAfterNewScan={false} />;

  return (
    <FirstTimeUserPage
      onNavigateToCapture={() =>
        replace('TwirlCaptureNavigationWrapper', { isFirstTimeUser: true })
      }
    />
  );
}
