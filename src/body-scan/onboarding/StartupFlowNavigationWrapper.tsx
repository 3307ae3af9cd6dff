import { usePageHandle } from '#core/navigation';

import { FirstTimeUserPage } from './first-time/FirstTimeUserPage';

/** The way to the first scan. */
export default function StartupFlowNavigationWrapper() {
  const { replace } = usePageHandle();
  return (
    <FirstTimeUserPage
      onNavigateToCapture={() =>
        replace('TwirlCaptureNavigationWrapper', { isFirstTimeUser: true })
      }
    />
  );
}
