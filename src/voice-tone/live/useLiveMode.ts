/*
 * Runs the live mode for one native view. The recorder's events are written to the store and sent
 * to the page machine, which finds their rules in `liveModeTable` and runs the effects defined
 * here. A conversation's id goes through the store: completion saves it as unseen, and the loading
 * effects read it back and put the session into a BehaviorSubject for the page. So a result that
 * comes while the page is covered can still be shown on return.
 */
import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useIsPageFocused } from '#core/navigation';
import { dispatch, getState } from '#core/store';
import {
  onLiveRecordingStarted,
  onLiveRecordingStartFailed,
  onLiveRecordingStopped,
  onLiveSessionCompleted,
  onLiveSessionInvalid,
} from '#native';
import type { LiveSentimentHandle } from '#native/live-sentiment';
import { createLogger, describeError, useAppState, useBehaviorSubject } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import type { VbmSession } from '../data/records';
import { getSession } from '../data/sessions';
import { usePageMachine } from '../enrollment/shared';
import { vbmLatencyMetricsRecorder } from '../features';
import { verrinDomainActionCreators as actions } from '../store';
import { vbmL10n, type VbmStringKey } from '../strings';
import {
  LIVE_MODE_STATE,
  liveModeTable,
  liveModeTimersOf,
  type LiveModeEffect,
  type LiveModeEvent,
  type LiveModeState,
} from './liveModeTable';

const log = createLogger('LiveSentimentView');

const { clearLatencyStartEvent, startLatencyTimer, stopTimerAndRecordLatency } =
  vbmLatencyMetricsRecorder;
const TO_RESULT = 'liveModeStopButtonToResult';
const TO_ERROR = 'liveModeStopButtonToError';

function clearTimers() {
  clearLatencyStartEvent(TO_RESULT);
  clearLatencyStartEvent(TO_ERROR);
}

/**
 * Codes that aren't listed here fall back to the general text, but the log keeps the code itself.
 */
const START_FAILURES: Readonly<Record<string, VbmStringKey>> = {
  SPEAKER_EMBEDDING_GENERATION_IN_PROGRESS: 'live_mode_start_failed_preparing',
  UNRELEASED_LIVE_MODE_RESOURCES: 'live_mode_start_failed_busy',
};

function tellStartFailure(errorCode: string) {
  log.warn(`The recording didn't start: ${errorCode}`);
  toastApi.showToast({
    toastID: 'live-mode-start-failed',
    toastCategory: 'vbm',
    toastType: 'error',
    text: vbmL10n.getString(START_FAILURES[errorCode] ?? 'live_mode_start_failed'),
  });
}

function getUnseenId(): string | null {
  // Only an explicit false counts as unseen. If the store has no live mode state yet, the
  // comparison fails and the answer is null.
  const liveMode = getState().verrinDomain?.liveMode;
  return liveMode?.liveModeSessionsSummarySeen === false
    ? liveMode.liveModeLastRecordedSessionID
    : null;
}

/** Marks a conversation as seen. Later ones stay unseen. */
function markSeen(sessionId: string | undefined) {
  // If A is on the screen when B completes, the store already holds B's id. Closing A then changes
  // nothing here, and the search that follows in the table finds B.
  if (sessionId === getUnseenId()) dispatch(actions.setLiveModeSessionSummarySeen(true));
}

/**
 * The live views that may listen. There can be two, because a developer's page can cover the live
 * tab.
 */
const inFront = new Set<object>();

function createParts(
  view: RefObject<LiveSentimentHandle | null>,
  recorded: BehaviorSubject<VbmSession | null>,
) {
  function stopRecording() {
    view.current?.stopRecording();
    clearTimers();
  }

  /**
   * Loads an unseen conversation. Answers whether there is one, because it may have been deleted.
   */
  async function loadUnseen(): Promise<boolean> {
    const sessionId = getUnseenId();
    if (sessionId === null) return false;
    try {
      recorded.next(await getSession(sessionId));
      return true;
    } catch (error) {
      log.error(`Session ${sessionId} can't be read: ${describeError(error)}`);
      // Without this, the load would fail again at each return to the page.
      markSeen(sessionId);
      return false;
    }
  }

  return {
    log,
    initial: LIVE_MODE_STATE,
    table: liveModeTable,
    timersOf: liveModeTimersOf,
    effects: {
      stopRecording,
      // A start can be reported after its view has left the front. The recording is stopped only
      // if no live view is in front, because otherwise it may belong to the other one.
      stopLateStart: () => (inFront.size === 0 ? stopRecording() : undefined),
      startTimers() {
        clearTimers();
        startLatencyTimer(TO_RESULT);
        startLatencyTimer(TO_ERROR);
      },
      reportResult() {
        // Only one of the two measurements applies to a recording. This one is recorded, and the
        // clearing then drops the one for errors.
        stopTimerAndRecordLatency(TO_RESULT);
        clearTimers();
      },
      reportError() {
        stopTimerAndRecordLatency(TO_ERROR);
        clearTimers();
      },
      lookForUnseen: async (): Promise<LiveModeEvent | undefined> =>
        (await loadUnseen()) ? 'loaded' : undefined,
      // Here a conversation is expected, so finding none is answered with `missing` and leads to
      // the error. `lookForUnseen` sends no event in that case, and the phase stays as it is.
      load: async (): Promise<LiveModeEvent> => ((await loadUnseen()) ? 'loaded' : 'missing'),
      markSeen: () => markSeen(recorded.value?.id),
    } satisfies Record<LiveModeEffect, unknown>,
  };
}

/** Handles the recordings of `view`. It listens only while its page is in front. */
export function useLiveMode(view: RefObject<LiveSentimentHandle | null>) {
  const [recorded] = useState(() => new BehaviorSubject<VbmSession | null>(null));
  const [session] = useBehaviorSubject(recorded);
  const { state, send } = usePageMachine<LiveModeState, LiveModeEvent, LiveModeEffect>(() =>
    createParts(view, recorded),
  );

  const isFocused = useIsPageFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  useEffect(() => {
    if (!isInFront) return undefined;
    inFront.add(recorded);
    send('shown');
    return () => void inFront.delete(recorded);
  }, [isInFront, recorded, send]);

  // This has to run before the view is removed, because only the view can end its recording.
  useLayoutEffect(() => () => send('covered'), [send]);

  useEffect(() => {
    const stops = [
      onLiveRecordingStarted(() => {
        dispatch(actions.setLiveModeSessionOngoing(true));
        send('started');
      }),
      onLiveRecordingStartFailed(({ errorCode }) => {
        // Two live views can be mounted and both hear this event. The check keeps a covered one
        // from showing the message.
        if (inFront.has(recorded)) tellStartFailure(errorCode);
      }),
      onLiveRecordingStopped(() => {
        dispatch(actions.setLiveModeSessionOngoing(false));
        send('stopped');
      }),
      onLiveSessionCompleted(({ sessionId }) => {
        // The id and the unseen flag have to be in the store before `completed` is sent, because
        // the effects of that event read them from there. In the other order they could find
        // nothing, or an earlier conversation.
        dispatch(actions.setLiveModeLastRecordedSessionID(sessionId));
        dispatch(actions.setLiveModeSessionSummarySeen(false));
        send('completed');
      }),
      onLiveSessionInvalid(() => send('invalid')),
    ];
    return () => stops.forEach((stop) => stop());
  }, [recorded, send]);

  return {
    phase: state.phase,
    isInFront: state.isInFront,
    session,
    hideModal: () => send('closed'),
  };
}
