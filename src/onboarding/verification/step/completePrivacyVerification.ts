import { setSkipOobeStatus } from '#connectivity/onboarding-status';
import { navigateTopLevel, type PageHandle } from '#core/navigation';
import { getTopLevelRouteName } from '#home/device-onboarding';
import { oobeNavigateWhenOnline, WorkflowName } from '#onboarding/progress';
import { type Person, Persons } from '#platform/persons';

import { asStepOperation, identityPrivacyMetricRecorder as recorder } from '../telemetry/metrics';

const METHOD = 'CompletePrivacy';

export async function makeCurrentPerson({ id, name }: Person): Promise<void> {
  await Promise.all([Persons.setCurrentPersonId(id), Persons.setCurrentPersonName(name)]);
}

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
  await oobeNavigateWhenOnline(page, fromPageName, WorkflowName.deviceSelection, {
    type: 'ClearBackStack',
  });
}

/** Makes the person the current one, and leads to device selection, or past it all to home. */
export const completePrivacyVerification = asStepOperation(METHOD, completeWithoutDebounce);
