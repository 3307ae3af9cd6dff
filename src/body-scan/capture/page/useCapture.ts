import { type RefObject, useEffect, useState } from 'react';

import { navigate, usePageEvent, usePageHandle, useSystemBack } from '#core/navigation';
import type { TwirlViewHandle } from '#native/twirl-view';
import { useBehaviorSubject } from '#platform/utilities';

import type { ScanUserMetadata } from '../../common';
import { createCapture } from '../effects/createCapture';

export interface CaptureProps {
  /** For whom the result is worked out. */
  userProfile: ScanUserMetadata;
  /** Takes the place of what follows: the landing page, or a step back. */
  onCaptureEnd?: (outcome: 'completed' | 'canceled') => void;
}

/** Ties one capture to the page around it, and to the view that films. */
export function useCapture(
  { userProfile, onCaptureEnd }: CaptureProps,
  view: RefObject<TwirlViewHandle | null>,
) {
  const page = usePageHandle();
  const [{ states, dispatch, listen }] = useState(() =>
    createCapture(userProfile, {
      dispatchNativeTwirlCommand: (command) => view.current?.dispatch(command),
      leave(outcome, latestTwirlSessionId) {
        if (onCaptureEnd) {
          onCaptureEnd(outcome);
          return;
        }
        // Whoever has gone elsewhere meanwhile stays there.
        const isInFront = page.isFocused();
        page.goBack();
        if (outcome === 'completed' && isInFront) {
          navigate('VBCResultPageNavigationWrapper', { latestTwirlSessionId });
        }
      },
    }),
  );
  const [state] = useBehaviorSubject(states);

  useEffect(() => listen(), [listen]);
  usePageEvent('willBlur', () => dispatch({ type: 'covered' }));
  const cancel = () => dispatch({ type: 'cancelPressed' });
  useSystemBack(cancel);

  return { state, dispatch, cancel };
}
