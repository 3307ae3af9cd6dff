import { Endpoint, smartLightsApi, wakeLightSettingsApi } from '#bedside/alarms';
import { LOG_TAG_CONSTANTS, oobeMetrics } from '#bedside/device';
import { createCustomError, createLogger, sleep } from '#platform/utilities';

import { setUpDurations } from '../flow/setUpDurations';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);
const { recordCounter } = oobeMetrics;

const ATTEMPTS = [1, 2, 3, 4, 5] as const;

const WakeLightError = createCustomError('WakeLightError');

/** The device registers its light a moment after it was added. A call that fails isn't repeated. */
async function untilAnswered<Answer>(ask: () => Promise<Answer | undefined>): Promise<Answer> {
  for (const attempt of ATTEMPTS) {
    if (attempt > 1) await sleep(setUpDurations.wakeLightRetry);
    const answer = await ask();
    if (answer !== undefined) {
      recordCounter('SetWakelightTarget', `CompletedCount${attempt}`, 1);
      return answer;
    }
    log.warn('Endpoint not registered yet');
  }
  throw new WakeLightError('Error while setting wakelight entity target in oobe');
}

/** Tells the alarms which light is to wake the person. */
export async function setWakeLightTarget({
  deviceType,
  deviceSerialNumber,
}: Endpoint): Promise<void> {
  recordCounter('SetWakelightTarget', 'StartCount', 1);
  try {
    const id = await untilAnswered(() => smartLightsApi.getEndpointId(deviceSerialNumber));
    const target = [{ type: 'CHR_ENTITY_ID_V2', id }] as const;
    await untilAnswered(async () => {
      const { endpoints } = await wakeLightSettingsApi.updateWakeLightEndpoints(
        deviceType,
        deviceSerialNumber,
        target,
      );
      return endpoints?.length === 1 ? endpoints : undefined;
    });
    recordCounter('SetWakelightTarget', 'CompletedCount', 1);
  } catch (error) {
    recordCounter('SetWakelightTarget', 'FailureCount', 1);
    throw error;
  }
}
