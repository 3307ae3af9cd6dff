import { useEffect, useEffectEvent, useMemo, useState } from 'react';

import {
  ActivityWorkoutDataSilo,
  available,
  parseActivityWorkoutSessionVerbose,
  useLocalWorkout,
  type ActivityWorkoutSchemaData,
  type ActivityWorkoutSession,
  type LocalWorkout,
} from '#activity/data';
import type { PageParams } from '#core/navigation';
import { useNewestWorkout } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { recordError } from '#platform/metrics';
import { ONE_SECOND_MS } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { useDebugActivitySessionSchema } from './useDebugActivitySessionSchema';

const TOAST_ID = 'query_activity_error_toast';

type Seeds = PageParams['ActivitySessionDetailsPage'];

export interface ActivitySessionDetailPageData {
  /** What the caller knew, until the service has answered. Null if the caller knew nothing. */
  workoutSchemaData: ActivityWorkoutSchemaData | null;
  /** Whether the workout has ended, but the service lacks all or part of it. */
  isWaiting: boolean;
  /** Whether these are the service's data, and the whole workout. */
  isComplete: boolean;
  /** The state of the service's answer. */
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
  if (!session) return null;
  // The length comes from the workout's times, as the summary of a live workout may be from before
  // its end.
  const totalDuration = available(session.durationMilliseconds);
  return { session: { ...session, totalDuration }, birthdate: null, gender: null };
}

/** Adds the changes that were made to the workout after its end. */
const withChanges = (seeds: Seeds, { session }: LocalWorkout): Seeds => ({
  ...seeds,
  sessionStartTime: session.startTime,
  sessionEndTime: session.endTime,
  sessionSubtype: session.sessionSubtype,
  sessionCreation: session.creationType,
  sessionSummary: { ...seeds.sessionSummary, activityPause: session.activityPause ?? null },
});

/**
 * Whether the service only has the workout's beginning. If the workout was changed since, it has
 * another version.
 */
function isBeginning(
  stored: ActivityWorkoutSession,
  own: ActivityWorkoutSession | undefined,
): boolean {
  if (!stored.endTime || !own?.endTime) return false;
  if (own.version && stored.version !== own.version) return false;
  // This allows for a second, as services round their times.
  return stored.endTime.plus(ONE_SECOND_MS) <= own.endTime;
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
    isIncomplete: isBeingSaved || isIncomplete,
  });

  // While the workout is reloaded, and after a failure, the old data stay. But data from before it
  // was saved are outdated: until the next answer, the phone's own are better.
  const last = answer.data ?? ActivityWorkoutDataSilo.getCachedData({ sessionId });
  const [early, setEarly] = useState<typeof last>(null);
  if (isBeingSaved && last !== early) setEarly(last);
  const loaded = last === early ? null : last;
  // A workout that the service has never had may still be on its way. If it had a version, it was
  // deleted.
  const isGone = !!loaded && !loaded.data && !!sessionVersion;
  const local = useLocalWorkout(sessionId);
  const known = useMemo(
    () => parseSeeds(local ? withChanges(seeds, local) : seeds),
    [seeds, local],
  );
  const isWaiting = !!local && !local.isStored;
  const isWhole = !!loaded?.data && !isWaiting && !isBeginning(loaded.data.session, known?.session);
  const own = isGone ? null : known;
  const data = useDebugActivitySessionSchema(isWhole ? loaded.data : own);
  const isShown = data !== null;
  const isToldAlready = useEffectEvent(() => isBeingSaved || isIncomplete);

  useEffect(() => {
    if (answer.type !== 'Error') return;
    recordError('ActivitySessionDetailsPage', answer.error);
    // No toast is needed if the page already says it: when it's empty, or has a banner or the
    // notice about saving.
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

  // An answer from before the workout was saved doesn't count, and the next one is about to be
  // requested.
  const answered = answer.data && !loaded ? 'Loading' : answer.type;
  // Only the phone knows a waiting workout, so there's nothing to load.
  const state = isWaiting && !isBeingSaved ? 'Success' : answered;

  return {
    workoutSchemaData: data,
    isWaiting,
    isComplete: isWhole,
    state,
  };
}
