import { smartLightsApi, wakeLightSettingsApi, type Endpoint } from '#bedside/alarms';
import type { LightingEndpoint } from '#bedside/contract';
import { LOG_TAG_CONSTANTS, oobeMetrics } from '#bedside/device';
import { createCustomError, createLogger, sleep } from '#platform/utilities';

import { setUpDurations } from '../flow/setUpDurations';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);
const { decorateAsync, recordCounter } = oobeMetrics;

const ATTEMPTS = [1, 2, 3, 4, 5] as const;

// The client is looked up at each call, because it's loaded with the first one.
const getEndpointId = decorateAsync('GetEndpointIdApi')(({ deviceSerialNumber }: Endpoint) =>
  smartLightsApi.getEndpointId(deviceSerialNumber),
);
const setEndpointId = decorateAsync('SetEndpointIdApi')(
  ({ deviceType, deviceSerialNumber }: Endpoint, target: readonly LightingEndpoint[]) =>
    wakeLightSettingsApi.updateWakeLightEndpoints(deviceType, deviceSerialNumber, target),
);

const WakeLightError = createCustomError('WakeLightError');

/**
 * Repeats a request until it has an answer, because the device registers its light only after it
 * was added. A call that fails isn't repeated.
 */
async function untilAnswered<Answer>(ask: () => Promise<Answer | undefined>): Promise<Answer> {
  for (const attempt of ATTEMPTS) {
    if (attempt > 1) await sleep(setUpDurations.wakeLightRetry);
    const answer = await ask();
    if (answer !== undefined) {
      recordCounter('SetWakelightTarget', `CompletedCount${attempt}`, 1);
      return answer;
    }
    log.warn('Endpoint not registered yet.. retrying after one second');
  }
  throw new WakeLightError('Error while setting wakelight entity target in oobe');
}

/** Sets the light that wakes the person at an alarm. */
export async function setWakeLightTarget(device: Endpoint): Promise<void> {
  recordCounter('SetWakelightTarget', 'StartCount', 1);
  try {
    log.info('Fetching Wakelight Endpoint');
    const id = await untilAnswered(() => getEndpointId(device));
    log.info('Setting Wakelight Endpoint');
    await untilAnswered(async () => {
      const { endpoints } = await setEndpointId(device, [{ type: 'CHR_ENTITY_ID_V2', id }]);
      return endpoints?.length === 1 ? endpoints : undefined;
    });
    log.info('Wakelight Endpoint set');
    recordCounter('SetWakelightTarget', 'CompletedCount', 1);
  } catch (error) {
    recordCounter('SetWakelightTarget', 'FailureCount', 1);
    throw error;
  }
}
