import { usePageHandle } from '#core/navigation';
import { logFailure } from '#onboarding/progress';
import { appDomainTrackAnalytics } from '#platform/analytics';

import type { PairingStepProps } from '../PairingStepProps';
import { PairingTutorialView } from './PairingTutorialView';
import { savePairingTutorialSeen } from './tutorialFlag';

function TutorialPage({ send }: PairingStepProps) {
  const page = usePageHandle();

  async function finish() {
    await savePairingTutorialSeen().catch(logFailure('Noting the pairing tutorial as seen'));
    await send('onStepComplete', { page });
  }

  return <PairingTutorialView onFinish={() => void finish()} />;
}

export const PairingTutorialPage = appDomainTrackAnalytics('oobe_pairing_tutorial_page')(
  TutorialPage,
);
