import { resetSimulatedState } from '#simulator/state';
import { simulatedSteps } from '#simulator/steps';

import { kill } from './bridge/runningApplication';
import { sendEvent } from './bridge/simulateModule';
import * as modules from './moduleList';
import { announceClockReset } from './modules/clock';
import { startOnboardingAt, type OnboardingStep } from './startOnboardingAt';

/** Where the application notes it. */
const ONBOARDING_COMPLETED_KEY = 'oobe:hasUserCompletedLastOobe';

interface ResetOptions {
  /** Starts signed in as the first account. */
  signedIn?: boolean;
  /** Starts with onboarding finished, and signed in unless that is ruled out: so on home. */
  onboarded?: boolean;
  /** Starts with `band` paired, connected and stored, and onboarded unless that is ruled out. */
  paired?: boolean;
  /** Starts signed in, at this step of a first onboarding. From "firmware" on, `band` is paired. */
  onboardingAt?: OnboardingStep;
}

/** A new phone and new services. An application that runs stays connected and isn't told. */
function reset(options: ResetOptions = {}): void {
  const { paired = false, onboarded = paired, signedIn = onboarded || paired } = options;
  resetSimulatedState();
  announceClockReset();
  if (signedIn) modules.authentication.signIn();
  if (onboarded) modules.storage.set(ONBOARDING_COMPLETED_KEY, 'TRUE');
  if (paired) modules.band.pair();
  if (options.onboardingAt) startOnboardingAt(options.onboardingAt);
}

/** All that a test or the preview's panel can do to the phone. */
export const simulatedPhone = {
  ...modules,
  steps: simulatedSteps,
  reset,
  startOnboardingAt,
  kill,
  /** Sends any payload as an event, also one that breaks the module's contract. */
  sendEvent,
};
