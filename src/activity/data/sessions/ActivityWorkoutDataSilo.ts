/*
 * Loads single workouts by their session id and keeps them in a silo. A load runs the query, turns
 * the stored session and the profile into one object, and waits for the gated capabilities before
 * it hands the result over. A failed query gives an error result, whereas an answer without a
 * workout is a success with null data, so callers have to tell the two apart.
 */
import { dataSiloMetrics } from '#biometrics/data';
import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import type { DataOf } from '#platform/health-data';
import {
  createDataSilo,
  createDataSiloMetricsListener,
  createRivuzeDataSourceError,
  resolveMeshLineCachePolicy,
  type DataSiloFetchPolicy,
  type LoadResult,
} from '#platform/silo';
import { Log } from '#platform/utilities';

import { resolveActivityWorkoutSessionSupportedCapabilitiesGated } from '../support/gated';
import type { ActivityWorkoutSchemaData } from './ActivityWorkoutSession';
import { parseCheckInWorkout } from './checkInWorkout';
import { extractActivityWorkoutBirthdate, extractActivityWorkoutSession } from './parseSession';
import { ActivityWorkoutQuery } from './queries';

export interface ActivityWorkoutData {
  /**
   * Stands outside the data, so a null answer still says which session it is about.
   */
  sessionId: string;
  /** The workout. Null if the session was deleted, or is no workout. */
  data: ActivityWorkoutSchemaData | null;
}

const ask = createQueryWithRetryMetricsClient('ActivityWorkoutQuery');

function parseAnswer({
  session: stored,
  profile,
}: DataOf<typeof ActivityWorkoutQuery>): ActivityWorkoutSchemaData | null {
  // The extracted session lacks the time offset and the check-in, so both are added below from the
  // stored one.
  const session = extractActivityWorkoutSession(stored);
  if (!session) return null;
  return {
    session: {
      ...session,
      localTimeOffset: stored?.localTimeOffset ?? null,
      checkInWorkout: parseCheckInWorkout(stored?.checkIn?.checkInWorkout),
    },
    birthdate: extractActivityWorkoutBirthdate(profile),
    gender: profile?.sex ?? null,
  };
}

async function requestActivityWorkout(
  sessionId: string,
  fetchPolicy: DataSiloFetchPolicy,
): Promise<LoadResult<ActivityWorkoutData>> {
  const outcome = await ask({
    uniqueMetricsKey: sessionId,
    queryOptions: {
      query: ActivityWorkoutQuery,
      variables: { sessionId },
      fetchPolicy: resolveMeshLineCachePolicy(fetchPolicy),
    },
  });
  // The failure is returned as a load result and not thrown.
  if (outcome.type === 'Error') {
    return createRivuzeDataSourceError(
      new Error(`Error retriving ActivityWorkout session: ${sessionId}`),
    );
  }

  const data = parseAnswer(outcome.result.data);
  // The return value isn't used, as the session itself is what gets resolved. Without the wait,
  // the silo could hand out a workout whose capabilities aren't settled yet.
  if (data) await resolveActivityWorkoutSessionSupportedCapabilitiesGated(data.session);
  return { type: 'Success', expirationDate: null, data: { sessionId, data } };
}

/** Single workouts, kept until they are refreshed or invalidated. */
export const ActivityWorkoutDataSilo = createDataSilo<{ sessionId: string }, ActivityWorkoutData>(
  {
    // The id is the only variable part, so requests for one workout share an entry, whatever their
    // fetch policy: "a1" gives "ActivityWorkout-a1".
    buildKey: ({ sessionId }) => `ActivityWorkout-${sessionId}`,
    loadData: ({ sessionId }, { fetchPolicy }) => requestActivityWorkout(sessionId, fetchPolicy),
  },
  'DataSiloInvalidation',
  dataSiloMetrics,
);

ActivityWorkoutDataSilo.addEventListener(createDataSiloMetricsListener('ActivityWorkout'));

/** Loads a workout again, and resolves when the answer is there. A failure is only logged. */
export async function refreshWorkoutDataSilo(sessionId: string): Promise<void> {
  const state = await ActivityWorkoutDataSilo.refresh({ sessionId });
  if (state.type === 'Success') return;
  Log.warn(
    'ActivityWorkoutDataSilo',
    ` ActivityWorkoutDataSilo.refresh cannot be refreshed for ${sessionId}`,
  );
}
