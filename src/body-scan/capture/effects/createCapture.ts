import { first } from 'rxjs';
import { v4 as uuid } from 'uuid';

import type { TwirlCommand } from '#native';
import { deleteFile } from '#native/files';
import { rememberPerson } from '#platform/authentication';
import { createMachine } from '#platform/machine';
import { DataDeletedError } from '#platform/uploads';
import { RetryableError } from '#platform/utilities';
import { isPitchWithinThreshold, startAngleStreaming } from '#ui/phone-level';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { TIMED_OUT, type ScanUserMetadata } from '../../common';
import { noteRefusal, personHistory, type TurnedScan } from '../../history';
import { vbcLocalization } from '../../strings';
import { createTwirlAudioEngine, stopPlayingSound } from '../audio';
import { advance } from '../machine/advance';
import {
  type CaptureState,
  INITIAL_STATE,
  type Phase,
  TURNED_STATE,
} from '../machine/CaptureState';
import { timersOf, watchesAngle } from '../machine/timersOf';
import type { CaptureEvent, Effect } from '../machine/vocabulary';
import { createCaptureLog } from './captureLog';
import { createReports } from './createReports';
import { openCaptureSession } from './openCaptureSession';

/** The tilt at which the phone counts as level is between these angles, in degrees. */
export const MINIMUM_ALIGNMENT_ANGLE = 15;
export const MAXIMUM_ALIGNMENT_ANGLE = 25;

/** What a capture needs from its page. */
export interface CapturePage {
  dispatchNativeTwirlCommand: (command: TwirlCommand) => void;
  /** Leaves the page. The session is the one of a scan that was stored. */
  leave: (outcome: 'completed' | 'canceled', sessionId: string) => void;
  /** Starts another capture in place of this one, when the person is back. */
  beginAnew: () => void;
}

/** If one of these effects fails, there is no result. */
const ESSENTIAL: readonly Effect['type'][] = ['prepare', 'compute', 'store'];

/** Phases in which a capture is over. People who left the page earlier may still get a result. */
const ENDED: readonly Phase[] = ['closed', 'failed', 'success'];

/** Whether a failure is temporary: there was no answer, or one that says nothing about the scan. */
const isPassing = (error: unknown) =>
  error === TIMED_OUT || (error instanceof RetryableError && error.code !== 'SERVICE_ERROR');

/** Whether the cloud has deleted all scans, which the phone is about to do as well. */
const isDeleted = (error: unknown) => error instanceof DataDeletedError;

/**
 * Runs the machine of one capture: it keeps the state, timers and angle, and carries out the
 * effects. With `left`, it goes on after the turn, with what a killed capture has left.
 */
export function createCapture(person: ScanUserMetadata, page: CapturePage, left?: TurnedScan) {
  const sessionId = left?.vbcSessionId ?? uuid();
  const isSamePerson = rememberPerson();
  const captureLog = createCaptureLog();
  const reports = createReports(sessionId);
  const say = createTwirlAudioEngine();
  let session = left && openCaptureSession(sessionId, person, captureLog, left);
  let stopAngle: (() => void) | undefined;

  function keepWatchingAngle(isWanted: boolean) {
    if (isWanted === Boolean(stopAngle)) return;
    stopAngle?.();
    stopAngle = isWanted
      ? startAngleStreaming((pitch) => {
          const band = [MINIMUM_ALIGNMENT_ANGLE, MAXIMUM_ALIGNMENT_ANGLE] as const;
          if (!isPitchWithinThreshold(pitch, ...band)) dispatch({ type: 'tilted' });
        })
      : undefined;
  }

  async function perform(effect: Effect, state: CaptureState): Promise<CaptureEvent | void> {
    switch (effect.type) {
      case 'prepare':
        session = openCaptureSession(sessionId, person, captureLog);
        return { type: 'prepared', setup: await session.prepare() };
      case 'compute': {
        const result = await session?.doVbcComputation();
        return result && { type: 'computed', result };
      }
      case 'store':
        await session?.store(effect.result);
        return { type: 'stored' };
      case 'collect':
        return session?.collect(effect.frame);
      case 'note':
        return session?.note();
      case 'drop':
        captureLog.info(`Dropped frame(${effect.frame.orientation})`);
        return deleteFile(effect.frame.uri);
      case 'patchFrames':
        return session?.patchNecessaryFrames();
      case 'saveVideo':
        return session?.saveVideo(effect.film, state);
      case 'giveUp':
        return session?.giveUp(effect.status, state);
      case 'leaveToOwner':
        return session?.leaveToOwner();
      case 'noteRefusal':
        return { type: 'refusalNoted', refusal: await noteRefusal(sessionId) };
      case 'tidy':
        return session?.tidy();
      case 'command':
        return page.dispatchNativeTwirlCommand(effect.command);
      case 'say':
        return say(effect.event);
      case 'silence':
        return stopPlayingSound();
      case 'report':
        return reports[effect.milestone]();
      case 'leave':
        return page.leave(effect.outcome, sessionId);
      case 'tellFailure':
        return toastApi.showToast({
          toastID: 'vbc_capture_failed',
          toastCategory: 'body',
          toastType: 'error',
          error: effect.cause,
          text: `${vbcLocalization('vbc_computation_failure_title')}. ${describeFailure(effect.cause)}`,
        });
      case 'beginAnew':
        return page.beginAnew();
    }
  }

  const { states, dispatch } = createMachine<CaptureState, CaptureEvent, Effect>({
    initial: left ? TURNED_STATE : INITIAL_STATE,
    advance,
    timersOf,
    onChange(before, state) {
      if (state.phase !== before.phase) {
        captureLog.info(`transitioning state(${before.phase}) --> state(${state.phase}) `);
      }
      keepWatchingAngle(watchesAngle(state));
    },
    perform,
    onFailure(error, { type }) {
      captureLog.logFailure(`The capture's step ${type}`)(error);
      if (isDeleted(error)) return { type: 'historyEmptied', isDeletion: true };
      return ESSENTIAL.includes(type)
        ? {
            type: 'computationFailed',
            cause: error,
            // A failure because the person has left says nothing about the scan.
            isPassing: !isSamePerson() || isPassing(error),
          }
        : undefined;
    },
  });

  /** Opens the capture. Call the returned function when the page is gone. */
  function open(): () => void {
    const stopFollowing = personHistory.onEmptied(() =>
      dispatch({ type: 'historyEmptied', isDeletion: isSamePerson() }),
    );
    dispatch({ type: 'started' });

    return () => {
      dispatch({ type: 'closed' });
      states.pipe(first(({ phase }) => ENDED.includes(phase))).subscribe(stopFollowing);
    };
  }

  return { states, dispatch, open };
}
