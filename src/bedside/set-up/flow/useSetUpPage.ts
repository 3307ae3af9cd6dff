import { useEffect, useRef } from 'react';

import { useIsPageFocused, usePageHandle, useSystemBack } from '#core/navigation';

import { pageOf } from './machine/pageOf';
import type { SetUpState } from './machine/SetUpState';
import { sendToSetUp, useSetUp } from './setUpFlow';

/**
 * For each page of the set-up: what it draws. As soon as the set-up is at another page, that takes
 * this one's place, also when somebody has read the help meanwhile.
 */
export function useSetUpPage(): SetUpState | undefined {
  const state = useSetUp();
  const page = usePageHandle();
  const isFocused = useIsPageFocused();
  const hasMovedOn = useRef(false);

  const next = state && pageOf(state);
  // Onboarding leads on by itself.
  const isOver = state?.step === 'done' && state.mode === 'wifiChange';

  useEffect(() => {
    if (!isFocused) return;
    if (isOver) page.goBack();
    if (!next || next === page.routeName) return;
    hasMovedOn.current = true;
    page.replace(next);
  }, [isFocused, isOver, next, page]);

  useEffect(
    () => () => {
      if (!hasMovedOn.current) sendToSetUp({ type: 'closed' });
    },
    [],
  );

  useSystemBack(() => sendToSetUp({ type: 'backPressed' }));
  return state;
}
