import { resetSimulatedState } from '#simulator/state';
import { simulatedSteps } from '#simulator/steps';

import { kill } from './bridge/runningApplication';
import { sendEvent } from './bridge/simulateModule';
import * as modules from './moduleList';
import { announceClockReset } from './modules/clock';

interface ResetOptions {
  /** Starts signed in as the first account. */
  signedIn?: boolean;
  /** Starts with `band` paired, connected and stored, and signed in unless that is ruled out. */
  paired?: boolean;
}

/** A new phone and new services. An application that runs stays connected and isn't told. */
function reset({ paired = false, signedIn = paired }: ResetOptions = {}): void {
  resetSimulatedState();
  announceClockReset();
  if (signedIn) modules.authentication.signIn();
  if (paired) modules.band.pair();
}

/** All that a test or the preview's panel can do to the phone. */
export const simulatedPhone = {
  ...modules,
  steps: simulatedSteps,
  reset,
  kill,
  /** Sends any payload as an event, also one that breaks the module's contract. */
  sendEvent,
};
