import { usePageEvent, usePageHandle } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';
import { logFailure } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { shouldShowDisclaimerPage } from './disclaimer/disclaimerFlag';

export function StartPage() {
  const page = usePageHandle();

  async function moveOn() {
    const showsDisclaimer = await executeWithTimeout(shouldShowDisclaimerPage).catch(
      logFailure('Reading whether the disclaimer was accepted'),
    );
    if (page.isFocused()) page.replace(showsDisclaimer ? 'Disclaimer' : 'DeviceDisambiguationPage');
  }

  // This waits for the focus, as the page may be below pairing after a restart.
  usePageEvent('didFocus', () => void moveOn());
  return <OobeWaitingPage />;
}
