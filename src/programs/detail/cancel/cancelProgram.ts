import { dispatch, getActionCreators } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { createLogger, describeError, isKnownToBeOffline, ONE_DAY_MS } from '#platform/utilities';
import {
  getLabDomain,
  handleRiDezError,
  labDomainDynamicLogEvent,
  sendSuccessToast,
  sendOfflineToast,
  type UserExperimentInstance,
} from '#programs/base';
import { cancelUserExperiment, deleteExperimentAdherenceReminderSettings } from '#programs/data';

import { CALLER_ID } from '../detailPage';

function logCancellation(instance: UserExperimentInstance): void {
  const { experimentId, experimentVersion, startTime, expectedEndTime } = instance;
  void labDomainDynamicLogEvent('labs_user_experiment_cancel_success', {
    contentId: experimentId,
    contentVersionId: experimentVersion,
    cancelDayDelta: String(Math.ceil((Date.now() - startTime) / ONE_DAY_MS)),
    expectedEndDayDelta: String((expectedEndTime - startTime) / ONE_DAY_MS),
  });
}

/** Removes the program from the list. Other changes to the list stay. */
function takeOut(instanceId: string): void {
  const { activeUserExperimentWrappers: present } = getLabDomain();
  const others = present?.filter(
    ({ userExperimentInstance }) => userExperimentInstance.experimentInstanceId !== instanceId,
  );
  if (others) dispatch(getActionCreators().updateActiveUserExperimentWrappers(others));
}

/** Cancels a program, and tells the person how that went. */
export async function cancelProgram(
  instance: UserExperimentInstance,
  domainName: string,
): Promise<boolean> {
  if (await isKnownToBeOffline()) {
    sendOfflineToast('NoInternetCancelLab');
    return false;
  }

  const { experimentInstanceId, experimentInstanceVersion } = instance;
  const { lifetime } = getLabDomain();
  void labDomainDynamicLogEvent('INTERACTION', {
    objectName: 'labs_click_cancel_experiment',
    contentId: instance.experimentId,
    contentVersionId: instance.experimentVersion,
    objectType: 'BUTTON',
    objectValue: 'CANCEL PROGRAM',
    eventAction: 'TAP',
    contentType: 'PROGRAM',
    domainName,
  });
  const { success, errorMessage = 'Error canceling experiment' } = await cancelUserExperiment(
    CALLER_ID,
    experimentInstanceId,
    { experimentInstanceVersion },
  );
  // The person has changed meanwhile.
  if (getLabDomain().lifetime !== lifetime) return false;
  if (!success) {
    await handleRiDezError({
      internalErrorMessage: errorMessage,
      displayTextKey: 'ridez_execution_get_error',
      toastId: 'RidezExecutionGetError',
      eventType: 'cancelUserExperimentFailure',
    });
    return false;
  }

  deleteExperimentAdherenceReminderSettings(experimentInstanceId).catch((error: unknown) =>
    createLogger('LabLog-DetailPage').warn(`Its reminder setting stays: ${describeError(error)}`),
  );
  logCancellation(instance);
  takeOut(experimentInstanceId);
  requestFeedReload({ domain: 'discover' });
  sendSuccessToast('ridez_cancel_workshop_success_toast', 'RiDezCancelSuccess');
  return true;
}
