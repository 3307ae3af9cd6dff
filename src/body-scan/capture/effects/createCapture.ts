import { BehaviorSubject } from 'rxjs';
import { v4 as uuid } from 'uuid';

import { onAppStateChange, type TwirlCommand } from '#native';
import { deleteFile } from '#native/files';
import { subscribeToPersonChange } from '#platform/authentication';
import { isPitchWithinThreshold, startAngleStreaming } from '#ui/phone-level';

import { createTimer, type CountdownTimer, type ScanUserMetadata } from '../../common';
import { createTwirlAudioEngine, stopPlayingSound } from '../audio';
import { advance } from '../machine/advance';
import { type CaptureState, INITIAL_STATE } from '../machine/CaptureState';
import { type TimerName, TIMERS, timersOf, watchesAngle } from '../machine/timersOf';
import type { CaptureEvent, Effect } from '../machine/vocabulary';
import { createCaptureLog } from './captureLog';
import { createReports } from './createReports';
import { openCaptureSession, type CaptureSession } from './openCaptureSession';

/** Magnitudes of the phone's pitch, in degrees. */
export const MINIMUM_ALIGNMENT_ANGLE = 15;
export const MAXIMUM_ALIGNMENT_ANGLE = 25;

/** What a capture asks of its page. */
export interface CapturePage {
  dispatchNativeTwirlCommand: (command: TwirlCommand) => void;
  /** The session is that of a scan that is stored. */
  leave: (outcome: 'completed' | 'canceled', sessionId: string) => void;
}

/** Without their outcome there is no result. */
const ESSENTIAL: readonly Effect['type'][] = ['prepare', 'compute', 'store'];

/** Runs the machine of one capture: keeps its state, timers and angle, and carries out its effects. */
export function createCapture(person: ScanUserMetadata, page: CapturePage) {
  const sessionId = uuid();
  const states = new BehaviorSubject(INITIAL_STATE);
  const timers = new Map<TimerName, CountdownTimer>();
  const captureLog = createCaptureLog();
  const reports = createReports(sessionId);
  const say = createTwirlAudioEngine();
  let session: CaptureSession | undefined;
  let stopAngle: (() => void) | undefined;

  function startTimer(name: TimerName): CountdownTimer {
    const { seconds, fires } = TIMERS[name];
    const timer = createTimer((secondsRemaining) => {
      if (fires === 'secondPassed') dispatch({ type: fires, secondsRemaining });
      else if (secondsRemaining === 0) dispatch({ type: fires });
    }, seconds);
    timer.startTimer();
    return timer;
  }

  function keepRunning(wanted: readonly TimerName[]) {
    for (const [name, timer] of timers) {
      if (wanted.includes(name)) continue;
      timer.cancelTimer();
      timers.delete(name);
    }
    for (const name of wanted) {
      if (!timers.has(name)) timers.set(name, startTimer(name));
    }
  }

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
        const result = await session?.doVbcComputation(effect.detectionType);
        return result && { type: 'computed', result };
      }
      case 'store':
        await session?.store(effect.result);
        return { type: 'stored' };
      case 'collect':
        return session?.collect(effect.frame);
      case 'drop':
        return deleteFile(effect.frame.uri);
      case 'patchFrames':
        return session?.patchNecessaryFrames();
      case 'saveVideo':
        return session?.saveVideo(effect.film, state);
      case 'giveUp':
        return session?.giveUp(effect.status, state);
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
    }
  }

  function runEffect(effect: Effect, state: CaptureState) {
    perform(effect, state).then(
      (outcome) => outcome && dispatch(outcome),
      (error: unknown) => {
        captureLog.logFailure(`The capture's step ${effect.type}`)(error);
        if (ESSENTIAL.includes(effect.type)) dispatch({ type: 'computationFailed' });
      },
    );
  }

  function dispatch(event: CaptureEvent): void {
    const before = states.value;
    const { state, effects } = advance(before, event);
    if (state !== before) {
      if (state.phase !== before.phase) {
        captureLog.info(`transitioning state(${before.phase}) --> state(${state.phase}) `);
      }
      keepRunning(timersOf(state));
      keepWatchingAngle(watchesAngle(state));
      states.next(state);
    }
    for (const effect of effects) runEffect(effect, state);
  }

  /** Returns the function for when the page is gone. */
  function listen(): () => void {
    const removers = [
      onAppStateChange((now) => {
        if (now === 'background') dispatch({ type: 'appLeft' });
      }),
      subscribeToPersonChange(() => dispatch({ type: 'personChanged' })),
    ];
    dispatch({ type: 'started' });

    return () => {
      for (const remove of removers) remove();
      dispatch({ type: 'closed' });
    };
  }

  return { states, dispatch, listen };
}
