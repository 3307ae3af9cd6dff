import { dispatch, getActionCreators } from '#core/store';
import { ResponseNotOkError } from '#platform/signed-requests';
import { createSerialQueue, HttpStatusCode } from '#platform/utilities';
import { getLabDomain, type UserExperimentWrapper } from '#programs/base';

import {
  getUserExperiments,
  startUserExperiment,
  type StartUserExperimentRequest,
} from './experiments';

const isRefusal = (error: unknown) =>
  error instanceof ResponseNotOkError && error.status < HttpStatusCode.INTERNAL_SERVER_ERROR;

const idOf = ({ userExperimentInstance }: UserExperimentWrapper) =>
  userExperimentInstance.experimentInstanceId;

/** Adds a program to the running ones, unless it's there or the person has changed. */
function keep(
  whenAsked: { lifetime: object },
  started: UserExperimentWrapper,
  running: readonly UserExperimentWrapper[],
): void {
  const { lifetime, activeUserExperimentWrappers: held } = getLabDomain();
  if (lifetime !== whenAsked.lifetime || held?.some((one) => idOf(one) === idOf(started))) return;
  const others = (held ?? running).filter((one) => idOf(one) !== idOf(started));
  dispatch(getActionCreators().updateActiveUserExperimentWrappers([started, ...others]));
}

const inTurn = createSerialQueue();

/**
 * Starts a program, and adds it to the running ones. If it runs already, it isn't started again, so
 * a failed start can be repeated. It rejects with a `ResponseNotOkError`: status 409 means that too
 * many programs run, and 412 that there is a newer revision.
 */
export function startProgram(
  callerId: string,
  request: StartUserExperimentRequest,
): Promise<UserExperimentWrapper> {
  const whenAsked = getLabDomain();
  const find = (running: readonly UserExperimentWrapper[]) =>
    running.find((one) => one.userExperimentInstance.experimentId === request.experimentId);

  async function send(): Promise<UserExperimentWrapper> {
    try {
      return await startUserExperiment(callerId, request);
    } catch (error) {
      if (isRefusal(error)) throw error;
      // The program may have started, with only the answer lost.
      const started = find(await getUserExperiments(callerId, ['ACTIVE']).catch(() => []));
      if (started) return started;
      throw error;
    }
  }

  return inTurn(async () => {
    const running = await getUserExperiments(callerId, ['ACTIVE']);
    const started = find(running) ?? (await send());
    keep(whenAsked, started, running);
    return started;
  });
}
