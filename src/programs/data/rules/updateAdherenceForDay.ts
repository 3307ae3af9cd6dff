import { dispatch, getActionCreators } from '#core/store';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { createSerialQueue, describeError } from '#platform/utilities';
import {
  getLabDomain,
  handleRiDezError,
  labDomainDynamicLogEvent,
  type UserExperimentWrapper,
} from '#programs/base';

import { updateUserExperimentAdherence, type AdherenceUpdate } from '../services';

/** By the instances' ids. Each answer brings all days of its program: a late one would undo others. */
const queues = new Map<string, ReturnType<typeof createSerialQueue>>();

function queueOf(experimentInstanceId: string) {
  const queue = queues.get(experimentInstanceId) ?? createSerialQueue();
  queues.set(experimentInstanceId, queue);
  return queue;
}

/** In the list that has the program by now. The caller's own record may be older than that. */
function keep(experimentInstanceId: string, update: AdherenceUpdate): void {
  const { activeUserExperimentWrappers: active, completedUserExperimentWrappers: completed } =
    getLabDomain();
  const find = (wrappers: readonly UserExperimentWrapper[] = []) =>
    wrappers.find(
      (one) => one.userExperimentInstance.experimentInstanceId === experimentInstanceId,
    );

  const running = find(active);
  const ended = find(completed);
  const { updateActiveUserExperimentWrapper, updateCompletedUserExperimentWrapper } =
    getActionCreators();
  if (running) dispatch(updateActiveUserExperimentWrapper({ ...running, ...update }));
  if (ended) dispatch(updateCompletedUserExperimentWrapper({ ...ended, ...update }));
}

async function sendAnswer(
  callerId: string,
  dayId: string,
  adhered: boolean,
  { userExperimentInstance }: UserExperimentWrapper,
): Promise<void> {
  const { experimentInstanceId, experimentId, experimentVersion } = userExperimentInstance;
  const update = await updateUserExperimentAdherence(callerId, experimentInstanceId, {
    adherenceDayId: dayId,
    adherenceValue: adhered ? 1 : 0,
  });
  keep(experimentInstanceId, update);
  storeRateThisAppActionsTracker('hasUserUpdatedALabExperiment', true);
  void labDomainDynamicLogEvent('labs_modify_adherence_success', {
    contentId: experimentId,
    contentVersionId: experimentVersion,
    adherenceDay: dayId,
  });
}

/**
 * Sends the answer for a day, and stores what follows from it. False if that has failed: then the
 * person was told, and all stays as it was.
 */
export function updateAdherenceForDay(
  callerId: string,
  dayId: string,
  adhered: boolean,
  wrapper: UserExperimentWrapper,
): Promise<boolean> {
  const { lifetime } = getLabDomain();
  const isSamePerson = () => getLabDomain().lifetime === lifetime;

  return queueOf(wrapper.userExperimentInstance.experimentInstanceId)(async () => {
    // It would go out in the name of whoever is signed in now.
    if (!isSamePerson()) return false;
    try {
      await sendAnswer(callerId, dayId, adhered, wrapper);
      return true;
    } catch (error) {
      if (!isSamePerson()) return false;
      await handleRiDezError({
        internalErrorMessage: describeError(error) || 'Error getting experiment adherence',
        displayTextKey: 'ridez_render_error',
        toastId: 'RidezExecutionGetAdherenceError',
        showNoInternetToast: true,
      });
      return false;
    }
  });
}
