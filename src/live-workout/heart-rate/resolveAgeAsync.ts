import { DateTime } from 'luxon';

import { meshLineClient, QueryProfileInfoForSettings } from '#platform/health-data';
import { describeError, Log } from '#platform/utilities';

/** The person's age in years. Null without a complete birth date, below 1, and after a failure. */
export async function resolveAgeAsync(): Promise<number | null> {
  try {
    const { data } = await meshLineClient.query({
      query: QueryProfileInfoForSettings,
      fetchPolicy: 'cache-first',
      errorPolicy: 'ignore',
    });
    const { birthYear, birthMonth, birthDay } = data?.userProfile ?? {};
    if (!birthYear || !birthMonth || !birthDay) return null;

    const birth = DateTime.local(birthYear, birthMonth, birthDay);
    const age = Math.floor(DateTime.now().diff(birth, 'years').years);
    return age > 0 ? age : null;
  } catch (error) {
    Log.warn('LiveHeartRate', `The age isn't known: ${describeError(error)}`);
    return null;
  }
}
