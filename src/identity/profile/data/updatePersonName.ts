import { sendAppDomainLogEvent } from '#platform/analytics';
import { createMetrics, createRequestMetricUtils, DECORATED_METRICS } from '#platform/metrics';
import { NoCurrentPersonError } from '#platform/outbox';
import { ClientNetworkError, DuplicateNameException, Persons } from '#platform/persons';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';

const METHOD = 'UpdatePersonName';

const identityPersonalizationMetricSchema = {
  serviceName: 'RivuzeAppIdentityPersonalization',
  metrics: { [METHOD]: DECORATED_METRICS },
};

const identityPersonalizationMetricRecorder = createMetrics(identityPersonalizationMetricSchema);
const identityPersonalizationRequestMetricRecorder = createRequestMetricUtils(
  identityPersonalizationMetricSchema,
);

/** Changes the name, and returns false if another person of the household has it. */
async function askForName(personId: string, name: string): Promise<boolean> {
  try {
    await Persons.renamePerson(personId, name);
    return true;
  } catch (error) {
    if (error instanceof DuplicateNameException) return false;
    const kind = error instanceof ClientNetworkError ? 'NetworkError' : 'ServiceError';
    identityPersonalizationRequestMetricRecorder.recordRequestMetric(METHOD, kind);
    throw error;
  }
}

async function rename(name: string): Promise<void> {
  const personId = await Persons.getCurrentPersonId();
  if (!personId) throw new NoCurrentPersonError('There is nobody to rename.');

  if (!(await askForName(personId, name))) {
    toastApi.showToast({
      toastType: 'error',
      toastCategory: 'settings',
      toastID: 'update_name_duplicate_name_error_toast',
      text: getString('settings_profile_update_name_duplicate_name_error_message'),
    });
    return;
  }

  // The current person may have changed meanwhile.
  if ((await Persons.getCurrentPersonId()) === personId) await Persons.setCurrentPersonName(name);
  sendAppDomainLogEvent('settings_profile_name_updated');
}

/** Changes the person's name. If it's taken, a toast says so, and this doesn't reject. */
export async function updatePersonName(name: string): Promise<void> {
  const recorder = identityPersonalizationMetricRecorder;
  recorder.startLatencyTimer(METHOD);
  await recorder.decorateAsync(METHOD, true)(rename)(name.trim());
  recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
}
