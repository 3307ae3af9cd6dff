import { nativeFetch } from '#native';
import { failureAsJson } from '#platform/authentication';
import { buildSettings, isKnownToBeOffline, Log, TimeoutError, toError } from '#platform/utilities';

import { errorLog } from '../../telemetry';
import type { buildHeaders } from './buildHeaders';
import { ClientNetworkError, translateResponseError, UnhandledClientError } from './errors';
import {
  insightsNetworkClientMetricsRecorder as metrics,
  recordClientResponseMetric,
  recordRequestMetric,
} from './metrics';

const FETCH_ERROR = 'Network request failed';

interface RequestDescription {
  headers: ReturnType<typeof buildHeaders>;
  /** An address in place of the service's own, unless empty. */
  overrideEndpoint?: string;
  pathSuffix: string;
  requestMethod: 'GET' | 'POST' | 'PUT' | 'DELETE';
  methodAttemptName: string;
  /** Aborted when the attempt has run out of time. */
  signal: AbortSignal;
}

async function fetchWithNetworkErrorHandling(url: string, request: RequestDescription) {
  const { headers, requestMethod: method, methodAttemptName: name, signal } = request;
  try {
    return await nativeFetch(url, { method, headers, signal });
  } catch (error) {
    if (signal.aborted) throw new TimeoutError();

    const which = `${name} with requestID ${headers['external-request-id']}`;
    // The HTTP layer may quote a header with the token, so its failure isn't kept as the error's
    // cause.
    const message = toError(error).message.replaceAll(headers.map, '[token]');
    if (message === FETCH_ERROR || (await isKnownToBeOffline())) {
      Log.warn('InsightsNetworkClient', `Network error for ${which}`);
      recordRequestMetric(name, 'NetworkError');
      throw new ClientNetworkError();
    }
    errorLog.error(`Unhandled error for ${which}, message=${message}, isInternetReachable=true`);
    recordRequestMetric(name, 'UnhandledError');
    throw new UnhandledClientError();
  }
}

/** Makes one attempt. Any answer but a success is thrown as its named error. */
export async function executeRequest(request: RequestDescription) {
  const { headers, overrideEndpoint, pathSuffix, methodAttemptName: name } = request;
  const requestID = headers['external-request-id'];
  const url = (overrideEndpoint || buildSettings.get('insightsEndpoint')) + pathSuffix;

  const send = metrics.decorateAsync(name, false)(fetchWithNetworkErrorHandling);
  const response = await send(url, request);
  recordClientResponseMetric(name, response);
  if (response.ok) return { requestID, response };

  const error = translateResponseError(response);
  errorLog.error(
    `${name} failed at network client layer with requestID ${requestID} and error: ${failureAsJson(error)}`,
  );
  throw error;
}
