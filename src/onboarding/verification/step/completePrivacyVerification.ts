import { setSkipOobeStatus } from '#connectivity/onboarding-status';
import { navigateTopLevel, type PageHandle } from '#core/navigation';
import { getTopLevelRouteName } from '#home/device-onboarding';
import { makeCurrentPerson, oobeNavigateWhenOnline, WorkflowName } from '#onboarding/progress';
import type { Person } from '#platform/persons';

import { asStepOperation, identityPrivacyMetricRecorder as recorder } from '../telemetry/metrics';
import { hasToSetUpPin } from './pinSetup';

const METHOD = 'CompletePrivacy';

/** For an operation that is guarded against a double tap itself. */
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
  // After an accepted code the page has no button left.
  const next = (await hasToSetUpPin()) ? WorkflowName.pinSetup : WorkflowName.deviceSelection;
  await oobeNavigateWhenOnline(page, fromPageName, next, { type: 'ClearBackStack' });
}

/** Makes the person the current one, and leads on to the PIN or the device, or past it all to home. */
export const completePrivacyVerification = asStepOperation(METHOD, completeWithoutDebounce);
