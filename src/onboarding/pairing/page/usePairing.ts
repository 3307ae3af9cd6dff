import { useCallback, useEffect, useState } from 'react';
import { BackHandler } from 'react-native';

import type { Accessory } from '#connectivity/accessory';
import { usePageEvent, usePageHandle } from '#core/navigation';
import { isAndroid } from '#native';
import type { PairingStepProps } from '#onboarding/pairing-help';
import { createOOBEContextDataChange, updateOOBEData, useOOBEContext } from '#onboarding/progress';
import { useBehaviorSubject } from '#platform/utilities';

import { createPairing } from '../effects/createPairing';
import { log, logPairingTap } from '../effects/telemetry';
import { getConnectStatus, type PairingState } from '../machine/PairingState';

/** After this many attempts, people probably need more help than the sheets give. */
const TRIES_BEFORE_WIZARD = 3;

function shouldShowHelpWizardOnTryAgain(triesSoFar = 0): [showsWizard: boolean, tries: number] {
  const tries = triesSoFar + 1;
  return tries >= TRIES_BEFORE_WIZARD ? [true, 0] : [false, tries];
}

/** Whether a step is running. These views have no back button. */
function isBusy(state: PairingState): boolean {
  return ['CONNECTING', 'VALIDATING', 'CONNECTED'].includes(getConnectStatus(state));
}

/** Connects a pairing machine to its page. */
export function usePairing(send: PairingStepProps['send']) {
  const page = usePageHandle();
  const { pairingInformation } = useOOBEContext();
  const [{ states, dispatch, listen }] = useState(() =>
    createPairing({
      checkPhone: () => send('onStepInitialize', { page }),
      goToNextPage: () => send('onStepComplete', { page }),
    }),
  );
  const [state] = useBehaviorSubject(states);

  useEffect(() => listen(), [listen]);

  async function startPairing() {
    await send('onStepInitialize', { page });
    // The workflow may have opened another page instead.
    if (!page.isFocused()) return;
    dispatch({ type: 'started', requiresReset: pairingInformation.requiresReset ?? false });
  }

  usePageEvent('didFocus', () => {
    log.info('Did Focus');
    dispatch({ type: 'uncovered' });
    if (states.value.phase === 'idle') void startPairing();
  });
  usePageEvent('willBlur', () => {
    log.info('Will Blur');
    dispatch({ type: 'covered' });
  });

  useEffect(() => {
    if (!isAndroid()) return undefined;
    const handleBackButton = () => page.isFocused() && isBusy(states.value);
    const subscription = BackHandler.addEventListener('hardwareBackPress', handleBackButton);
    return () => subscription.remove();
  }, [page, states]);

  async function onTryAgain(fromCannotFindSheet: boolean) {
    logPairingTap({ page: 'HELP_MODAL', elementType: 'BUTTON', label: 'TRY AGAIN' });
    const [showsWizard, tries] = shouldShowHelpWizardOnTryAgain(
      pairingInformation.bottomSheetTryAgainCounterValue,
    );
    await updateOOBEData([
      createOOBEContextDataChange('pairingInformation', 'bottomSheetTryAgainCounterValue', tries),
    ]);

    // A second tap, or the pairing itself, may have closed the sheet meanwhile.
    const { phase, showHelpBottomSheet } = states.value;
    if (fromCannotFindSheet ? phase !== 'failed' : !showHelpBottomSheet) return;
    if (showsWizard) dispatch({ type: 'moreHelpAsked' });
    else dispatch({ type: fromCannotFindSheet ? 'retried' : 'helpToggled' });
  }

  const actions = {
    choose: useCallback((band: Accessory) => dispatch({ type: 'bandChosen', band }), [dispatch]),
    retry: () => dispatch({ type: 'retried' }),
    toggleHelpBottomSheet: () => dispatch({ type: 'helpToggled' }),
    toggleMoreHelp: () => dispatch({ type: 'moreHelpAsked' }),
    onTryAgainHelpBottomSheet: () => void onTryAgain(false),
    onTryAgainCannotFindRosselBottomSheet: () => void onTryAgain(true),
  };
  return { state, actions };
}
