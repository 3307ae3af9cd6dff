/*
 * Offers a new attempt or a way out after a capture that timed out. Trying again replaces this
 * page with the capture and passes the same params on, so the callback for the assessment's end
 * stays with it. Leaving calls that callback with the status canceled, and the callback gets this
 * page's handle.
 */
import { useRef } from 'react';

import { usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { commonStrings } from '#ui/strings';

import { braskLocalization } from '../../strings';
import { TutorialButtonPrimary, TutorialButtonSecondary } from '../../views/controls';
import { pickPerson, setupSpace } from './pictures';
import { SetupScreen } from './SetupScreen';

const { getString } = braskLocalization;

/** Replaces the capture when nobody stood in front of the camera. */
function BraskCaptureTimeoutPage() {
  const page = usePageHandle();
  const params = usePageParams<'BraskCaptureTimeoutPage'>();
  // A ref changes at once, whereas state would still hold the old value for a second press before
  // the next render. It is shared by all handlers made with once.
  const hasAnswered = useRef(false);

  /**
   * Only the first press counts. Both buttons close this page, and a second press would close
   * others.
   */
  const once = (act: () => void) => () => {
    if (hasAnswered.current) return;
    hasAnswered.current = true;
    act();
  };
  const leave = once(() => params.assessmentEndCallback({ status: 'canceled', navigation: page }));
  // The system's back action takes the same guarded way out as the close and leave buttons.
  useSystemBack(leave);

  return (
    <SetupScreen
      title={getString('timeout_title')}
      subtitle={getString('timeout_text')}
      picture={pickPerson(setupSpace)}
      onClose={leave}
      footer={
        <>
          <TutorialButtonPrimary
            title={commonStrings.getString('try_again')}
            hasButtonBelow
            onPress={once(() => page.replace('BraskCapturePage', params))}
          />
          <TutorialButtonSecondary title={getString('timeout_leave')} onPress={leave} />
        </>
      }
    />
  );
}

export default perfPageAnalysis('BraskCaptureTimeoutPage', usePageParams)(BraskCaptureTimeoutPage);
