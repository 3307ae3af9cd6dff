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
  /** What the caller knew, until the service has answered. Null if that was nothing. */
  workoutSchemaData: ActivityWorkoutSchemaData | null;
  /** It has ended, and the service lacks it in part or whole. */
  isWaiting: boolean;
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
  if (!session) return null;
  // The summary of a live workout may be from before its end.
  const totalDuration = available(session.durationMilliseconds);
  return { session: { ...session, totalDuration }, birthdate: null, gender: null };
}

/** It may have been changed since it ended. */
const withChanges = (seeds: Seeds, { session }: LocalWorkout): Seeds => ({
  ...seeds,
  sessionStartTime: session.startTime,
  sessionEndTime: session.endTime,
  sessionSubtype: session.sessionSubtype,
  sessionCreation: session.creationType,
  sessionSummary: { ...seeds.sessionSummary, activityPause: session.activityPause ?? null },
});

/** The service may have its beginning alone. Who has changed it since has given it another version. */
function isBeginning(
  stored: ActivityWorkoutSession,
  own: ActivityWorkoutSession | undefined,
): boolean {
  if (!stored.endTime || !own?.endTime) return false;
  if (own.version && stored.version !== own.version) return false;
  // Services round to the second.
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

  // While it loads again, and after a failure, what was there stays. But what it said of a workout
  // before that was saved is outdated: the phone knows better until the next answer.
  const last = answer.data ?? ActivityWorkoutDataSilo.getCachedData({ sessionId });
  const [early, setEarly] = useState<typeof last>(null);
  if (isBeingSaved && last !== early) setEarly(last);
  const loaded = last === early ? null : last;
  // A workout that the service has never had may still be on its way. Any other one was deleted.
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
    // An empty page says it itself, and so do a banner and the notice that it's being saved.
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

  // An early answer doesn't count, and the next is about to be asked for.
  const answered = answer.data && !loaded ? 'Loading' : answer.type;
  // Nobody but the phone knows of one that waits.
  const state = isWaiting && !isBeingSaved ? 'Success' : answered;

  return {
    workoutSchemaData: data,
    isWaiting,
    isComplete: isWhole,
    state,
  };
}
