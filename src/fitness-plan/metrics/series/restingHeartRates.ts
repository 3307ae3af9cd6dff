import { DateTime } from 'luxon';

import { BivoData, interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { momentToLocalDate } from '#fitness-plan/base';
import { createRelativeTimeWeek } from '#platform/relative-time';
import { ONE_SECOND_MS, TimeoutError, withTimeLimit } from '#platform/utilities';

const LIMIT_MS = 30 * ONE_SECOND_MS;

export interface RestingHeartRate {
  /** The local day of the measurement. */
  timeString: string;
  /** The heart rate in beats per minute. */
  restingHeartRate: { amount: number };
}

/** The heart rates of the week that contains the time, in order. */
export async function loadRestingHeartRates(time: DateTime): Promise<RestingHeartRate[]> {
  const week = createRelativeTimeWeek(time);
  let stop = () => {};

  const answer = new Promise<RestingHeartRate[]>((resolve, reject) => {
    stop = BivoData.activityData.summaryData.addListener(week, (state) => {
      if (state.type === 'Error') reject(state.error);
      if (state.type !== 'Success') return;
      const days = interimExtractFeatureAttributeValueOrNull(state.data?.dailyRestingHeartRates);
      resolve(
        (days ?? []).map(({ timeString, value }) => ({
          timeString: momentToLocalDate(DateTime.fromISO(timeString)),
          restingHeartRate: { amount: value },
        })),
      );
    });
  });
  const createError = () => new TimeoutError('The resting heart rates took too long.');
  return withTimeLimit(answer, LIMIT_MS, createError).finally(() => stop());
}
