import { Subject } from 'rxjs';
import * as v from 'valibot';

import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { cloudLog, mediaPlayerMetricsRecorder } from '../monitoring';

/**
 * The key of the last sign of life. There is only one, because only the latest session can still be
 * open after a restart.
 */
const KEY = 'liveWorkoutPlaybackHeartbeat';
const PERIOD_MS = 5000;

const Heartbeat = v.object({ sessionId: v.string(), time: v.number() });

/** Events that also reach an application in a pocket, where no timer runs: a film's reports. */
export const signsOfLife = new Subject<void>();

function executeAndSetInterval(run: () => void, periodMs: number) {
  run();
  return setInterval(run, periodMs);
}

/**
 * Records regularly that the session continues, until the returned function is called. The last
 * record stays, because the application may be killed before the workout has been closed.
 */
export function startHeartbeat(sessionId: string): () => void {
  let latest = -Infinity;
  function beat() {
    const time = Date.now();
    if (Math.abs(time - latest) < PERIOD_MS / 2) return;
    latest = time;
    const heartbeat: v.InferOutput<typeof Heartbeat> = { sessionId, time };
    RivuzePersistentStorage.setItem(KEY, JSON.stringify(heartbeat)).catch((error: unknown) =>
      cloudLog.error(`The workout's heartbeat was not stored: ${describeError(error)}`),
    );
  }

  const timer = executeAndSetInterval(beat, PERIOD_MS);
  const films = signsOfLife.subscribe(beat);
  return () => {
    clearInterval(timer);
    films.unsubscribe();
  };
}

/** Deletes the record at a sign-out, because the open workout has already been ended. */
export const forgetHeartbeat = (): Promise<void> => RivuzePersistentStorage.removeItem(KEY);

/**
 * The last recorded time, in milliseconds since the epoch, or null without a record. Rejects if the
 * storage fails.
 */
export const getLastKnownEndTimeForLiveWorkoutPlaybackSession =
  mediaPlayerMetricsRecorder.successRateFunctionAsync(
    'getLastKnownEndTimeForLiveWorkoutPlaybackSession',
  )(async (sessionId: string): Promise<number | null> => {
    const heartbeat = await readStoredJson(KEY, Heartbeat);
    return heartbeat?.sessionId === sessionId ? heartbeat.time : null;
  });
