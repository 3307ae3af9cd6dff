import * as v from 'valibot';

import { PFP_LOG_TAG, PfpLog } from '#fitness-plan/base';
import {
  apiToImplementation,
  ResponseNotOkError,
  ResponseParseError,
  type RequestParts,
} from '#platform/signed-requests';
import { buildSettings, describeError, TimeoutError, withTimeLimit } from '#platform/utilities';

import { PFPConsts } from './PFPConsts';

const CALLER = 'fitnessPlan';

const iamPool = () => ({
  id: buildSettings.get('recommendationsPoolId'),
  region: buildSettings.get('recommendationsPoolRegion'),
});

const explain = (error: unknown) =>
  error instanceof ResponseNotOkError ? `Status code: ${error.status}` : describeError(error);

type Question<Args extends unknown[]> = [
  name: string,
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  path: `/${string}/${'map' | 'iam'}`,
  onArgs: (...args: Args) => RequestParts,
];

function describeOperation<Args extends unknown[], Answer>(
  answer: v.GenericSchema<unknown, Answer>,
  ...[name, method, path, onArgs]: Question<Args>
) {
  const send = apiToImplementation(
    {
      name,
      method,
      path,
      onArgs,
      answer,
      attempts: 1,
      getApiKey: () => PFPConsts.HEALTH_REC_API_KEY,
    },
    () => PFPConsts.HEALTH_REC_HOST,
    PFP_LOG_TAG,
    path.endsWith('/iam') ? iamPool : undefined,
  );
  // With the wait for a token, which the operation's own, longer limit leaves out.
  return (...args: Args) =>
    withTimeLimit(
      send(CALLER, ...args),
      PFPConsts.CLIENT_SIDE_TIMEOUT_MS,
      () => new TimeoutError(`TIME_OUT:${name}`),
    );
}

function noteFailure(name: string, error: unknown): never {
  PfpLog.error(`Error in ${name} operation. ${explain(error)}`);
  throw error;
}

/**
 * One request, sent once: the service may have done what is asked even if no answer comes. Paths
 * in "/map" carry the token of the person for whom it was begun, and those in "/iam" are signed.
 */
export function request<Args extends unknown[], Answer>(
  ...[name, method, path, onArgs, answer]: [
    ...Question<Args>,
    answer: v.GenericSchema<unknown, Answer>,
  ]
) {
  const send = describeOperation(answer, name, method, path, onArgs);
  return (...args: Args): Promise<Answer> =>
    send(...args).catch((error: unknown) => noteFailure(name, error));
}

/** A request that only asks for something to be done. Whatever comes with a success isn't read. */
export function command<Args extends unknown[]>(...question: Question<Args>) {
  const send = describeOperation(v.unknown(), ...question);
  return async (...args: Args): Promise<void> => {
    try {
      await send(...args);
    } catch (error) {
      if (!(error instanceof ResponseParseError)) noteFailure(question[0], error);
    }
  };
}

export const nothing = () => ({});

export const body = <Body extends object>(value: Body) => ({ body: JSON.stringify(value) });

/** What is empty isn't asked for. */
export function query(values: Readonly<Record<string, string | undefined>>) {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    value ? `${name}=${encodeURIComponent(value)}` : [],
  );
  return { path: pairs.length > 0 ? `?${pairs.join('&')}` : '' };
}
