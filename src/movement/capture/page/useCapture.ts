import { useEffect, useState } from 'react';

import { usePageEvent, usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { useBehaviorSubject } from '#platform/utilities';

import { checkIfFirstTimeUser } from '../../base/checkIfFirstTimeUser';
import type { Exit } from '../flow';
import { createCapture } from './createCapture';

/** Connects one capture with its page. */
export function useCapture() {
  const page = usePageHandle();
  const params = usePageParams<'BraskCapturePage'>();
  const { assessmentEndCallback } = params;

  async function leave(exit: Exit, sessionId: string | undefined) {
    switch (exit.to) {
      case 'caller':
        return assessmentEndCallback({
          status: exit.status,
          sessionIdToWaitFor: exit.status === 'completed' ? sessionId : undefined,
          navigation: page,
        });
      case 'timeout':
        return page.replace('BraskCaptureTimeoutPage', params);
      case 'setup': {
        const { serverErrorModal } = exit;
        const firstTimeUser = await checkIfFirstTimeUser();
        // The set-up page is below. Opening another one would end on this page.
        return page.popTo('BraskSetupPage', {
          firstTimeUser,
          assessmentEndCallback,
          serverErrorModal,
        });
      }
    }
  }

  const [capture] = useState(() =>
    createCapture({
      showInstructions: params.showInstructions,
      leave: (...exit) => void leave(...exit),
    }),
  );
  const { states, dispatch, open } = capture;
  const [state] = useBehaviorSubject(states);

  useEffect(() => open(), [open]);
  usePageEvent('willBlur', () => dispatch({ type: 'left', by: 'page' }));
  usePageEvent('didFocus', () => dispatch({ type: 'returned', by: 'page' }));
  useSystemBack(() => dispatch({ type: 'cancelPressed' }));

  return { ...capture, state };
}
