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

/** Puts it among the programs that run, unless it's there or somebody else is current by now. */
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
 * Starts a program, and puts it among those that run. One that runs already isn't started again,
 * so a start that has failed can be repeated. It rejects with a `ResponseNotOkError` of status 409
 * when as many run as the service allows, and of 412 when the program has a newer revision.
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
      // Only its answer may be lost.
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
