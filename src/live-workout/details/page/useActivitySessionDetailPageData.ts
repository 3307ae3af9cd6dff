import { useEffect, useEffectEvent, useMemo } from 'react';

import {
  ActivityWorkoutDataSilo,
  available,
  parseActivityWorkoutSessionVerbose,
  type ActivityWorkoutSchemaData,
} from '#activity/data';
import type { PageParams } from '#core/navigation';
import { useNewestWorkout } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { recordError } from '#platform/metrics';
import { toastApi } from '#ui/toasts';

import { useDebugActivitySessionSchema } from './useDebugActivitySessionSchema';

const TOAST_ID = 'query_activity_error_toast';

type Seeds = PageParams['ActivitySessionDetailsPage'];

export interface ActivitySessionDetailPageData {
  /** What the caller knew, until the service has answered. Null if that was nothing. */
  workoutSchemaData: ActivityWorkoutSchemaData | null;
  /** It is the service's, and the whole workout. */
  isComplete: boolean;
  /** Of the service's answer. */
  state: 'Loading' | 'Error' | 'Success';
}

function parseSeeds(seeds: Seeds): ActivityWorkoutSchemaData | null {
  const session = parseActivityWorkoutSessionVerbose(
    true,
    seeds.sessionId,
    seeds.sessionSummary,
    seeds.sessionStartTime,
    seeds.sessionEndTime,
    seeds.sessionVersion,
    seeds.sessionSubtype,
    seeds.sessionCreation,
  );
  return session && { session, birthdate: null, gender: null };
}

/** The service may have its beginning alone: how long it was, the phone knows better. */
function takeLength(
  data: ActivityWorkoutSchemaData,
  known: ActivityWorkoutSchemaData | null,
): ActivityWorkoutSchemaData {
  const [stored, own] = [data.session, known?.session];
  // Who has changed it since has given it another version.
  const isOutdated =
    own?.endTime &&
    stored.endTime &&
    stored.version === own.version &&
    stored.endTime < own.endTime;
  if (!isOutdated) return data;
  const { startTime, endTime, durationMilliseconds } = own;
  const totalDuration = available(durationMilliseconds);
  return {
    ...data,
    session: { ...stored, startTime, endTime, durationMilliseconds, totalDuration },
  };
}

export function useActivitySessionDetailPageData(
  seeds: Seeds,
  { isBeingSaved, isIncomplete }: { isBeingSaved: boolean; isIncomplete: boolean },
): ActivitySessionDetailPageData {
  const { sessionId, sessionVersion } = seeds;
  // Until it's saved, the service only knows how the workout began.
  const answer = ActivityWorkoutDataSilo.use({ sessionId }, !isBeingSaved);
  useNewestWorkout(sessionId, {
    hasFailed: answer.type === 'Error',
    isIncomplete,
  });

  // While it loads again, and after a failure, what was there stays.
  const loaded = answer.data ?? ActivityWorkoutDataSilo.getCachedData({ sessionId });
  // A workout that the service has never had may still be on its way. Any other one was deleted.
  const isGone = !!loaded && !loaded.data && !!sessionVersion;
  const known = useMemo(() => parseSeeds(seeds), [seeds]);
  const isPartial = isBeingSaved || isIncomplete;
  const stored = loaded?.data && isPartial ? takeLength(loaded.data, known) : loaded?.data;
  const data = useDebugActivitySessionSchema(stored ?? (isGone ? null : known));
  const isShown = data !== null;
  const isToldAlready = useEffectEvent(() => isIncomplete);

  useEffect(() => {
    if (answer.type !== 'Error') return;
    recordError('ActivitySessionDetailsPage', answer.error);
    // An empty page says it itself, and so does a banner.
    if (!isShown || isToldAlready()) return;
    toastApi.showToast(
      {
        toastID: TOAST_ID,
        toastCategory: 'activity',
        toastType: 'error',
        text: liveWorkoutLocalization.getString('domain_data_fetch_error_description'),
        error: answer.error,
      },
      {
        notificationCategory: 'activity',
        notificationContentId: TOAST_ID,
        notificationDomain: 'Activity',
      },
    );
  }, [answer, isShown]);

  return {
    workoutSchemaData: data,
    isComplete: !!stored && stored === loaded?.data,
    state: answer.type,
  };
}
