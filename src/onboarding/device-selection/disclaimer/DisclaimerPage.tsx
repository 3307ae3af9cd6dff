import { usePageHandle } from '#core/navigation';
import { OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import { logFailure } from '#onboarding/progress';
import { RivuzeNumberedList } from '#ui/lists';

import { getString } from '../strings';
import { useWayOut } from '../useWayOut';
import { acceptDisclaimer } from './disclaimerFlag';

const POINTS = [
  'oobe_disclaimer_faults',
  'oobe_disclaimer_medical',
  'oobe_disclaimer_feedback',
] as const;

export function DisclaimerPage() {
  const page = usePageHandle();
  const { headerLeft, renderFooter: renderSignOut } = useWayOut();

  function accept() {
    acceptDisclaimer().catch(logFailure('Noting the accepted disclaimer'));
    page.replace('DeviceDisambiguationPage');
  }

  return (
    <OOBEPageContainer
      title={getString('oobe_disclaimer_title')}
      description={getString('oobe_disclaimer_description')}
      headerLeft={headerLeft}
      renderFooter={() => (
        <>
          <OobeNextButton title={getString('oobe_disclaimer_accept')} onPress={accept} />
          {renderSignOut?.()}
        </>
      )}
    >
      <RivuzeNumberedList texts={POINTS.map((key) => getString(key))} />
    </OOBEPageContainer>
  );
}
