import { type RefObject, useEffect, useState } from 'react';

import { navigate, useIsAttended, usePageHandle, useSystemBack } from '#core/navigation';
import type { TwirlViewHandle } from '#native/twirl-view';
import { useBehaviorSubject } from '#platform/utilities';

import type { ScanUserMetadata } from '../../common';
import { createCapture } from '../effects/createCapture';

export interface CaptureProps {
  /** The person for whom the result is worked out. */
  userProfile: ScanUserMetadata;
  /** Called in place of what usually follows: the landing page, or a step back. */
  onCaptureEnd?: (outcome: 'completed' | 'canceled') => void;
}

interface CaptureParts extends CaptureProps {
  view: RefObject<TwirlViewHandle | null>;
  beginAnew: () => void;
}

/** Connects one capture with its page, and with the view that films. */
export function useCapture({ userProfile, onCaptureEnd, view, beginAnew }: CaptureParts) {
  const page = usePageHandle();
  const isAttended = useIsAttended();
  const [{ states, dispatch, open }] = useState(() =>
    createCapture(userProfile, {
      dispatchNativeTwirlCommand: (command) => view.current?.dispatch(command),
      leave(outcome, latestTwirlSessionId) {
        if (onCaptureEnd) {
          onCaptureEnd(outcome);
          return;
        }
        page.goBack();
        if (outcome === 'completed') {
          navigate('VBCResultPageNavigationWrapper', { latestTwirlSessionId });
        }
      },
      beginAnew,
    }),
  );
  const [state] = useBehaviorSubject(states);

  useEffect(() => open(), [open]);
  useEffect(
    () => dispatch({ type: isAttended ? 'attended' : 'unattended' }),
    [dispatch, isAttended],
  );
  const cancel = () => dispatch({ type: 'cancelPressed' });
  useSystemBack(cancel);

  return { state, dispatch, cancel };
}
