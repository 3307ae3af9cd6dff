import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { createCustomError, describeError } from '#platform/utilities';

import { correctiveSessionActions } from '../../assessments/correctives';
import { log } from '../../base/log';
import type { FullCorrectiveSet } from '../../base/records';
import { showFailureToast } from '../../base/toasts';
import { braskAnalyticsEventLogger, EVENT_NAMES } from '../../services/analytics';
import { fullCorrectiveExerciseAsExerciseGroup } from '../../services/catalog';

/** The set exists, but its films can't be shown. */
export const FilmsMissingError = createCustomError('FilmsMissingError');

/**
 * The latest start. There is only one corrective session at a time, that of the player which was
 * started last.
 */
let latestStart: object | undefined;

const selectSessionId = ({ braskDomain }: RootDomainState) =>
  braskDomain?.movementSessionData?.sessionId;

async function startAtService(set: FullCorrectiveSet): Promise<void> {
  const networkName = braskAnalyticsEventLogger.getNetworkType();
  log.info(`startCorrectiveSession networkName: ${networkName}`);
  braskMetrics.recordCounter(`correctiveNetwork.${networkName}`, 'Count', 1);
  try {
    await correctiveSessionActions.startSession({
      ...fullCorrectiveExerciseAsExerciseGroup(set),
      exercises: [],
    });
  } finally {
    braskAnalyticsEventLogger.logViewNavigation(EVENT_NAMES.correctiveSessionStartEventName);
    braskMetrics.recordCounter('startCorrectiveSession', 'Count', 1);
  }
}

/**
 * Runs the session in which a player's set is done. It's canceled when the player goes, or gets
 * another set. If anything else ends it (another player, an assessment, a sign-out), the playing
 * ends too.
 */
export function useCorrectiveSession(setKey: string) {
  const ownStart = useRef<object>(undefined);
  const [isStarting, setIsStarting] = useState(false);
  const [sessionId, setSessionId] = useState<string>();
  const runningId = useStoreSelector(selectSessionId);

  /** Starts a session. The set may have to be completed first. */
  async function start(set: FullCorrectiveSet | (() => Promise<FullCorrectiveSet>)): Promise<void> {
    const own = {};
    latestStart = own;
    ownStart.current = own;
    // The player may have gone meanwhile, or another one was started.
    const isWanted = () => ownStart.current === own && latestStart === own;

    setIsStarting(true);
    try {
      const complete = typeof set === 'function' ? await set() : set;
      if (isWanted()) await startAtService(complete);
      if (isWanted()) setSessionId(selectSessionId(getState()));
    } catch (error) {
      log.error(`Failed to start corrective session: ${describeError(error)}`);
      const isWithoutFilms = error instanceof FilmsMissingError;
      if (isWanted()) {
        await showFailureToast(
          isWithoutFilms ? 'next_up_films_missing' : 'next_up_start_failed',
          error,
        );
      }
    }
    if (ownStart.current === own) setIsStarting(false);
  }

  const leave = useEffectEvent(() => {
    const own = ownStart.current;
    ownStart.current = undefined;
    setIsStarting(false);
    setSessionId(undefined);
    if (own && own === latestStart) void correctiveSessionActions.cancelSession();
  });
  useEffect(() => () => leave(), [setKey]);

  return {
    isStarting,
    isOngoing: sessionId !== undefined && sessionId === runningId,
    start,
    /**
     * Ends the session when the set was done. The component that shows the player tells the
     * service.
     */
    finish: () => setSessionId(undefined),
  };
}
