import { useEffect, useRef } from 'react';

import { useIsAttended, usePageHandle, useSystemBack } from '#core/navigation';

import { pageOf } from './machine/pageOf';
import type { SetUpState } from './machine/SetUpState';
import { sendToSetUp, useSetUp } from './setUpFlow';

/**
 * The state for a page of the set-up. When the set-up moves on, the next page replaces this one,
 * even if the help is open.
 */
export function useSetUpPage(): SetUpState | undefined {
  const state = useSetUp();
  const page = usePageHandle();
  const isAttended = useIsAttended();
  const hasMovedOn = useRef(false);
  /** Without this, the end of an earlier set-up would close the first page of the next. */
  const wasUnderWay = useRef(false);

  const isUnderWay = state !== undefined && state.step !== 'done';
  const next = state && pageOf(state);

  useEffect(() => sendToSetUp({ type: isAttended ? 'attended' : 'unattended' }), [isAttended]);

  useEffect(() => {
    if (isUnderWay) wasUnderWay.current = true;
  }, [isUnderWay]);

  useEffect(() => {
    if (!isAttended) return;
    if (next && next !== page.routeName) {
      hasMovedOn.current = true;
      page.replace(next);
    }
    // Onboarding continues by itself.
    if (!isUnderWay && wasUnderWay.current && state?.mode === 'wifiChange') page.goBack();
  }, [isAttended, isUnderWay, next, page, state?.mode]);

  useEffect(
    () => () => {
      if (!hasMovedOn.current) sendToSetUp({ type: 'closed' });
    },
    [],
  );

  useSystemBack(() => {
    if (isUnderWay) sendToSetUp({ type: 'backPressed' });
    else page.goBack();
  });
  return state;
}
