import type * as v from 'valibot';

import { PFP_LOG_TAG, PfpLog } from '#fitness-plan/base';
import {
  apiToImplementation,
  ResponseNotOkError,
  type RequestParts,
} from '#platform/signed-requests';
import { buildSettings, describeError } from '#platform/utilities';

import { PFPConsts } from './PFPConsts';

const CALLER = 'fitnessPlan';

const iamPool = () => ({
  id: buildSettings.get('recommendationsPoolId'),
  region: buildSettings.get('recommendationsPoolRegion'),
});

const explain = (error: unknown) =>
  error instanceof ResponseNotOkError ? `Status code: ${error.status}` : describeError(error);

function noteFailure(name: string, error: unknown): never {
  PfpLog.error(`Error in ${name} operation. ${explain(error)}`);
  throw error;
}

/**
 * Creates a function that sends one request. Changes are sent only once, as they may be done even
 * if no answer comes. Paths in "/map" carry the token of the person for whom the request was begun,
 * and those in "/iam" are signed. Without a schema, the answer isn't read.
 */
export function request<Args extends unknown[], Answer = void>(
  ...[name, method, path, onArgs, answer]: [
    name: string,
    method: 'GET' | 'POST' | 'PUT' | 'DELETE',
    path: `/${string}/${'map' | 'iam'}`,
    onArgs: (...args: Args) => RequestParts,
    answer?: v.GenericSchema<unknown, Answer>,
  ]
) {
  const send = apiToImplementation(
    {
      name,
      method,
      path,
      onArgs,
      answer,
      attempts: method === 'GET' ? undefined : 1,
      getApiKey: () => PFPConsts.HEALTH_REC_API_KEY,
    },
    () => PFPConsts.HEALTH_REC_HOST,
    PFP_LOG_TAG,
    path.endsWith('/iam') ? iamPool : undefined,
  );
  return (...args: Args): Promise<Answer> =>
    send(CALLER, ...args).catch((error: unknown) => noteFailure(name, error));
}

export const nothing = () => ({});

export const body = <Body extends object>(value: Body) => ({ body: JSON.stringify(value) });

/** Builds a query. Empty values are left out. */
export function query(values: Readonly<Record<string, string | undefined>>) {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    value ? `${name}=${encodeURIComponent(value)}` : [],
  );
  return { path: pairs.length > 0 ? `?${pairs.join('&')}` : '' };
}
