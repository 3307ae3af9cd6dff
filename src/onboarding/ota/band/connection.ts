/*
 * Tells whether a band is connected, at once or within a time limit. The wait combines an event
 * listener, a status query and a timer, and the first to settle it wins.
 */
import {
  addConnectivityEventListener,
  Connectivity,
  type Accessory,
} from '#connectivity/accessory';
import { executeWithTimeout } from '#platform/utilities';

import { logFailure } from '../telemetry';

export async function isConnected(band: Accessory): Promise<boolean> {
  return (await executeWithTimeout(() => Connectivity.getAccessoryStatus(band))) === 'Connected';
}

/** Waits for the band. Returns false if it isn't connected in time. */
export function waitForConnection(band: Accessory, limitMs: number): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => end(false), limitMs);
    const stopListening = addConnectivityEventListener(
      ({ payloadType, payloadValue, accessory }) => {
        const isConnection = payloadType === 'SessionEvent' && payloadValue === 'Connected';
        if (isConnection && accessory.identifier === band.identifier) end(true);
      },
    );

    // May run more than once, but a promise keeps its first result.
    function end(hasConnected: boolean) {
      clearTimeout(timer);
      stopListening();
      resolve(hasConnected);
    }

    // Asked after the listener is added, so a connection made in between isn't missed. A "no" or a
    // failure leaves the wait to the listener and the timer.
    isConnected(band).then(
      (yes) => yes && end(true),
      logFailure("Asking for the band's connection"),
    );
  });
}
