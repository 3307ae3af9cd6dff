import { DateTime } from 'luxon';
import * as v from 'valibot';

import { defineQuery, meshLineClient } from '#platform/health-data';
import { createRelativeDateTimeString } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

const LOWEST_RESTING_HEART_RATE = 15;
const HIGHEST_RESTING_HEART_RATE = 240;

const log = createLogger('DeviceAlgorithmInput');

const QueryDeviceAlgorithmInput = defineQuery({
  document: /* GraphQL */ `
    query DeviceAlgorithmInput($input: DeviceAlgorithmQueryInput!) {
      deviceAlgorithmInput(input: $input) {
        calorieRestingHeartRate {
          amount
          unit
        }
      }
    }
  `,
  variables: v.object({ input: v.object({ dayString: v.string() }) }),
  answer: v.object({
    deviceAlgorithmInput: v.nullish(
      v.object({ calorieRestingHeartRate: v.nullish(v.object({ amount: v.nullish(v.number()) })) }),
    ),
  }),
});

/** Returns the heart rate, or null if it's not plausible. */
function calorieHeartrateValidation(rate: number | null | undefined): number | null {
  if (!rate || rate < LOWEST_RESTING_HEART_RATE || rate > HIGHEST_RESTING_HEART_RATE) return null;

  log.debug('The value calculated for calorieRHR is within range.');
  return rate;
}

interface DeviceAlgorithmInput {
  /** The resting heart rate in beats per minute, from which the band calculates calories. */
  calorieRestingHeartRate: number | null;
}

/** Today's values from the service, or null if they can't be loaded. */
export async function retrieveDeviceAlgorithmInput(): Promise<DeviceAlgorithmInput | null> {
  try {
    const { data } = await meshLineClient.query({
      query: QueryDeviceAlgorithmInput,
      variables: { input: { dayString: createRelativeDateTimeString(DateTime.now(), 'D') } },
      fetchPolicy: 'cache-first',
      errorPolicy: 'ignore',
    });
    if (!data) return null;

    const rate = data.deviceAlgorithmInput?.calorieRestingHeartRate?.amount;
    return { calorieRestingHeartRate: calorieHeartrateValidation(rate) };
  } catch (error) {
    log.warn(`The query failed: ${describeError(error)}`);
    return null;
  }
}
