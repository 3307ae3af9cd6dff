import { useState } from 'react';

import { type PageHandle, usePageHandle } from '#core/navigation';
import { PcaPersonAuthentication } from '#platform/persons';

import { useSingleRun } from '../parts/useSingleRun';
import { startDeleteEverything, startDownload, tellOfFlowFailure } from './flows';

/** The two requests that need a proof of identity. They end if the person leaves the page. */
export function useHealthDataFlows() {
  const page = usePageHandle();
  const { isRunning, run } = useSingleRun();
  const [isAskingForPin, setIsAskingForPin] = useState(false);

  const open: PageHandle['navigate'] = (name, ...rest) => {
    if (page.isFocused()) page.navigate(name, ...rest);
  };

  async function askForPin() {
    if (!page.isFocused()) return false;
    setIsAskingForPin(true);
    return PcaPersonAuthentication.initiatePinVerification().finally(() =>
      setIsAskingForPin(false),
    );
  }

  return {
    // The spinner is hidden during the phone's PIN dialog, which it would cover.
    isWaiting: isRunning && !isAskingForPin,
    onDownload: () => run(() => startDownload(open), tellOfFlowFailure),
    onDeleteEverything: () => run(() => startDeleteEverything(open, askForPin), tellOfFlowFailure),
  };
}
