import { resetSimulatedState } from '#simulator/state';
import { simulatedSteps } from '#simulator/steps';

import { kill } from './bridge/runningApplication';
import { sendEvent } from './bridge/simulateModule';
import * as modules from './moduleList';
import { announceClockReset } from './modules/clock';
import { startOnboardingAt, type OnboardingStep } from './startOnboardingAt';

/** The key under which the application stores that onboarding is finished. */
const ONBOARDING_COMPLETED_KEY = 'oobe:hasUserCompletedLastOobe';

interface ResetOptions {
  /** Whether to start signed in as the first account. */
  signedIn?: boolean;
  /**
   * Whether to start on home, with onboarding finished. That also signs in, unless `signedIn` is
   * false.
   */
  onboarded?: boolean;
  /**
   * Whether to start with `band` paired, connected and stored. That also finishes onboarding,
   * unless `onboarded` is false.
   */
  paired?: boolean;
  /** The onboarding step to start at, signed in. From "firmware" on, `band` is paired. */
  onboardingAt?: OnboardingStep;
}

/**
 * Replaces the phone and all services with new ones. A running application stays connected and
 * isn't told.
 */
function reset(options: ResetOptions = {}): void {
  const { paired = false, onboarded = paired, signedIn = onboarded || paired } = options;
  resetSimulatedState();
  announceClockReset();
  if (signedIn) modules.authentication.signIn();
  if (onboarded) modules.storage.set(ONBOARDING_COMPLETED_KEY, 'TRUE');
  if (paired) modules.band.pair();
  if (options.onboardingAt) startOnboardingAt(options.onboardingAt);
}

/** All controls of the phone, for tests and the preview's panel. */
export const simulatedPhone = {
  ...modules,
  steps: simulatedSteps,
  reset,
  startOnboardingAt,
  kill,
  /** Sends any payload as an event, also one that breaks the module's contract. */
  sendEvent,
};
