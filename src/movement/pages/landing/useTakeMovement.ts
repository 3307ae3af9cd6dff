import { useRef } from 'react';

import { navigate } from '#core/navigation';
import { monotonicNow, ONE_SECOND_MS } from '#platform/utilities';

import { assessmentCallbackAfterDomainPage } from '../../assessments/completion';
import { log } from '../../base/log';
import { braskAnalyticsEventLogger } from '../../services/analytics';

/** Opens the next assessment. A second press doesn't open it twice. */
export function useTakeMovement(firstTimeUser: boolean) {
  const lastPress = useRef(-Infinity);

  return function onTakeMovementPress() {
    const now = monotonicNow();
    if (now - lastPress.current < ONE_SECOND_MS) {
      log.info('Take Movement button was clicked multiple times in quick succession.');
      return;
    }
    lastPress.current = now;
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_new_assessment_from_domain');
    log.info('User pressed Take Movement, opening setup page');
    navigate('BraskSetupPage', {
      firstTimeUser,
      assessmentEndCallback: assessmentCallbackAfterDomainPage,
    });
  };
}
