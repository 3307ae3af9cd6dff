import { DateTime } from 'luxon';
import * as v from 'valibot';

import { ActivitySessionOrigin } from '#biometrics/requests';
import { rememberWorkoutOwner, type WorkoutOwner } from '#camera-workouts/vocabulary';
import type { PageParams } from '#core/navigation';
import { discardLiveWorkout, singletonLiveWorkoutApiManager as liveWorkouts } from '#live-workout';
import { SessionSubtype } from '#platform/health-data';
import { createLogger, describeError, ONE_MINUTE_MS } from '#platform/utilities';
import { MEDIA_ADHERENCE_LIMIT } from '#programs/data';
import type { MediaPlayback } from '#programs/page-parts';

type Params = PageParams['MyLabsWorkoutInProgressPage'];
export type CompletionSource = Parameters<Params['onWorkoutCompleted']>[1];

/** The catalog may have more kinds than this build knows. */
const ActivityType = v.fallback(v.enum(SessionSubtype), SessionSubtype.Other);

const log = createLogger('LabWorkoutInProgressModal');

/**
 * The shortest activity that is kept, without its pauses. People who leave earlier have only had a
 * look.
 */
const SHORTEST_ACTIVITY = ONE_MINUTE_MS;

/** Gives how much of a film was seen, from 0 to 1. The player reports about once a second. */
function getShare({ position, duration }: MediaPlayback): number {
  if (duration <= 0) return 0;
  return position + 1 >= duration ? 1 : position / duration;
}

/**
 * Starts a live workout. If one runs already, it counts for the film too, and goes on afterwards.
 */
function startSession({ contentId, activityType }: Params): { id?: string; isOwn: boolean } {
  const result = liveWorkouts.startLiveWorkout(
    v.parse(ActivityType, activityType),
    ActivitySessionOrigin.Playback,
    undefined,
    contentId,
  );
  if (result.type !== 'Failure') return { id: result.currentLiveWorkout.sessionID, isOwn: true };
  log.info(`No live workout has started for ${contentId}: ${result.error.type}`);
  return { id: result.error.currentLiveWorkout?.sessionID, isOwn: false };
}

/** Follows a person through a workout: its live workout, and how much of its films they see. */
export function createWorkoutRun(params: Params) {
  const filmIds = params.mediaPlaylists.flatMap(({ assets }) =>
    assets.filter(({ type }) => type !== 'Picture').map(({ id }) => id),
  );
  const progress = new Map<string, MediaPlayback>();
  let start:
    | { owner: WorkoutOwner; time: DateTime; session: ReturnType<typeof startSession> }
    | undefined;
  let isPaused = false;
  let playingSince = 0;
  let playedMs = 0;
  let hasEnded = false;

  /** Whether enough of the films was seen. Without films, this can't be known. */
  function isDone(): boolean {
    const shares = filmIds.map((id) => {
      const playback = progress.get(id);
      return playback ? getShare(playback) : 0;
    });
    const seen = shares.reduce((sum, share) => sum + share, 0);
    return filmIds.length > 0 && (100 * seen) / filmIds.length >= MEDIA_ADHERENCE_LIMIT;
  }

  return {
    hasFilms: filmIds.length > 0,
    isDone,

    /** Starts or continues the workout. Gives the live workout's id if it ends with the film. */
    play(): string | null {
      if (hasEnded) return null;
      if (!start) {
        start = {
          owner: rememberWorkoutOwner(),
          time: DateTime.now(),
          session: startSession(params),
        };
        params.onWorkoutStarted();
      } else if (isPaused && start.session.isOwn) {
        void liveWorkouts.resumeLiveWorkout();
      }
      if (isPaused || playingSince === 0) playingSince = Date.now();
      isPaused = false;
      return start.session.isOwn ? (start.session.id ?? null) : null;
    },

    pause(): void {
      if (!start || isPaused || hasEnded) return;
      isPaused = true;
      playedMs += Date.now() - playingSince;
      if (start.session.isOwn) liveWorkouts.pauseLiveWorkout();
    },

    /** Notes the position. Going back in a film doesn't lower what was seen. */
    note(playback: MediaPlayback): void {
      const furthest = progress.get(playback.assetId)?.position ?? -1;
      if (playback.position > furthest) progress.set(playback.assetId, playback);
    },

    /** Ends the workout, and tells the page that has opened it how it went. This happens once. */
    end(source: CompletionSource): void {
      if (hasEnded) return;
      hasEnded = true;
      const counts = source === 'CompleteWorkoutButtonClicked' || isDone();
      const { id, isOwn } = start?.session ?? { isOwn: false };
      if (start && id && isOwn) {
        const activeMs = playedMs + (isPaused ? 0 : Date.now() - playingSince);
        const isActivity = counts || activeMs >= SHORTEST_ACTIVITY;
        const stop = isActivity ? liveWorkouts.stopLiveWorkout(id) : discardLiveWorkout(id);
        stop.catch((error: unknown) =>
          log.error(`The live workout ${id} doesn't end well: ${describeError(error)}`),
        );
      }

      if (!start || !counts) {
        params.onWorkoutEnded();
        return;
      }
      params.onWorkoutCompleted(
        {
          owner: start.owner,
          startTime: start.time,
          endTime: DateTime.now(),
          adhered: true,
          instanceMetadata: id ? { ACTIVITY_SESSION_ID: id } : {},
          mediaProgressMetadataMap: progress,
          showResultsModal: true,
        },
        source,
      );
    },
  };
}
