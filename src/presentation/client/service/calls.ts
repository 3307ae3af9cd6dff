/*
 * Calls the service's two APIs. Each call takes the endpoint of the current stage, builds a
 * provider with the credentials, sends the request through `executeRequest` and parses the text,
 * with the last two steps measured together. Failures of these steps pass through
 * `classifyFailure`, which separates a phone without internet from other errors before the caller
 * gets them.
 */
import type { PlacementRequest } from '#home/contract';

import { getZpcDependencies } from '../dependencies';
import { describePlacements } from '../describePlacements';
import { ClientNetworkError, messageOf } from '../errors';
import { log } from '../log';
import { measured } from '../measured';
import { zpcMetricRecorder } from '../metrics';
import type { Placement } from '../Placement';
import { readPlacements, readSlotConfigurations, type SlotConfiguration } from './answers';
import { buildRequestProvider } from './buildRequestProvider';
import { executeRequest, NETWORK_FAILURE_MESSAGE } from './executeRequest';
import type { SchemaVersions } from './supportedSchemas';
import { ZpcConfig } from './ZpcConfig';

const PLACEMENTS_API = 'placements';
const SLOT_CONFIGURATIONS_API = 'slotConfigurations';

/** Logs and counts a call's failure, and returns the error for the caller. */
async function classifyFailure(failure: unknown, path: string): Promise<unknown> {
  // If the status can't be read, it's undefined, which counts as not reachable below.
  const isInternetReachable = await getZpcDependencies()
    .getNetworkStatus()
    .then(
      (status) => status.isInternetReachable,
      () => undefined,
    );
  const message = messageOf(failure);
  // Both signs are needed: the exchange broke off, and the phone has no internet. A status error
  // such as 500 stays an ordinary failure even if the phone has gone offline since.
  const isOffline = message === NETWORK_FAILURE_MESSAGE && !isInternetReachable;
  // This also records 0 for the other failures, so the counter covers each classified failure.
  zpcMetricRecorder.recordCounter('ZpxFetchErrorNetworkUnreachable', 'Count', Number(isOffline));

  if (isOffline) {
    log.warn(`Network error for ${path} API`);
    return new ClientNetworkError('The internet is not reachable.', failure);
  }
  log.error(
    `Unhandled error for ${path} API, message=${message}, isInternetReachable=${isInternetReachable}`,
  );
  return failure;
}

/**
 * Yields a single batch. Nothing is sent until the caller asks for the first value, as the body of
 * a generator only starts then.
 */
export async function* makePlacementRequest(
  request: PlacementRequest,
): AsyncGenerator<Placement[], void> {
  const endpoint = ZpcConfig.getPresentationServiceEndpoint();
  const provider = await buildRequestProvider(PLACEMENTS_API, request, endpoint);

  yield await measured('ZpcGetPlacements', async () => {
    const text = await executeRequest(provider);
    const placements = readPlacements(text);
    const slots = JSON.stringify(request.pageSlotMappings);
    log.debug(`received for pageSlotMapping ${slots}: ${describePlacements(placements)}`);
    return placements;
  }).catch(async (error: unknown) => {
    // Throwing here rejects the awaited promise, so the generator fails without yielding.
    throw await classifyFailure(error, PLACEMENTS_API);
  });
}

export async function callGetSlotConfigurations(request: {
  requestContext: { supportedSchemas: SchemaVersions };
}): Promise<SlotConfiguration[]> {
  try {
    const endpoint = ZpcConfig.getPresentationServiceEndpoint();
    const provider = await buildRequestProvider(SLOT_CONFIGURATIONS_API, request, endpoint);

    // Without this await, a rejection would leave the function without passing through the catch
    // below.
    return await measured('ZpcGetSlotConfigurations', async () => {
      const configurations = readSlotConfigurations(await executeRequest(provider));
      log.debug(`received ${configurations.length} slot configurations`);
      return configurations;
    });
  } catch (error) {
    throw await classifyFailure(error, SLOT_CONFIGURATIONS_API);
  }
}
