import { setSkipOobeStatus } from '#connectivity/onboarding-status';
import { navigateTopLevel, type PageHandle } from '#core/navigation';
import { getTopLevelRouteName } from '#home/device-onboarding';
import { makeCurrentPerson, oobeNavigateWhenOnline, WorkflowName } from '#onboarding/progress';
import type { Person } from '#platform/persons';

import { asStepOperation, identityPrivacyMetricRecorder as recorder } from '../telemetry/metrics';
import { hasToSetUpPin } from './pinSetup';

const METHOD = 'CompletePrivacy';

/**
 * Completes the verification without the protection against double taps, for callers that have
 * their own.
 */
export async function completeWithoutDebounce(
  fromPageName: string,
  page: PageHandle,
  person: Person,
  skipRestOfOnboarding = false,
): Promise<void> {
  recorder.startLatencyTimer(METHOD);
  await makeCurrentPerson(person);

  if (skipRestOfOnboarding) {
    await setSkipOobeStatus(true);
    navigateTopLevel(await getTopLevelRouteName());
    recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
    return;
  }
  recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
  // This continues even without a network, as the page has no button after an accepted code.
  const next = (await hasToSetUpPin()) ? WorkflowName.pinSetup : WorkflowName.deviceSelection;
  await oobeNavigateWhenOnline(page, fromPageName, next, { type: 'ClearBackStack' });
}

/**
 * Makes this the current person, and opens the set-up of the PIN or the device, or home if both are
 * done.
 */
export const completePrivacyVerification = asStepOperation(METHOD, completeWithoutDebounce);
