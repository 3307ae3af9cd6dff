import { dispatch, getActionCreators } from '#core/store';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { createSerialQueue, describeError } from '#platform/utilities';
import {
  getLabDomain,
  handleRiDezError,
  labDomainDynamicLogEvent,
  type AdherenceRecord,
  type UserExperimentWrapper,
} from '#programs/base';

import {
  getUserExperiment,
  updateUserExperimentAdherence,
  type AdherenceUpdate,
  type UpdateAdherenceRequest,
} from '../services';

/**
 * Queues by the instances' ids. Each reply contains all days of a program, so a late one would undo
 * others.
 */
const queues = new Map<string, ReturnType<typeof createSerialQueue>>();

function queueOf(experimentInstanceId: string) {
  const queue = queues.get(experimentInstanceId) ?? createSerialQueue();
  queues.set(experimentInstanceId, queue);
  return queue;
}

/** Marks a day. What this means for the whole program is for the service to say. */
const markDay = (
  { segments, ...adherence }: AdherenceRecord,
  { adherenceDayId, adherenceValue }: UpdateAdherenceRequest,
): AdherenceRecord => ({
  ...adherence,
  segments: segments.map(({ days, ...segment }) => ({
    ...segment,
    days: days.map((day) =>
      day.dayId === adherenceDayId
        ? {
            ...day,
            outcome: { ...day.outcome, outcomeState: adherenceValue ? 'ADHERED' : 'NOT_ADHERED' },
          }
        : day,
    ),
  })),
});

/** Stores an answer in the list that has the program now. The caller's own record may be older. */
function keep(
  experimentInstanceId: string,
  answer: UpdateAdherenceRequest,
  update: AdherenceUpdate,
): void {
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
  const change = (known: UserExperimentWrapper) => ({
    ...known,
    adherence: known.adherence && markDay(known.adherence, answer),
    ...update,
  });
  if (running) dispatch(updateActiveUserExperimentWrapper(change(running)));
  if (ended) dispatch(updateCompletedUserExperimentWrapper(change(ended)));
}

async function sendAnswer(
  callerId: string,
  dayId: string,
  adhered: boolean,
  { userExperimentInstance }: UserExperimentWrapper,
): Promise<void> {
  const { experimentInstanceId, experimentId, experimentVersion } = userExperimentInstance;
  const answer = { adherenceDayId: dayId, adherenceValue: adhered ? 1 : 0 } as const;
  const update = await updateUserExperimentAdherence(callerId, experimentInstanceId, answer);
  keep(experimentInstanceId, answer, update);
  if (!update.adherence) {
    // The day is stored, but this reply doesn't say whether the goal is reached.
    const whole = await getUserExperiment(callerId, experimentInstanceId).catch(() => undefined);
    if (whole?.adherence) keep(experimentInstanceId, answer, whole);
  }
  storeRateThisAppActionsTracker('hasUserUpdatedALabExperiment', true);
  void labDomainDynamicLogEvent('labs_modify_adherence_success', {
    contentId: experimentId,
    contentVersionId: experimentVersion,
    adherenceDay: dayId,
  });
}

/**
 * Sends the answer for a day, and stores its effects. False if that has failed: the person was then
 * told, and nothing has changed.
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
    // After a change of person, the answer would be sent in the next one's name.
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
